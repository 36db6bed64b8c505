import { platform } from '../../../../platform/platform';

/** A whole number; both bounds can be drawn. */
export function myRandom(min: number, max: number): number {
  return min + Math.floor(platform.random() * (max - min + 1));
}
