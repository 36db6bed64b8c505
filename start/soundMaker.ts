/** The workers that make the sounds, beside the page. */
import { synthesise } from '../platform/audio/synthesiser';
import type { MadeSound, MakingOrder } from '../platform/browser/sound/soundMaker';

self.onmessage = ({ data: { id, sound, rate } }: MessageEvent<MakingOrder>) => {
  const channels = synthesise(sound, rate);
  const made: MadeSound = { id, channels };
  self.postMessage(made, { transfer: channels.map(({ buffer }) => buffer) });
};
