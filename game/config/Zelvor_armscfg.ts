/** What the collection room tells of the collector's pieces. */
import { byId } from './rows';

export interface CollectionRow {
  /** The arm. */
  id: number;
  /** Text tags: what it is, how it is won, and what it does. */
  describe: number;
  obtain: number;
  use: number;
  /** Its shot, to listen to. */
  sound_id: number;
}

/** In the order in which they came out. */
const pieces = [
  [11004, 119001],
  [12004, 119002],
  [11005, 119004],
  [13004, 119005],
  [12005, 119008],
  [13005, 119009],
];

export const Zelvor_armscfg: Record<number, CollectionRow> = byId(
  pieces.map(([id, sound_id], place) => ({
    id,
    describe: 170001 + place,
    obtain: 190001 + place,
    use: 180001 + place,
    sound_id,
  })),
);
