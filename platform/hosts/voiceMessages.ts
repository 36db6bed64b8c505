/** Voice messages: each step is accepted at once and reports its end later. Nothing is really recorded. */
import { readRecipe } from '../audio/recipe';
import type { Ends, Sounding, SoundingVoice } from '../ends';
import type { Timer } from '../types';

type MessageStep =
  | 'OnUploadReccordFileComplete'
  | 'OnSpeechToTextFilComplete'
  | 'OnDownloadRecordFileComplete'
  | 'OnPlayRecordFilComplete';

const accepted = 0;
const stepMs = 300;
const toneSeconds = 1;

export function createVoiceMessages(ends: Ends, report: (step: MessageStep, text: string) => void) {
  let recording = false;
  let recorded = 0;
  let playing: { voice: SoundingVoice; end: Timer } | null = null;

  function complete(step: MessageStep, text: string): number {
    ends.clock.after(stepMs, () => report(step, text));
    return accepted;
  }

  function stopPlaying(): number {
    playing?.voice.stop(0);
    playing?.end.cancel();
    playing = null;
    return accepted;
  }

  return {
    record(): number {
      recording = true;
      return accepted;
    },
    /** The recording's path, or nothing when none ran. */
    stopRecording(): string {
      if (!recording) return '';
      recording = false;
      recorded += 1;
      return `voice/recorded${recorded}`;
    },
    upload: (path = `voice/recorded${recorded}`) =>
      complete('OnUploadReccordFileComplete', `${path.replace('voice/', '')}-${ends.clock.now()}`),
    toText: (_fileId: string) => complete('OnSpeechToTextFilComplete', ''),
    download: (fileId: string) => complete('OnDownloadRecordFileComplete', `voice/${fileId}`),
    play(path: string): number {
      stopPlaying();
      playing = {
        voice: ends.sound.start(tone()),
        end: ends.clock.after(toneSeconds * 1000, () => {
          playing = null;
          report('OnPlayRecordFilComplete', path);
        }),
      };
      return accepted;
    },
    stopPlaying,
  };
}

/** Stands for the sender's voice. */
function tone(): Sounding {
  const sound = readRecipe(`S330:${toneSeconds * 1000}`);
  return { event: 'voice message', object: 0, key: 'voice message', sound, at: [0, 0, 0], gain: 0.3 };
}
