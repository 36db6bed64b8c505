/**
 * Voice messages, which the phone's host records, stores and plays. This keeps the queues, and `pumpVoice` moves
 * them along. An empty report of the host means that its step has failed.
 *
 * A report doesn't say which order it answers. So one recording is sent at a time, and one is fetched. When a report
 * is missing, the player hears that after a minute; the next recording waits until the late report can't come any more.
 */
import { type HostValue, platform, type Socket, type Timer } from '../../../platform/platform';
import { gameLog } from '../../Manager/core/log';
import { messageAudioManager } from '../../Manager/core/messageAudioManager';
import { callAndroid, callIos, isPhone } from '../../Manager/core/phone';
import { network } from '../../net/network';
import { messageDataModel, type SendType } from '../messageDataModel';
import { messageHandler, type Outgoing } from '../messageHandler';

/** What the host answers to an order at once. */
export const [accepted, refused] = [0, 1];

const ms = {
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
  mUploadFilePath: string;
  /** What the service calls the uploaded file. */
  ctsfileid?: string;
  /** The player has heard that it wasn't sent. */
  hasFailed?: boolean;
}

/** The state at the game's start. A test restores it, because this module outlives the game that it has played. */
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
  /** Its report may still come. */
  upload: undefined as Recording | undefined,
  /** The file ids that have become messages: one that comes again answers nothing. */
  uploaded: new Set<string>(),
  /** It is uploaded, and the service still works out its words. */
  wordless: undefined as Recording | undefined,
  /** Until then a report of words may be that of an earlier message. */
  wordsOwedUntil: 0,
  /** Messages that only have to leave, the oldest first. */
  finished: [] as Outgoing[],
  /** The connection on which the server has named the player. Over any other they'd be lost, or leave in another's name. */
  line: null as Socket | null,
  /** The files that this phone has recorded into. Some have one for all. */
  paths: new Set<string>(),
  /** Its report may still come. */
  mDownloading: undefined as { fileId: string } | undefined,
  isFailCueDue: false,
});

/** Turns the game up again when a message doesn't come, or its end isn't reported. */
let quietLimit: Timer | undefined;

export const txGvoice = {
  ...atRest(),

  get mNeedUpload(): boolean {
    return txGvoice.waiting.length > 0;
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
    txGvoice.paths.add(path);
    txGvoice.waiting.push({ to: messageDataModel.sendType, mUploadFilePath: path });
    messageDataModel.clearSendType();
  },

  gvoice_UploadRecordedFile(): void {
    const recording = txGvoice.waiting.shift();
    if (!recording) return;
    const { clock, profile } = platform;
    const isOpen = () => txGvoice.upload === recording;
    txGvoice.upload = recording;
    txGvoice.mUploading = true;
    clock.after(ms.patience, () => isOpen() && notSent(recording));
    clock.after(ms.late, () => {
      if (isOpen()) txGvoice.upload = undefined;
    });
    const answer = order(
      'gvoice_UploadRecordedFile',
      ...(profile.system === 'ios' ? [] : [recording.mUploadFilePath]),
    );
    if (answer !== accepted) txGvoice.gvoice_OnUploadReccordFileComplete('');
  },

  gvoice_OnUploadReccordFileComplete(fileId: string): void {
    const { upload, uploaded } = txGvoice;
    if (!upload || uploaded.has(fileId)) return;
    txGvoice.upload = undefined;
    txGvoice.mUploading = false;
    if (fileId) findWords(upload, fileId);
    else notSent(upload);
  },

  GvoicSpeechToText: (fileId: string): number => order('GvoicSpeechToText', fileId),

  OnSpeechToTextFilComplete(text: string): void {
    txGvoice.wordsOwedUntil = 0;
    if (txGvoice.wordless) finish(txGvoice.wordless, text);
  },

  playerNamed(): void {
    txGvoice.line = network._sock;
    sendFinished();
  },

  // Listening

  /** The screen has turned the volumes down; they come back however this ends. */
  gvoice_Play(fileId: string): void {
    txGvoice.mListDownload.push(fileId);
    if (!txGvoice.mPlaying) quietFor(ms.quietBefore, giveVolumeBack);
  },

  /** It stays at the head of the list until it is there; if the list has changed by then, he wants another one. */
  DownloadRecordedFile(fileId: string): number {
    const download = { fileId };
    const fail = () => txGvoice.mDownloading === download && txGvoice.OnDownloadRecordFileComplete('');
    txGvoice.mDownloading = download;
    // The phone may first finish what it sends.
    platform.clock.after(txGvoice.upload ? ms.late : ms.patience, fail);
    const answer = order('DownloadRecordedFile', fileId);
    if (answer !== accepted) fail();
    return answer;
  },

  OnDownloadRecordFileComplete(path: string): void {
    const { mDownloading, mListDownload } = txGvoice;
    txGvoice.mDownloading = undefined;
    if (!mDownloading || mDownloading.fileId !== mListDownload[0]) return;
    mListDownload.shift();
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

  /** The game is heard again. What is still being fetched will come. */
  endPlaying(): void {
    if (txGvoice.mPlaying) txGvoice.gvoice_StopPlayFile();
    txGvoice.mPlaying = false;
    giveVolumeBack();
  },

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
    txGvoice.finished = [];
    if (txGvoice.upload) txGvoice.upload.to.channelType = 0;
  },
};

/** With one file for all, what waits would be lost. The iOS host uploads whatever it has recorded last. */
function wouldOverwrite(): boolean {
  const isOneFile = platform.profile.system === 'ios' || txGvoice.paths.size < 2;
  return isOneFile && txGvoice.mNeedUpload;
}

function stopRecording(): string {
  txGvoice.mRecording = false;
  return String(callHost('gvoice_StopRecord') ?? '');
}

/** Only reports to the operator need them: a message goes without them rather than with another one's. */
function findWords(recording: Recording, fileId: string): void {
  const now = platform.clock.now();
  txGvoice.uploaded.add(fileId);
  recording.ctsfileid = fileId;
  if (now < txGvoice.wordsOwedUntil) {
    finish(recording, '');
    return;
  }
  txGvoice.wordless = recording;
  txGvoice.wordsOwedUntil = now + ms.late;
  platform.clock.after(ms.patience, () => txGvoice.wordless === recording && finish(recording, ''));
  if (txGvoice.GvoicSpeechToText(fileId) !== accepted) txGvoice.OnSpeechToTextFilComplete('');
}

function finish({ to, ctsfileid = '', hasFailed }: Recording, text: string): void {
  txGvoice.wordless = undefined;
  const { channelType: id, recordOremoji: type, duration } = to;
  if (!id) return;
  txGvoice.finished.push({ id, type, content: ctsfileid, duration, text });
  sendFinished();
  // A very slow upload has got through after all.
  if (hasFailed) messageAudioManager.playSendSuccessAudio();
}

function sendFinished(): void {
  if (txGvoice.line?.state !== 'open') return;
  txGvoice.finished.splice(0).forEach(messageHandler.C2S_CHAT_SEND_MESSAGE_REQUEST);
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
