/**
 * Voice messages, which the phone's host records, stores and plays. This keeps the queues, and `pumpVoice` moves
 * them along. An empty report of the host means that its step has failed.
 */
import { type HostValue, platform, type Timer } from '../../../platform/platform';
import { gameLog } from '../../Manager/core/log';
import { messageAudioManager } from '../../Manager/core/messageAudioManager';
import { callAndroid, callIos, isPhone } from '../../Manager/core/phone';
import { messageDataModel, type SendType } from '../messageDataModel';
import { messageHandler } from '../messageHandler';
import { accepted, HostStep, refused } from './hostStep';

/** No message is longer. A blind player whose speech stays turned down has no game any more. */
const longestPlayMs = 30_000;

/** Each recording carries its own address, so that a later one can't send a private message to the world. */
interface Recording {
  to: SendType;
  path: string;
  fileId?: string;
  /** A later recording has taken its place in the host, which can't upload it any more. */
  isRecordedOver?: boolean;
  isTriedAgain?: boolean;
  /** The player has heard that it wasn't sent. */
  hasFailed?: boolean;
}

/** Recordings that wait for their upload, the oldest first. */
let waiting: Recording[] = [];
/** The file ids that have become messages: one that comes again answers nothing. */
const uploaded = new Set<string>();
/** The last two paths that were played, the latest last. */
let played: string[] = [];
let playLimit: Timer | undefined;
let isFailCueDue = false;

const uploads = new HostStep<Recording>({
  ask: ({ isRecordedOver, path }) =>
    isRecordedOver ? refused : order('gvoice_UploadRecordedFile', ...(keepsOneRecording() ? [] : [path])),
  done(recording, fileId) {
    if (!fileId) return notSent(recording);
    uploaded.add(fileId);
    txGvoice.mUploading = false;
    txGvoice.ctsfileid = recording.fileId = fileId;
    if (recognition.begin(recording) !== accepted) send(recording, '');
  },
  failed(recording) {
    // A second upload makes up for a lost report, and gives a slow one as much time again.
    const isLastTry = recording.isTriedAgain;
    recording.isTriedAgain = true;
    if (isLastTry || uploads.begin(recording) !== accepted) notSent(recording);
  },
  patienceMs: 30_000,
  quietMs: 10_000,
});

/** Only reports to the operator need the words: a message goes without them rather than with another one's. */
const recognition = new HostStep<Recording>({
  ask: ({ fileId = '' }) => txGvoice.GvoicSpeechToText(fileId),
  done(recording, text) {
    txGvoice.ctshanzi = text;
    send(recording, text);
  },
  failed: (recording) => send(recording, ''),
  patienceMs: 10_000,
  quietMs: 5000,
});

const downloads = new HostStep<string>({
  ask: (fileId) => order('DownloadRecordedFile', fileId),
  done(_fileId, path) {
    if (path) txGvoice.mListPrepareToPlay.push(path);
    else notToBeHeard();
  },
  failed() {
    downloads.abandon();
    notToBeHeard();
  },
  patienceMs: 8000,
  // Short, for he is waiting: at worst he hears a wrong message, and nobody else does.
  quietMs: 300,
});

export const txGvoice = {
  mRecording: false,
  mUploading: false,
  mPlaying: false,
  /** The last upload: its id with the voice service, and the words that were recognised in it. */
  ctsfileid: '',
  ctshanzi: '',
  /** The ids of messages that are still to be fetched, and the fetched files that wait for their turn. */
  mListDownload: [] as string[],
  mListPrepareToPlay: [] as string[],

  /** The next recording to be uploaded. */
  get mUploadFilePath(): string {
    return waiting[0]?.path ?? '';
  },

  get mNeedUpload(): boolean {
    return waiting.length > 0;
  },

  get mDownloading(): boolean {
    return downloads.isBusy;
  },

  /** A recording is on its way to become a message. */
  get isSending(): boolean {
    return uploads.isBusy || recognition.isBusy;
  },

  /** Only phones have the service. */
  get isOffered(): boolean {
    return isPhone();
  },

  mVoiceEnginePoll: (): number => order('mVoiceEnginePoll'),

  /** Whatever has waited long enough goes on or fails. During a recording a fail cue would be misunderstood. */
  moveSteps(): void {
    recognition.move();
    if (txGvoice.mRecording) return;
    uploads.move();
    downloads.move();
    if (isFailCueDue) messageAudioManager.playSendFailAudio();
    isFailCueDue = false;
  },

  // Speaking

  /** The game falls silent, or the microphone would hear it. */
  gvoice_StartRecord(): number {
    const wouldOverwrite = keepsOneRecording() && txGvoice.mNeedUpload;
    const answer = wouldOverwrite ? refused : order('gvoice_StartRecord');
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
    waiting.push({ to: { ...messageDataModel.sendType }, path });
  },

  gvoice_UploadRecordedFile(): number {
    const recording = waiting.shift();
    if (!recording) return accepted;
    const answer = uploads.begin(recording);
    txGvoice.mUploading = answer === accepted;
    if (!txGvoice.mUploading) notSent(recording);
    return answer;
  },

  gvoice_OnUploadReccordFileComplete(fileId: string): void {
    if (!uploaded.has(fileId)) uploads.take(fileId);
  },

  GvoicSpeechToText: (fileId: string): number => order('GvoicSpeechToText', fileId),

  OnSpeechToTextFilComplete: (text: string): void => recognition.take(text),

  // Listening

  /** The screen has turned the volumes down; they come back however this ends. */
  gvoice_Play(fileId: string): void {
    txGvoice.mListDownload.push(fileId);
  },

  DownloadRecordedFile(fileId: string): number {
    const answer = downloads.begin(fileId);
    if (answer !== accepted) notToBeHeard();
    return answer;
  },

  OnDownloadRecordFileComplete: (path: string): void => downloads.take(path),

  PlayRecordedFile(path: string): number {
    const answer = order('PlayRecordedFile', path);
    txGvoice.mPlaying = answer === accepted;
    played = [...played.slice(-1), path];
    if (txGvoice.mPlaying) playLimit = platform.clock.after(longestPlayMs, endPlaying);
    else notToBeHeard();
    return answer;
  },

  /** Not every host names the path; one that names the message before this one is late. */
  OnPlayRecordFilComplete(path: string): void {
    const isLate = played.includes(path) && path !== played.at(-1);
    if (txGvoice.mPlaying && !isLate) endPlaying();
  },

  gvoice_StopPlayFile: (): number => order('StopPlayFile1'),

  /** Drops all that waits. An upload that has begun still becomes a message, and so do the recordings behind it. */
  StopPlayFile(): void {
    if (!txGvoice.isSending) for (const recording of waiting.splice(0)) notSent(recording);
    playLimit?.cancel();
    downloads.abandon();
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
    waiting = [];
    uploads.abandon();
    recognition.abandon();
    Object.assign(txGvoice, { ctsfileid: '', ctshanzi: '', mUploading: false });
  },

  /** For a host that has just started, and owes no report. */
  reset(): void {
    txGvoice.forget();
    uploaded.clear();
    for (const step of [uploads, recognition, downloads]) step.reset();
  },
};

/** The iOS host uploads whatever it has recorded last, even what the player has taken back. */
function keepsOneRecording(): boolean {
  return platform.profile.system === 'ios';
}

function stopRecording(): string {
  txGvoice.mRecording = false;
  const path = String(callHost('gvoice_StopRecord') ?? '');
  for (const earlier of [uploads.order, ...waiting]) {
    if (earlier && (keepsOneRecording() || earlier.path === path)) earlier.isRecordedOver = true;
  }
  return path;
}

function send({ to, fileId = '', hasFailed }: Recording, text: string): void {
  const { channelType: id, recordOremoji: type, duration } = to;
  recognition.abandon();
  if (id) messageHandler.C2S_CHAT_SEND_MESSAGE_REQUEST({ id, type, content: fileId, duration, text });
  messageDataModel.clearSendType();
  // A very slow upload has got through after all.
  if (hasFailed) messageAudioManager.playSendSuccessAudio();
}

function notSent(recording: Recording): void {
  txGvoice.mUploading = false;
  isFailCueDue ||= !recording.hasFailed;
  recording.hasFailed = true;
}

function endPlaying(): void {
  playLimit?.cancel();
  txGvoice.mPlaying = false;
  giveVolumeBack();
  messageAudioManager.playSendStartAudio();
}

/** One message has failed; those behind it go on. */
function notToBeHeard(): void {
  giveVolumeBack();
  isFailCueDue = true;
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
