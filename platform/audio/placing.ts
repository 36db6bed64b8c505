/** Where a sound stands for the listener, and how much of it arrives. */
import type { Place } from '../types';
import type { Sound } from './sound';

export interface Listener {
  at: Place;
  /** Level and of length 1: nobody hears with a tilted head. */
  front: [x: number, z: number];
}

/** Turns the listener. */
export function faceTo(listener: Listener, front: Place): void {
  const length = Math.hypot(front[0], front[2]);
  if (length > 0) listener.front = [front[0] / length, front[2] / length];
}

/** The place as the listener has it: x to the right, y up, z ahead. */
export function seenFrom({ at, front }: Listener, place: Place): Place {
  const x = place[0] - at[0];
  const z = place[2] - at[2];
  return [x * front[1] - z * front[0], place[1] - at[1], x * front[0] + z * front[1]];
}

/** Half as loud at 150; over the last third of its reach a sound fades out. */
export function nearness([x, y, z]: Place, reach: number): number {
  const distance = Math.sqrt(x * x + y * y + z * z);
  const left = reach === Number.POSITIVE_INFINITY ? 1 : Math.max(0, (reach - distance) / (reach / 3));
  return (150 / (150 + distance)) * Math.min(1, left);
}

export type Side = 'left' | 'right' | 'ahead' | 'behind' | 'here';

/** Degrees to the right of straight ahead; none for a sound at the listener himself. */
export function bearingOf(at: Place): number | undefined {
  return isAside(at) ? (Math.atan2(at[0], at[2]) * 180) / Math.PI : undefined;
}

/** From which side a listener hears a sound; one that has no place can still be for one ear alone. */
export function sideOf(at: Place, { layers }: Sound): Side {
  const [x, , z] = at;
  if (isAside(at)) {
    if (Math.abs(x) > Math.abs(z)) return x < 0 ? 'left' : 'right';
    return z < 0 ? 'behind' : 'ahead';
  }
  if (layers.length > 0 && layers.every(({ ears }) => ears[0] < 0 && ears[1] < 0)) return 'left';
  if (layers.length > 0 && layers.every(({ ears }) => ears[0] > 0 && ears[1] > 0)) return 'right';
  return 'here';
}

/** False for what sounds at the listener himself. */
export function isAside([x, , z]: Place): boolean {
  return x * x + z * z >= 1;
}
