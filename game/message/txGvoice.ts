/** Voice messages, which the phone's host records, stores and plays. */
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { callAndroid, callIos } from '../Manager/core/phone';

export const txGvoice = {
  /** The last upload: its id with the voice service, and the words that were recognised in it. */
  ctsfileid: '',
  ctshanzi: '',
  mUploading: false,
  mDownloading: false,
  mPlaying: false,
  /** Downloaded files that wait for their turn. */
  mListPrepareToPlay: [] as string[],

  gvoice_OnUploadReccordFileComplete(fileId: string): void {
    txGvoice.ctsfileid = fileId;
    txGvoice.mUploading = false;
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

/** Only phones have the service. */
function order(method: string, ...given: string[]): void {
  callAndroid(method, ...given);
  callIos('GVoiceWrapper', method, ...given);
}
