/** Monsters are moved by clients: the first to report one drives it, and it attacks nobody but that client's player. */
import type { Fighter, Monster } from './actors';
import type { Field } from './Field';
import { strike } from './hits';
import { MonsterState, type Report } from './wire';

/** A client that reports nothing of its monster for so long has been put aside, or has lost its line. */
const forgottenAfter = 2000;
/** How far a waiting monster is heard, and how often it calls. */
const [earshot, callsEvery] = [500, 2500];
/** How long it keeps quiet for a client that is near enough to wake it. One in a hidden tab never does. */
const wakesWithin = 5000;

export function drive(field: Field, fighter: Fighter, { MMoves, MpAtts, MpUnders }: Report): void {
  const drivenBy = (id: number) => [field.monsters.get(id)].find((monster) => monster?.driver === fighter);

  for (const { MonsterId, X, Y, Angle, Role, Controller } of MMoves) {
    const monster = field.monsters.get(MonsterId);
    if (!monster || (monster.driver ?? fighter) !== fighter) continue;
    const place = { x: X / 1000, y: Y / 1000 };
    if (field.land.regionAt(place)) Object.assign(monster, place, { angle: Angle / 1000 });
    monster.driver = Controller === 0 ? undefined : fighter;
    monster.drivenAt = field.time;
    field.show(monster, Role);
  }
  for (const { MonsterId } of MpAtts) {
    const monster = drivenBy(MonsterId);
    if (!monster) continue;
    monster.blows += 1;
    field.tell('MpAtts', { MonsterId, PlayerIdLocked: fighter.id });
  }
  for (const { MonsterIdAttack } of MpUnders) {
    const monster = drivenBy(MonsterIdAttack);
    if (!monster || monster.blows === 0) continue;
    monster.blows -= 1;
    if (field.isVulnerable(fighter)) strike(field, monster, fighter);
  }
}

/** Until everybody has been told that a monster is free, no other client takes it over. */
export function release(field: Field, monster: Monster): void {
  monster.driver = undefined;
  monster.blows = 0;
  field.show(monster, MonsterState.asleep);
}

/** Frees the monsters of those who are gone, and gives a voice to those whom nobody drives. */
export function tendMonsters(field: Field): void {
  for (const monster of field.monsters.values()) {
    const { driver, drivenAt, parent, row } = monster;
    const silentFor = field.time - drivenAt;
    if (driver) {
      if (driver.out || !driver.isPresent || silentFor > forgottenAfter) release(field, monster);
    } else if (!parent && silentFor > callsEvery) {
      // A monster sounds only with its moves, so without these a player who can't see would have to stumble on it.
      const isAboutToWake =
        silentFor <= wakesWithin && field.listenersWithin(row.bt_distance + 10, monster).length > 0;
      if (isAboutToWake || field.listenersWithin(earshot, monster).length === 0) continue;
      monster.drivenAt = field.time;
      field.show(monster, MonsterState.waiting);
    }
  }
}
