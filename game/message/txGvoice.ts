/** Voice messages, which the phone's host records, stores and plays. */
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { callAndroid, callIos } from '../Manager/core/phone';

export const txGvoice = {
  /** The last upload: its id with the voice service, and the words that were recognised in it. */
  ctsfileid: '',
  ctshanzi: '',
  /** A recording waits for its upload. */
  mNeedUpload: false,
  mUploadFilePath: '',
  mRecording: false,
  mUploading: false,
  mDownloading: false,
  mPlaying: false,
  /** The ids of messages that are still to be fetched. */
  mListDownload: [] as string[],
  /** Downloaded files that wait for their turn. */
  mListPrepareToPlay: [] as string[],

  mVoiceEnginePoll: () => order('mVoiceEnginePoll'),
  gvoice_UploadRecordedFile: () => order('gvoice_UploadRecordedFile', txGvoice.mUploadFilePath),
  DownloadRecordedFile: (fileId: string) => order('DownloadRecordedFile', fileId),
  PlayRecordedFile: (path: string) => order('PlayRecordedFile', path),

  gvoice_OnUploadReccordFileComplete(fileId: string): void {
    txGvoice.ctsfileid = fileId;
    txGvoice.mUploading = false;
    txGvoice.mNeedUpload = false;
    order('GvoicSpeechToText', fileId);
  },

  OnSpeechToTextFilComplete(text: string): void {
    txGvoice.ctshanzi = text;
  },

  OnDownloadRecordFileComplete(path: string): void {
    txGvoice.mDownloading = false;
    txGvoice.mListPrepareToPlay.push(path);
  },

  /** The volumes were lowered for the message. */
  OnPlayRecordFilComplete(_text: string): void {
    messageAudioManager.recoverVolume();
    messageAudioManager.playSendStartAudio();
    txGvoice.mPlaying = false;
  },
};

/** Only phones have the service; 0 means that it has accepted. */
function order(method: string, ...given: string[]): number {
  return Number(callAndroid(method, ...given) ?? callIos('GVoiceWrapper', method, ...given) ?? 0);
}
