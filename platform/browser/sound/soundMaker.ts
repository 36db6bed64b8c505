/** Makes sounds beside the game, in workers: the first shot of a battle must not cost a frame. */
import type { Sound } from '../../audio/sound';
import type { MakeSound } from './soundOutput';

export interface MakingOrder {
  id: number;
  sound: Sound;
  rate: number;
}

export interface MadeSound {
  id: number;
  channels: Float32Array[];
}

/** Sounds from this length on must not keep the short ones waiting, in seconds. */
const long = 3;

/** The address is that of the script which answers the orders. */
export function createSoundMaker(address: string): MakeSound {
  const waiting = new Map<number, (channels: Float32Array[]) => void>();
  const [quick, slow] = [new Worker(address, { type: 'module' }), new Worker(address, { type: 'module' })];
  for (const worker of [quick, slow]) {
    worker.onmessage = ({ data }: MessageEvent<MadeSound>) => {
      waiting.get(data.id)?.(data.channels);
      waiting.delete(data.id);
    };
    worker.onerror = ({ message }) => reportError(new Error(`No sound can be made: ${message}`));
  }
  let last = 0;
  return (sound, rate) =>
    new Promise((done) => {
      const order: MakingOrder = { id: ++last, sound, rate };
      waiting.set(order.id, done);
      (sound.seconds < long ? quick : slow).postMessage(order);
    });
}
