/** Plays plain clips, which need no engine: each is a recipe under the path of the file that it stands for. */
import type { Ends, SoundingVoice } from '../ends';
import type { ClipPlayer, Timer } from '../types';
import type { SoundList } from './soundList';

/** A clip that is stopped reports no end: whoever stops it goes on by himself. */
export function createClipPlayer(ends: Pick<Ends, 'clock' | 'sound'>, sounds: SoundList): ClipPlayer {
  const playing = new Map<number, { voice: SoundingVoice; end: Timer }>();
  let last = 0;

  function stop(id: number): void {
    playing.get(id)?.end.cancel();
    playing.get(id)?.voice.stop(100);
    playing.delete(id);
  }

  return {
    play(path, finished) {
      const found = sounds.find(path, () => undefined);
      if (!found) return 0;
      const id = ++last;
      const end = ends.clock.after(found.sound.seconds * 1000, () => {
        playing.delete(id);
        finished();
      });
      const voice = ends.sound.start({ event: path, object: 0, ...found, at: [0, 0, 0], gain: 1 });
      playing.set(id, { voice, end });
      return id;
    },
    stop,
    stopAll() {
      for (const id of [...playing.keys()]) stop(id);
    },
  };
}
