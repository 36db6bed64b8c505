/**
 * The ends of speeches on phones, whose hosts report them by number and may leave one out, above all of a speech that
 * was cut. Whoever waits for such an end is called once the speech must be over.
 */
import { platform, speakingTime } from '../../../../platform/platform';
import { clamp } from '../../../config/numbers';
import { globalData, type PendingSpeech } from '../globalData';
import { GlobalTTSManager } from '../root';
import { newestEnded, speechEnded } from './speech';

/** The host's own report may still be on its way. */
const graceMs = 1000;
/** No voice takes longer to begin. */
const toBeginMs = 10_000;

let rate = 0.5;
/** By then the latest speech is over. */
let silentBy = 0;

/** The player's setting, from 0 to 100. */
export function expectSpeed(value: number): void {
  rate = clamp(value / 100, 0, 1);
}

/** In milliseconds, at this speed: no voice is slower than three times the usual. */
export function longestFor(text: string): number {
  return 3 * speakingTime(text, rate);
}

/** In milliseconds: by then a text must be over, whether or not its end is reported. */
export function overWithin(text: string): number {
  return toBeginMs + longestFor(text);
}

/** The latest speech has been handed to the host. */
export function speechBegun(text: string): void {
  const ms = overWithin(text);
  silentBy = platform.clock.now() + ms;
  endAllAfter(ms);
}

export function mayBeSpeaking(): boolean {
  return platform.clock.now() < silentBy;
}

/** Nothing that has been said so far is still being spoken. */
export function voiceFellSilent(): void {
  silentBy = 0;
  endAllAfter(graceMs);
}

export function speechWithIdEnded(id: string): void {
  const ttsid = Number.parseInt(id, 10);
  if (ttsid === GlobalTTSManager._ttsid) {
    newestEnded();
    voiceFellSilent();
  }
  speechEnded((speech) => speech.ttsid === ttsid);
}

function endAllAfter(ms: number): void {
  const end = (speech: PendingSpeech) => speechEnded((each) => each === speech);
  for (const speech of globalData.GlobalData_TTSEventList) platform.clock.after(ms, () => end(speech));
}
