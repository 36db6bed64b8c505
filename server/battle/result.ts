import type { Goods } from '../goods/goods';
import type { FieldType } from './room/wire';

/** How a battle on the field has gone for one player. */
export interface BattleResult {
  type: FieldType;
  isWon: boolean;
  seconds: number;
  score: number;
  /** How many he has defeated: ordinary monsters, bosses, players. In a team the bosses count for all. */
  monsters: number;
  bosses: number;
  kills: number;
  deaths: number;
  /** The most players that he has defeated in one life. */
  streak: number;
  /** The health that he has taken from others. */
  damage: number;
  /** 1 when nobody has outlasted him. */
  place: number;
  /** The floor of the tower; 0 elsewhere. */
  floor: number;
  /** What hegemony has added to his merit, or taken from it. */
  merit: number;
  /** Those who fought on his side, himself first. */
  team: { id: number; name: string }[];
  log: PointsWon[];
}

/** What has changed hands when one player defeated another. */
export interface PointsWon {
  /** False when he was the one defeated. */
  isHis: boolean;
  /** The opponent's name. */
  name: string;
  points: number;
  goods: Goods[];
}

/** What an account keeps of its last battle on the field. */
export interface BattleEnd {
  mapId: number;
  result: BattleResult;
  gain: Goods[];
  /** It is paid when it is first sent to him, which may be just after his connection has died. */
  state: 'owed' | 'sent' | 'heard';
}
