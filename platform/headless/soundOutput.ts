/** Plays nothing, but tells what a listener would have heard, and from where. */
import type { Sounding, SoundOutput } from '../ends';

export interface HeardSound {
  sound: string;
  object: number;
  side: Side;
  distance: number;
}

export type Side = 'left' | 'right' | 'ahead' | 'behind' | 'here';

export function createSoundOutput(hear: (heard: HeardSound) => void): SoundOutput {
  return {
    start(sounding) {
      const distance = Math.round(Math.hypot(...sounding.at));
      hear({ sound: sounding.event, object: sounding.object, side: sideOf(sounding, distance), distance });
      return { move() {}, stop() {} };
    },
    suspend() {},
    resume() {},
  };
}

/** Sounds at the listener can still be for one ear alone. */
function sideOf({ at: [x, , z], sound }: Sounding, distance: number): Side {
  if (distance === 0) {
    if (sound.layers.every(({ ears }) => ears[0] < 0 && ears[1] < 0)) return 'left';
    if (sound.layers.every(({ ears }) => ears[0] > 0 && ears[1] > 0)) return 'right';
    return 'here';
  }
  if (Math.abs(x) > Math.abs(z)) return x < 0 ? 'left' : 'right';
  return z < 0 ? 'behind' : 'ahead';
}
