/** Who and what is on a field, and how clients are told of it. */
import type { MonsterRow } from '../../../game/config/PvepMonstercfg';
import { PvepRolecfg } from '../../../game/config/PvepRolecfg';
import type { Goods } from '../../goods/goods';
import type { BattleResult, PointsWon } from '../result';
import type { Point } from './geometry';
import { type Weapon, weaponRecord } from './weapons';
import { type Entry, pose, thousandths } from './wire';

export const role = PvepRolecfg[10001];

/** Somebody who takes part, whether he has an account or is invented. */
export interface Entrant {
  id: number;
  name: string;
}

interface Actor extends Point {
  /** Players and monsters are numbered apart, each from 1. */
  id: number;
  angle: number;
  hp: number;
  hpMax: number;
}

/** A shot, throw or use that everybody has been told of, and whose hits its client is yet to report. */
export interface Attack {
  weapon: Weapon;
  /** As `aimedAt` has it, when it isn't aimed at anybody. */
  target: Target | number;
  skill: number;
  at: number;
  hits: Target[];
}

export interface Fighter extends Actor {
  kind: 'fighter';
  who: Entrant;
  /** Those of one team never hurt each other; 0 is no team. */
  team: number;
  born: Point;
  revivals: number;
  /** How he has left the field, and when; none while he is in. */
  out?: { how: 'fallen' | 'left'; at: number };
  /** False while nobody sits before his client. */
  isPresent: boolean;
  /** When somebody last did, by the battle's time. */
  seenAt: number;
  /** When he last did something himself, or came back. */
  actedAt: number;
  weapons: Weapon[];
  wielded: Weapon;
  suit: number;
  /** The share of all damage that his shots do. */
  strength: number;
  /** Until then nothing hurts him, and until then what his client says of his place is older than what the server says. */
  safeUntil: number;
  heldUntil: number;
  attacks: Attack[];
  nextShotAt: number;
  tally: Pick<BattleResult, 'score' | 'monsters' | 'bosses' | 'kills' | 'deaths' | 'streak' | 'damage'>;
  /** Players defeated in this life. */
  run: number;
  killsWith: Record<number, number>;
  log: PointsWon[];
  /** What he has picked up; it is his when the battle ends. */
  carried: Goods[];
}

export interface Monster extends Actor {
  kind: 'monster';
  row: MonsterRow;
  attack: number;
  parent?: Monster;
  /** Whose client moves it, and when it last did. */
  driver?: Fighter;
  drivenAt: number;
  /** Attacks whose hit its driver is yet to report. */
  blows: number;
}

export type Target = Fighter | Monster;

export interface Loot extends Point {
  id: number;
  goods: Goods[];
}

export const isBoss = ({ row }: Monster) => row.type === 2 || row.type === 3;

export function fighterRecord(fighter: Fighter, factor: number): Entry<'Inits'> {
  const { id, who, team, born, hp, hpMax, revivals, weapons, wielded, suit } = fighter;
  return {
    ...pose(fighter),
    PlayerId: id,
    Userid: who.id,
    Name: who.name,
    Groupid: team,
    RoleId: role.id,
    BornX: thousandths(born.x),
    BornY: thousandths(born.y),
    Hp: hp,
    HpMax: hpMax,
    ReviveNum: revivals,
    Random: factor,
    Speed: role.speed * factor,
    Weapons: weapons.map((weapon) => weaponRecord(weapon, factor)),
    WeaponId: wielded.id,
    SuitId: suit,
  };
}

export function monsterRecord(monster: Monster): Entry<'MInits'> {
  const { id, row, hp, hpMax, attack, parent } = monster;
  return {
    ...pose(monster),
    MonsterId: id,
    Tid: row.id,
    Hp: hp,
    HpMax: hpMax,
    Att: attack,
    ParentId: parent?.id,
  };
}

export function lootRecord({ id, x, y, goods }: Loot) {
  const Resources = goods.map(({ type, id, count }) => ({ Type: type, Id: id, Sum: count }));
  return { ResourceId: id, X: thousandths(x), Y: thousandths(y), Resources };
}
