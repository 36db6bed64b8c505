/**
 * Voice messages: each step is accepted or refused at once, and reports its end later. Files travel one after the
 * other, and one that fails is reported with an empty text. Nobody here can recognise words.
 */
import type { Ends } from '../ends';
import type { Recording } from '../ends/voice';

type MessageStep =
  | 'OnUploadReccordFileComplete'
  | 'OnSpeechToTextFilComplete'
  | 'OnDownloadRecordFileComplete'
  | 'OnPlayRecordFilComplete';

const [accepted, refused] = [0, 1];
const mostFiles = 100;

/** An id comes from another player: it must never be able to name a path or an address. */
const idForm = /^[0-9a-f]{32}$/;

export function createVoiceMessages(
  { voice, clock }: Ends,
  report: (step: MessageStep, text: string) => void,
) {
  /** By path. */
  const files = new Map<string, Promise<Uint8Array>>();
  let made = 0;
  let lastRecorded = '';
  let recording: Recording | null = null;
  let stopPlaying = () => {};
  let line = Promise.resolve();

  function keep(clip: Promise<Uint8Array>): string {
    made += 1;
    files.set(`voice/${made}`, clip);
    files.delete(`voice/${made - mostFiles}`);
    return `voice/${made}`;
  }

  function carry(step: MessageStep, job: () => Promise<string>): number {
    line = line.then(job).then((text) => void clock.after(0, () => report(step, text)));
    return accepted;
  }

  return {
    record(): number {
      recording?.stop();
      recording = voice.record();
      return recording ? accepted : refused;
    },

    /** The recording's path, or nothing when nothing was recorded. */
    stopRecording(): string {
      const clip = recording?.stop();
      recording = null;
      if (clip) lastRecorded = keep(clip);
      return clip ? lastRecorded : '';
    },

    upload(path = lastRecorded): number {
      const clip = files.get(path);
      return clip ? carry('OnUploadReccordFileComplete', () => clip.then(voice.upload)) : refused;
    },

    toText: (_fileId: string) => carry('OnSpeechToTextFilComplete', async () => ''),

    download(fileId: string): number {
      if (!idForm.test(fileId)) return refused;
      return carry('OnDownloadRecordFileComplete', async () => {
        const clip = await voice.download(fileId);
        return clip ? keep(Promise.resolve(clip)) : '';
      });
    },

    play(path: string): number {
      const file = files.get(path);
      if (!file) return refused;
      stopPlaying();
      const playing = file.then((clip) => voice.play(clip, () => report('OnPlayRecordFilComplete', path)));
      stopPlaying = () => void playing.then((stop) => stop());
      return accepted;
    },

    stopPlaying(): number {
      stopPlaying();
      return accepted;
    },
  };
}
