/** Medals. */
import { byId } from './rows';

export interface MedalRow {
  id: number;
  name: number;
  icon: string;
  /** Its group and its grade, by which the list of medals is sorted. */
  types: number;
  quality: number;
  /** Its background, and how it is earned; nothing shows them. */
  bg: number;
  way: string;
}

export const Medalcfg: Record<number, MedalRow> = byId([
  { id: 101, name: 2800004, icon: 'medal101', types: 1, quality: 1, bg: 1, way: '' },
  { id: 102, name: 2800005, icon: 'medal102', types: 2, quality: 1, bg: 1, way: '' },
]);
