/** World boss: a team against a mech that hides among its copies, and a bomber who lays bombs at their feet. */
import { PvepMapChangecfg } from '../../../game/config/PvepMapChangecfg';
import { PvepMonstercfg } from '../../../game/config/PvepMonstercfg';
import { type Account, Kind } from '../../account';
import type { Entrant, Monster } from '../room/actors';
import { Field } from '../room/Field';
import { distance } from '../room/Land';
import type { Course, Setting } from '../room/mode';
import { BattleType } from '../running';
import { difficultyFor, enterTeam, gold, peopleIn, teamHasWon } from './common';

const limit = 600;
/** Each summons the kind that follows its own. */
const [mech, bomber] = [108, 110];
/** At the first difficulty; a boss has this health for each of the team's people. */
const [boss, copy, bomb] = [
  { health: 9000, attack: 30 },
  { health: 300, attack: 10 },
  { health: 150, attack: 150 },
];
/** Milliseconds: until the bomber joins the mech at the latest, between two summons, and until a bomb goes off. */
const [bomberComes, summonsEvery, fuse] = [90_000, 15_000, 7000];
const mostSummons = 2;
const matesStrength = 0.3;
const medals = { forABoss: 101, forBoth: 102 };

export function worldBoss({ chance, settings }: Setting, accounts: Account[], mates: Entrant[]): Course {
  const difficulty = difficultyFor(accounts[0]);
  const field = new Field(chance, settings.valueFactor, { mapId: 40001, revivals: 2 });
  const deck = field.land.places[4];
  field.beginPhase(PvepMapChangecfg[20000]);
  const bots = enterTeam(field, deck, { accounts, mates, difficulty, strength: matesStrength });
  const rowOf = (kind: number) => PvepMonstercfg[9000 + 1000 * Math.min(3, difficulty) + kind];
  const coming = [mech, bomber];
  const summonedAt = new Map<Monster, number>();

  function sendBoss(): void {
    const [leader = deck] = peopleIn(field, bots);
    const strength = { health: boss.health * difficulty * accounts.length, attack: boss.attack };
    const row = rowOf(coming.shift() ?? bomber);
    summonedAt.set(field.spawn(row, field.land.spotAround(leader, 340, 400, chance), strength), field.time);
  }

  /** Only while somebody fights it: its driver's client finds the summon its place. */
  function summon(summoner: Monster): void {
    const summons = [...field.monsters.values()].filter(({ parent }) => parent === summoner);
    const { driver, row, hp, id } = summoner;
    if (hp === 0 || !driver || summons.length >= mostSummons) return;
    const kind = PvepMonstercfg[row.id + 1];
    const { health, attack } = kind === rowOf(mech + 1) ? copy : bomb;
    field.tell('MSkills', { MonsterId: id, Skillid: row.skillid[0] });
    field.spawn(
      kind,
      kind === rowOf(mech + 1) ? summoner : driver,
      { health: health * difficulty, attack },
      summoner,
    );
  }

  /** It spares nobody near it, not even who laid it. */
  function explode(charge: Monster): void {
    field.vanish(charge);
    const victims = [
      ...peopleIn(field, bots).filter((one) => field.isVulnerable(one)),
      ...field.monsters.values(),
    ];
    for (const victim of victims) {
      const isThere = victim.kind === 'fighter' || field.monsters.has(victim.id);
      if (isThere && distance(charge, victim) <= charge.row.att_distance) field.strike(charge, victim);
    }
  }

  const fallen = () => [...summonedAt.keys()].filter(({ hp }) => hp === 0).length;
  sendBoss();
  return {
    type: BattleType.boss,
    field,
    bots,
    limit,
    start: () => ({ Groupid: accounts[0].id }),
    step() {
      if (coming.length > 0 && (field.time >= bomberComes || fallen() > 0)) sendBoss();
      for (const [summoner, at] of summonedAt) {
        if (field.time - at < summonsEvery) continue;
        summonedAt.set(summoner, field.time);
        summon(summoner);
      }
      for (const monster of field.monsters.values()) {
        if (monster.row === rowOf(bomber + 1) && field.time - monster.bornAt >= fuse) explode(monster);
      }
    },
    hasWon: teamHasWon(field, bots, () => coming.length === 0 && field.monsters.size === 0),
    settle(_fighter, isWon) {
      const bosses = fallen();
      const gain = [
        { type: Kind.medal, id: medals.forABoss, count: 2 * bosses * difficulty },
        { type: Kind.medal, id: medals.forBoth, count: isWon ? difficulty : 0 },
        gold(1000 * bosses * difficulty),
      ];
      return { bosses, gain: gain.filter(({ count }) => count > 0) };
    },
  };
}
