/**
 * Voice messages, which the phone's host records, stores and plays. This keeps the queues, and `pumpVoice` moves
 * them along. An empty report of the host means that its step has failed.
 *
 * A report doesn't say which order it answers. So what could be mistaken for one another is never under way together:
 * one file is sent and one is fetched at a time. When a report is missing, the player hears that and can try again;
 * but a recording for another channel waits until the late report can't come any more.
 */
import { type HostValue, platform, type Timer } from '../../../platform/platform';
import { gameLog } from '../../Manager/core/log';
import { messageAudioManager } from '../../Manager/core/messageAudioManager';
import { callAndroid, callIos, isPhone } from '../../Manager/core/phone';
import { messageDataModel, type SendType } from '../messageDataModel';
import { messageHandler } from '../messageHandler';

/** What the host answers to an order at once. */
export const [accepted, refused] = [0, 1];

const ms = {
  /** After this a report is missing. An upload beside a download has twice as long: they may go one by one. */
  patience: 60_000,
  /** No report comes later. */
  late: 120_000,
  /** A blind player whose speech stays turned down has no game any more. */
  quietBefore: 8000,
  longestPlay: 30_000,
};

/** Each recording carries its own address, so that a later one can't send a private message to the world. */
interface Recording {
  to: SendType;
  path: string;
  fileId?: string;
  /** The player has heard that it wasn't sent. */
  hasFailed?: boolean;
}

/** How the game begins. */
export const atRest = () => ({
  mRecording: false,
  /** An upload holds the downloads back, until the player stops all and chooses anew. */
  mUploading: false,
  mPlaying: false,
  /** The ids of messages that are still to be fetched, and the fetched files that wait for their turn. */
  mListDownload: [] as string[],
  mListPrepareToPlay: [] as string[],
  /** Recordings that wait for their upload, the oldest first. */
  waiting: [] as Recording[],
  /** Uploads whose report may still come. All are for one channel: whichever it means, it fits. */
  uploads: [] as Recording[],
  uploadsOwedUntil: 0,
  /** The file ids that have become messages: one that comes again answers nothing. */
  uploaded: new Set<string>(),
  /** It waits for its words. */
  wordless: undefined as Recording | undefined,
  /** Until then a report of words may be that of an earlier message. */
  wordsOwedUntil: 0,
  download: undefined as { fileId: string; limit: Timer } | undefined,
  isFailCueDue: false,
});

/** Ends what the game is quiet for. */
let quietLimit: Timer | undefined;

export const txGvoice = {
  ...atRest(),

  /** Whether the player still waits for it. */
  get mDownloading(): boolean {
    const { download, mListDownload } = txGvoice;
    return download !== undefined && download.fileId === mListDownload[0];
  },

  /** A recording is on its way to become a message. */
  get isSending(): boolean {
    return txGvoice.wordless !== undefined || txGvoice.uploads.some(({ hasFailed }) => !hasFailed);
  },

  /** Only phones have the service. */
  get isOffered(): boolean {
    return isPhone();
  },

  mVoiceEnginePoll: (): number => order('mVoiceEnginePoll'),

  /** During a recording the cue would be misunderstood. */
  tellFailure(): void {
    if (!txGvoice.isFailCueDue || txGvoice.mRecording) return;
    txGvoice.isFailCueDue = false;
    messageAudioManager.playSendFailAudio();
  },

  // Speaking

  /** The game falls silent, or the microphone would hear it. */
  gvoice_StartRecord(): number {
    const answer = wouldOverwrite() ? refused : order('gvoice_StartRecord');
    if (answer !== accepted) gameLog(`StartRecord ${answer}`);
    txGvoice.mRecording = txGvoice.isOffered && answer === accepted;
    if (txGvoice.mRecording) messageAudioManager.changeVolume(1);
    return answer;
  },

  /** Sends what was said to where `sendType` says now. Answers its path; empty when nothing was recorded. */
  gvoice_StopRecord(): string {
    const path = stopRecording();
    if (path) txGvoice.Upload(path);
    return path;
  },

  /** Closes the microphone, and nobody hears what was said. */
  discardRecording(): void {
    if (txGvoice.mRecording) stopRecording();
  },

  Upload(path: string): void {
    txGvoice.waiting.push({ to: { ...messageDataModel.sendType }, path });
  },

  /** Begins with the next recording, unless its report could be mistaken for an earlier one's. */
  gvoice_UploadRecordedFile(): void {
    const { waiting, uploads, download } = txGvoice;
    const { clock, profile } = platform;
    const [recording] = waiting;
    if (!recording) return;
    if (uploads.some(({ to }) => to.channelType !== recording.to.channelType)) {
      if (clock.now() < txGvoice.uploadsOwedUntil) return;
      uploads.splice(0);
    }
    waiting.shift();
    uploads.push(recording);
    txGvoice.mUploading = true;
    txGvoice.uploadsOwedUntil = clock.now() + ms.late;
    clock.after(patience(download !== undefined), () => uploads.includes(recording) && notSent(recording));
    const answer = order('gvoice_UploadRecordedFile', ...(profile.system === 'ios' ? [] : [recording.path]));
    if (answer !== accepted && uploads.at(-1) === recording) txGvoice.gvoice_OnUploadReccordFileComplete('');
  },

  gvoice_OnUploadReccordFileComplete(fileId: string): void {
    const recording = txGvoice.uploaded.has(fileId) ? undefined : txGvoice.uploads.pop();
    if (!recording) return;
    txGvoice.mUploading = false;
    if (fileId) findWords(recording, fileId);
    else notSent(recording);
  },

  GvoicSpeechToText: (fileId: string): number => order('GvoicSpeechToText', fileId),

  OnSpeechToTextFilComplete(text: string): void {
    txGvoice.wordsOwedUntil = 0;
    if (txGvoice.wordless) send(txGvoice.wordless, text);
  },

  // Listening

  /** The screen has turned the volumes down; they come back however this ends. */
  gvoice_Play(fileId: string): void {
    txGvoice.mListDownload.push(fileId);
    if (!txGvoice.mPlaying) quietFor(ms.quietBefore, giveVolumeBack);
  },

  /** It stays at the head of the list until it is there; if the list has changed by then, he wants another one. */
  DownloadRecordedFile(fileId: string): number {
    const missing = () => txGvoice.OnDownloadRecordFileComplete('');
    const download = { fileId, limit: platform.clock.after(patience(txGvoice.isSending), missing) };
    txGvoice.download = download;
    const answer = order('DownloadRecordedFile', fileId);
    if (answer !== accepted && txGvoice.download === download) missing();
    return answer;
  },

  OnDownloadRecordFileComplete(path: string): void {
    const isAwaited = txGvoice.mDownloading;
    txGvoice.download?.limit.cancel();
    txGvoice.download = undefined;
    if (!isAwaited) return;
    txGvoice.mListDownload.shift();
    if (path) txGvoice.mListPrepareToPlay.push(path);
    else notToBeHeard();
  },

  PlayRecordedFile(path: string): number {
    txGvoice.mPlaying = true;
    messageAudioManager.changeVolume(1);
    quietFor(ms.longestPlay, txGvoice.OnPlayRecordFilComplete);
    const answer = order('PlayRecordedFile', path);
    if (answer !== accepted) {
      txGvoice.mPlaying = false;
      notToBeHeard();
    }
    return answer;
  },

  OnPlayRecordFilComplete(): void {
    if (!txGvoice.mPlaying) return;
    txGvoice.mPlaying = false;
    giveVolumeBack();
    messageAudioManager.playSendStartAudio();
  },

  gvoice_StopPlayFile: (): number => order('StopPlayFile1'),

  /** Nothing more is to be heard. What the player has said is still sent. */
  StopPlayFile(): void {
    quietLimit?.cancel();
    Object.assign(txGvoice, {
      mListDownload: [],
      mListPrepareToPlay: [],
      mUploading: false,
      mPlaying: false,
    });
    txGvoice.gvoice_StopPlayFile();
    messageAudioManager.recoverVolume();
  },

  /** Somebody else plays from now on: nothing may be sent in his name that he hasn't said. */
  forget(): void {
    txGvoice.waiting = [];
    txGvoice.wordless = undefined;
    for (const { to } of txGvoice.uploads) to.channelType = 0;
  },
};

/** The iOS host uploads whatever it has recorded last, even what was taken back; others may have one file for all. */
function wouldOverwrite(): boolean {
  const [next] = txGvoice.waiting;
  const isOneFile =
    platform.profile.system === 'ios' || txGvoice.uploads.some(({ path }) => path === next?.path);
  return next !== undefined && isOneFile;
}

function stopRecording(): string {
  txGvoice.mRecording = false;
  const path = String(callHost('gvoice_StopRecord') ?? '');
  const earlier = txGvoice.waiting.at(-1);
  // It has been recorded over.
  if (earlier?.path === path) {
    txGvoice.waiting.pop();
    notSent(earlier);
  }
  return path;
}

function patience(isBesideAnother: boolean): number {
  return isBesideAnother ? 2 * ms.patience : ms.patience;
}

/** Only reports to the operator need them: a message goes without them rather than with another one's. */
function findWords(recording: Recording, fileId: string): void {
  const now = platform.clock.now();
  txGvoice.uploaded.add(fileId);
  recording.fileId = fileId;
  if (now < txGvoice.wordsOwedUntil) {
    send(recording, '');
    return;
  }
  txGvoice.wordless = recording;
  txGvoice.wordsOwedUntil = now + ms.late;
  platform.clock.after(ms.patience, () => txGvoice.wordless === recording && send(recording, ''));
  if (txGvoice.GvoicSpeechToText(fileId) !== accepted) txGvoice.OnSpeechToTextFilComplete('');
}

function send(recording: Recording, text: string): void {
  const { to, fileId = '', hasFailed } = recording;
  if (txGvoice.wordless === recording) txGvoice.wordless = undefined;
  const { channelType: id, recordOremoji: type, duration } = to;
  if (!id) return;
  messageHandler.C2S_CHAT_SEND_MESSAGE_REQUEST({ id, type, content: fileId, duration, text });
  messageDataModel.clearSendType();
  // A very slow upload has got through after all.
  if (hasFailed) messageAudioManager.playSendSuccessAudio();
}

function notSent(recording: Recording): void {
  txGvoice.mUploading = false;
  txGvoice.isFailCueDue ||= !recording.hasFailed;
  recording.hasFailed = true;
}

/** One message has failed; those behind it go on. */
function notToBeHeard(): void {
  giveVolumeBack();
  txGvoice.isFailCueDue = true;
}

function quietFor(longest: number, end: () => void): void {
  quietLimit?.cancel();
  quietLimit = platform.clock.after(longest, end);
}

function giveVolumeBack(): void {
  if (!txGvoice.mPlaying && !txGvoice.mRecording) messageAudioManager.recoverVolume();
}

function order(method: string, ...given: string[]): number {
  return Number(callHost(method, ...given) ?? accepted);
}

function callHost(method: string, ...given: string[]): HostValue | undefined {
  return callAndroid(method, ...given) ?? callIos('GVoiceWrapper', method, ...given);
}
