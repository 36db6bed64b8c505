/** What several modes have in common. */
import { basicArms } from '../../../game/config/armscfg';
import { monsterId } from '../../../game/config/field/monsters';
import { type Account, counterOf } from '../../accounts/account';
import { Counter, type Goods, Kind } from '../../goods/goods';
import type { Random } from '../../random';
import { type Entrant, type Fighter, isBoss, type Monster } from '../room/actors';
import { Bot, leadTheWay } from '../room/Bot';
import { balance, difficultyAt } from '../room/balance';
import type { Field, Strength } from '../room/Field';
import type { Point } from '../room/geometry';
import { arm, wornBy } from '../room/weapons';
import type { BattleType } from '../running';

/** Milliseconds in which a phase or a boss is announced three times; nothing may talk over that. */
export const noticeTakes = 10_000;

/** Milliseconds for which the fallen, who can't leave the field, wait for a mate who has lost his connection. */
const waitedFor = 30_000;
/** The same for one who does nothing: he may be hiding, or have put his phone down. */
const idleFor = 120_000;

export const entrant = ({ id, name }: Account): Entrant => ({ id, name });

export const difficultyFor = (account: Account) => difficultyAt(counterOf(account, Counter.level));

/** The monsters of a kind have a row for each difficulty, up to the last that their table knows. */
export const monsterAt = (difficulty: number, kind: number) => monsterId(difficulty - 1, kind);

/** Health grows with the difficulty as the players' guns do; blows grow as slowly as their armour. */
export function toughened({ health, attack }: Strength, difficulty: number): Strength {
  return { health: health * difficulty, attack: attack * (0.75 + difficulty / 4) };
}

/** The basic arms, as well kept as a difficulty asks for. */
export const botArms = (difficulty: number) => basicArms.map((id) => arm(id, difficulty));

/** Every boss and every third of the others leaves some of one of these materials. */
export function materialsOf(
  materials: number[],
  difficulty: number,
  chance: Random,
): (monster: Monster) => Goods[] {
  let fallen = 0;
  return (monster) => {
    fallen += 1;
    if (!isBoss(monster) && fallen % balance.lootEvery !== 0) return [];
    const count = chance.between(2, 4) * difficulty * (isBoss(monster) ? 3 : 1);
    return [{ type: Kind.item, id: chance.pick(materials), count }];
  };
}

interface Team {
  battle: BattleType;
  accounts: Account[];
  mates: Entrant[];
  difficulty: number;
  /** Of the mates' shots. */
  strength: number;
}

/** To the left and the right of the first in turn. Whoever stood before a mate would be named, over the first words. */
function abreast({ x, y }: Point, place: number): Point {
  return { x: x + 50 * Math.ceil(place / 2) * (-1) ** place, y };
}

/** Puts a team on the field, side by side, and answers its computer players. The team bears its leader's id. */
export function enterTeam(
  field: Field,
  start: Point,
  { battle, accounts, mates, difficulty, strength }: Team,
): Bot[] {
  const team = accounts[0].id;
  const spot = () => abreast(start, field.fighters.length);
  for (const account of accounts) field.enter(entrant(account), wornBy(account, battle), spot(), { team });
  return mates.map((mate) => {
    const fighter = field.enter(mate, botArms(difficulty), spot(), { team, strength });
    return new Bot(field, fighter, leadTheWay(field));
  });
}

/** Monsters never attack computer players, so a team is beaten when all its people are. */
export function peopleIn(field: Field, bots: Bot[]): Fighter[] {
  return field.standing.filter((fighter) => !bots.some((bot) => bot.fighter === fighter));
}

/** A team wins or loses together, but for those who have run away, and the fallen whose mates do nothing. */
export function teamHasWon(field: Field, bots: Bot[], isCleared: () => boolean) {
  return ({ out }: Fighter): boolean | undefined => {
    if (out?.how === 'left') return false;
    if (isCleared()) return true;
    const isAwaited = ({ seenAt, actedAt }: Fighter) =>
      field.time - seenAt < waitedFor && (!out || field.time - Math.max(out.at, actedAt) < idleFor);
    return peopleIn(field, bots).some(isAwaited) ? undefined : false;
  };
}
