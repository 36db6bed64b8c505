/** Moves voice messages along: the host's service does nothing unless it is asked in every frame. */
import { platform } from '../../../platform/platform';
import { accepted } from './hostStep';
import { txGvoice } from './txGvoice';

/** Starts at most one upload, one playback and one download; what the service refuses is dropped. */
export function pumpVoice(): void {
  txGvoice.mVoiceEnginePoll();
  txGvoice.moveSteps();
  // What the player has said goes before what he is still to hear. A new recording may be taking the file's place.
  const mayUpload = !isLineBusy() && !txGvoice.isSending && !txGvoice.mRecording;
  if (txGvoice.mNeedUpload && mayUpload) txGvoice.gvoice_UploadRecordedFile();

  const path = txGvoice.mPlaying || txGvoice.mRecording ? undefined : txGvoice.mListPrepareToPlay.shift();
  if (path !== undefined) logRefusal('Play Fail: ', txGvoice.PlayRecordedFile(path));

  const fileId = isLineBusy() ? undefined : txGvoice.mListDownload.shift();
  if (fileId !== undefined) logRefusal('Play Download ', txGvoice.DownloadRecordedFile(fileId));
}

/** The service carries one file at a time, whichever way. */
function isLineBusy(): boolean {
  return txGvoice.mUploading || txGvoice.mDownloading;
}

function logRefusal(step: string, answer: number): void {
  if (answer !== accepted) platform.log(step + answer);
}
