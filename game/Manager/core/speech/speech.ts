/** Speaks through whatever voice the build has, and remembers who waits for the end of which text. */
import { platform } from '../../../../platform/platform';
import { isRecent } from '../common/recent';
import { globalData, type PendingSpeech } from '../globalData';
import { gameLog } from '../log';
import { GlobalTTSManager } from '../root';
import { androidVoice } from './androidVoice';
import { desktopVoice } from './desktopVoice';
import { iosVoice } from './iosVoice';
import { pageVoice } from './pageVoice';
import { expectSpeed, longestFor, overWithin } from './phoneEnds';

/** Hears the number of its speech, on builds that number them. */
export type Ended = PendingSpeech['func'];

/** A build's way to speak. Every call returns at once. */
export interface Voice {
  speak(text: string, ended?: Ended): void;
  /** Speed and volume as the player sets them, from 0 to 100. */
  setSpeed(value: number): void;
  setVolume(value: number): void;
}

export interface Said {
  text: string;
  at: number;
  /** When its end was reported: never, if another text has cut it. */
  endedAt?: number;
  /** What would have been cut at once, and so is said again with it. */
  again?: Said;
}

/** What is said this soon after a note belongs with it: the first words of the panel to which the note has led. */
const togetherMs = 250;
let newest: Said = { text: '', at: 0 };
let note = newest;
let notedAt = 0;

/** Speaks a text that the next one mustn't cut at once. */
export function speakNote(text: string, ended?: Ended): void {
  speak(text, ended);
  letBeHeard();
}

/** Makes a note of what is being said, such as the first words of a question: whatever cuts it now comes after it. */
export function letBeHeard(): void {
  if (isQuiet()) return;
  note = newest;
  notedAt = platform.clock.now();
}

/** Whoever listens needs so many milliseconds more. */
const moment = 1000;

/** At most, until the newest text has been heard; 0 in silence. */
export function secondsToHear(): number {
  const { text, at, endedAt } = newest;
  if (!text) return 0;
  // Some phones don't report the end.
  const ms = moment + (endedAt === undefined ? longestFor(text) : 0);
  const left = (endedAt ?? at) + ms - platform.clock.now();
  // More than the whole is left only where the device's clock has been set back.
  return left > 0 && left <= ms ? left / 1000 : 0;
}

/** The newest text, for whoever wants to know later whether it has ended. */
export function justSaid(): Said {
  return newest;
}

export function isQuiet(): boolean {
  if (!newest.text || !isRecent(newest.at, overWithin(newest.text))) newestEnded();
  return newest.endedAt !== undefined;
}

let isPrivate = false;

/** While a private talk is read out: logs are sent to the operator. */
export function keepSpeechOutOfLog(isKeptOut: boolean): void {
  isPrivate = isKeptOut;
}

export function speak(text: string, ended?: Ended): void {
  if (text === '') notedAt = 0;
  // Each text cuts the last one, so the voice begins again, with both.
  const again = isRecent(notedAt, togetherMs) ? note : undefined;
  const isAlone = !again || text.startsWith(again.text);
  begin(isAlone ? text : `${again.text.replace(/\.$/, '')}. ${text}`, again, ended);
}

/** Whether another text can still come before the newest one. */
export function hasJustBegun(): boolean {
  return newest.endedAt === undefined && isRecent(newest.at, togetherMs);
}

/** Comes before a text that has just begun, and doesn't cut it. */
export function speakFirst(text: string): void {
  const again = hasJustBegun() ? newest : undefined;
  begin(`${text} ${again?.text ?? ''}`.trim(), again);
}

function begin(text: string, again?: Said, ended?: Ended): void {
  // Some phones don't report the end.
  if (!isRecent(newest.at, longestFor(newest.text))) newestEnded();
  newest = { text, at: platform.clock.now(), again };
  const spoken = pronounced(text);
  // In the login scene account names are typed and read back, and a name alone can open an account.
  if (!isPrivate && platform.scenes.root?.name !== 'GameLoginScene') gameLog(spoken);
  GlobalTTSManager._ttsid += 1;
  voice()?.speak(spoken, ended);
}

/** Each voice reports this, also where nobody waits for it. */
export function newestEnded(): void {
  for (let said: Said | undefined = newest; said; said = said.again) said.endedAt ??= platform.clock.now();
}

export function setSpeechSpeed(value: number): void {
  expectSpeed(value);
  voice()?.setSpeed(value);
}

export function setSpeechVolume(value: number): void {
  voice()?.setVolume(Math.min(100, value));
}

/** Keeps a callback until its speech ends; a scene change forgets them all. */
export function awaitSpeechEnd(speech: PendingSpeech): void {
  globalData.GlobalData_TTSEventList.push(speech);
}

/** Calls whoever waits for this speech, once. */
export function speechEnded(isIt: (speech: PendingSpeech) => boolean): void {
  const place = globalData.GlobalData_TTSEventList.findIndex(isIt);
  if (place < 0) return;
  const [speech] = globalData.GlobalData_TTSEventList.splice(place, 1);
  speech.func(speech.ttsid);
}

/** Machines that the game wasn't made for have no voice. */
function voice(): Voice | undefined {
  const { system, page } = platform.profile;
  if (system === 'android') return androidVoice;
  if (system === 'ios') return iosVoice;
  if (system === 'other') return undefined;
  if (page) return pageVoice;
  return system === 'windows' ? desktopVoice : undefined;
}

/** Chinese voices read these two words wrongly. */
function pronounced(text: string): string {
  if (!['china', 'traditional'].includes(globalData.GlobalData_Translate)) return text;
  return text.replaceAll('子弹', '子蛋').replaceAll('重装', '众装');
}
