/**
 * Voice messages, which the phone's host records, stores and plays. This keeps the queues, and `pumpVoice` moves
 * them along. The host reports each step that it has accepted, in their order; an empty report means that it failed.
 */
import { type HostValue, platform, type Timer } from '../../../platform/platform';
import { gameLog } from '../../Manager/core/log';
import { messageAudioManager } from '../../Manager/core/messageAudioManager';
import { callAndroid, callIos, isPhone } from '../../Manager/core/phone';
import { messageDataModel, type SendType } from '../messageDataModel';
import { messageHandler } from '../messageHandler';

export const [accepted, refused] = [0, 1];

/** How long speech stays turned down for a step of which the host reports nothing. */
const patienceMs = { download: 8000, play: 35_000 };

/** Each recording carries its own address, so that a later one can't send a private message to the world. */
interface Recording {
  to: SendType;
  path: string;
  fileId?: string;
}

/** Recordings by how far they have come, the oldest first. */
const outgoing = { waiting: [] as Recording[], uploading: [] as Recording[], recognising: [] as Recording[] };
/** Downloads that still run although nobody wants to hear them any more. */
let abandoned = 0;
let patience: Timer | undefined;

export const txGvoice = {
  mRecording: false,
  mUploading: false,
  mDownloading: false,
  mPlaying: false,
  /** The last upload: its id with the voice service, and the words that were recognised in it. */
  ctsfileid: '',
  ctshanzi: '',
  /** The ids of messages that are still to be fetched, and the fetched files that wait for their turn. */
  mListDownload: [] as string[],
  mListPrepareToPlay: [] as string[],

  /** The next recording to be uploaded. */
  get mUploadFilePath(): string {
    return outgoing.waiting[0]?.path ?? '';
  },

  get mNeedUpload(): boolean {
    return outgoing.waiting.length > 0;
  },

  /** Only phones have the service. */
  get isOffered(): boolean {
    return isPhone();
  },

  mVoiceEnginePoll: (): number => order('mVoiceEnginePoll'),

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
    outgoing.waiting.push({ to: { ...messageDataModel.sendType }, path });
  },

  gvoice_UploadRecordedFile(): number {
    const recording = outgoing.waiting.shift();
    if (!recording) return accepted;
    const answer = order('gvoice_UploadRecordedFile', ...(keepsOneRecording() ? [] : [recording.path]));
    txGvoice.mUploading = answer === accepted;
    if (txGvoice.mUploading) outgoing.uploading.push(recording);
    else messageAudioManager.playSendFailAudio();
    return answer;
  },

  gvoice_OnUploadReccordFileComplete(fileId: string): void {
    const recording = outgoing.uploading.shift();
    txGvoice.mUploading = false;
    if (!fileId) {
      messageAudioManager.playSendFailAudio();
      return;
    }
    txGvoice.ctsfileid = fileId;
    if (recording) outgoing.recognising.push({ ...recording, fileId });
    txGvoice.GvoicSpeechToText(fileId);
  },

  GvoicSpeechToText: (fileId: string): number => order('GvoicSpeechToText', fileId),

  OnSpeechToTextFilComplete(text: string): void {
    const { to = messageDataModel.sendType, fileId = txGvoice.ctsfileid } =
      outgoing.recognising.shift() ?? {};
    const { channelType: id, recordOremoji: type, duration } = to;
    txGvoice.ctshanzi = text;
    if (id) messageHandler.C2S_CHAT_SEND_MESSAGE_REQUEST({ id, type, content: fileId, duration, text });
    messageDataModel.clearSendType();
  },

  // Listening

  /** The screen has turned the volumes down; they come back however this ends. */
  gvoice_Play(fileId: string): void {
    txGvoice.mListDownload.push(fileId);
    if (!txGvoice.mPlaying) waitAtMost(patienceMs.download);
  },

  DownloadRecordedFile(fileId: string): number {
    const answer = order('DownloadRecordedFile', fileId);
    txGvoice.mDownloading = answer === accepted;
    if (!txGvoice.mDownloading) notToBeHeard();
    return answer;
  },

  OnDownloadRecordFileComplete(path: string): void {
    if (abandoned > 0 || !txGvoice.mDownloading) {
      abandoned = Math.max(0, abandoned - 1);
      return;
    }
    txGvoice.mDownloading = false;
    if (path) txGvoice.mListPrepareToPlay.push(path);
    else notToBeHeard();
  },

  PlayRecordedFile(path: string): number {
    const answer = order('PlayRecordedFile', path);
    txGvoice.mPlaying = answer === accepted;
    if (txGvoice.mPlaying) waitAtMost(patienceMs.play);
    else notToBeHeard();
    return answer;
  },

  OnPlayRecordFilComplete(_path: string): void {
    patience?.cancel();
    txGvoice.mPlaying = false;
    messageAudioManager.recoverVolume();
    messageAudioManager.playSendStartAudio();
  },

  gvoice_StopPlayFile: (): number => order('StopPlayFile1'),

  /** Drops all that waits. An upload that has begun still becomes a message. */
  StopPlayFile(): void {
    outgoing.waiting = [];
    txGvoice.mUploading = false;
    stopListening();
  },

  /** Somebody else plays from now on: nothing may be sent in his name that he hasn't said. */
  forget(): void {
    Object.assign(outgoing, { waiting: [], uploading: [], recognising: [] });
    Object.assign(txGvoice, { ctsfileid: '', ctshanzi: '', mUploading: false });
  },
};

/** The iOS host uploads whatever it has recorded last, even what the player has taken back. */
function keepsOneRecording(): boolean {
  return platform.profile.system === 'ios';
}

function stopRecording(): string {
  txGvoice.mRecording = false;
  return String(callHost('gvoice_StopRecord') ?? '');
}

function stopListening(): void {
  patience?.cancel();
  if (txGvoice.mDownloading) abandoned += 1;
  Object.assign(txGvoice, {
    mListDownload: [],
    mListPrepareToPlay: [],
    mDownloading: false,
    mPlaying: false,
  });
  txGvoice.gvoice_StopPlayFile();
  messageAudioManager.recoverVolume();
}

/** One message has failed; those behind it go on. */
function notToBeHeard(): void {
  if (!txGvoice.mPlaying) {
    patience?.cancel();
    messageAudioManager.recoverVolume();
  }
  messageAudioManager.playSendFailAudio();
}

/** A blind player whose speech stays turned down has no game any more. */
function waitAtMost(ms: number): void {
  patience?.cancel();
  patience = platform.clock.after(ms, () => {
    stopListening();
    // A host that has been silent for so long owes no report any more.
    abandoned = 0;
    messageAudioManager.playSendFailAudio();
  });
}

function order(method: string, ...given: string[]): number {
  return Number(callHost(method, ...given) ?? accepted);
}

function callHost(method: string, ...given: string[]): HostValue | undefined {
  return callAndroid(method, ...given) ?? callIos('GVoiceWrapper', method, ...given);
}
