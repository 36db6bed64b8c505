/** Voices on a machine that has none: every clip is the same tone, and only the microphone's state is real. */
import { readRecipe } from '../audio/recipe';
import type { Ends } from '../ends';
import type { VoiceEnd } from '../ends/voice';

export interface HeadlessVoice extends VoiceEnd {
  readonly isMicrophoneOpen: boolean;
  /** The live channel that the player is in. */
  readonly channel: { name: string; talks: boolean; listens: boolean } | null;
}

const travelMs = 300;
const clipMs = 1000;
const clip = new Uint8Array(1);

/** The ends are asked for at each use, for an ear may have been put before them. */
export function createVoice(ends: () => Ends, hasMicrophone: boolean): HeadlessVoice {
  let isRecording = false;
  let uploaded = 0;
  let channel: HeadlessVoice['channel'] = null;
  const later = <Result>(result: Result) =>
    new Promise<Result>((done) => ends().clock.after(travelMs, () => done(result)));

  return {
    get isMicrophoneOpen() {
      return hasMicrophone && (isRecording || Boolean(channel?.talks));
    },

    get channel() {
      return channel;
    },

    record() {
      isRecording = hasMicrophone;
      const stop = () => {
        isRecording = false;
        return Promise.resolve(clip);
      };
      return hasMicrophone ? { stop } : null;
    },

    upload: () => later(String(++uploaded).padStart(32, '0')),
    download: () => later(clip),

    play(_clip, ended) {
      const [event, sound] = ['voice message', readRecipe(`S330:${clipMs}`)];
      const tone = ends().sound.start({ event, key: event, sound, object: 0, at: [0, 0, 0], gain: 0.3 });
      const end = ends().clock.after(clipMs, ended);
      return () => {
        tone.stop(0);
        end.cancel();
      };
    },

    join({ channel: name }) {
      const joined = { name, talks: false, listens: true };
      channel = joined;
      return {
        isIn: true,
        use: (ways) => void Object.assign(joined, ways),
        leave() {
          channel = null;
        },
      };
    },
  };
}
