/**
 * How a sound from behind differs: it is duller and lower. The shape of a head alone changes only the treble, of which
 * steps have little, and leaves a plain tone as it is.
 */
import type { Place } from '../../types';

/** For a sound from straight behind. */
export const fromBehind = {
  /** What lies above this many Hz is weaker by so many dB. */
  dullAbove: 1000,
  dullDb: -9,
  /** Loudness tells the distance, so the whole sound gets back what the dulling takes from most. */
  gain: 1.4,
  /** Two semitones: monsters that differ by their pitch lie further apart. */
  cents: -200,
};

/** 1 straight behind, falling to 0 at either side, and 0 for all that is ahead. */
export function shareBehind([x, , z]: Place): number {
  return Math.max(0, -z / Math.sqrt(x * x + z * z));
}
