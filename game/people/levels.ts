import type { LevelKey } from '../Manager/core/commonUtils';

/** One of the things that the player can make faster or louder, from 0 to 100. */
interface Level {
  /** Under which it is stored. */
  key: LevelKey;
  /** The text tags of its name, and of its value. */
  name: number;
  value: number;
  /** Where the steps begin as long as nothing is stored. */
  first: number;
}

export const levels: readonly Level[] = [
  { key: 'TTSSpeed', name: 1300022, value: 1300028, first: 50 },
  { key: 'TTSVolume', name: 1300023, value: 1300027, first: 100 },
  { key: 'BGVolume', name: 1300024, value: 1300027, first: 50 },
  { key: 'EffectVolume', name: 1300025, value: 1300027, first: 50 },
];
