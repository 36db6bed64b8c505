/** Moves voice messages along: the host's service does nothing unless it is asked in every frame. */
import { platform } from '../../platform/platform';
import { txGvoice } from './txGvoice';

const accepted = 0;

/** Starts at most one upload, one playback and one download; what the service refuses is dropped. */
export function pumpVoice(): void {
  txGvoice.mVoiceEnginePoll();
  // What the player has said goes before what he is still to hear.
  upload();
  play();
  download();
}

function upload(): void {
  if (!txGvoice.mNeedUpload || !txGvoice.mUploadFilePath || isLineBusy()) return;
  if (txGvoice.gvoice_UploadRecordedFile() === accepted) txGvoice.mUploading = true;
  else {
    txGvoice.mNeedUpload = false;
    txGvoice.mUploadFilePath = '';
  }
}

function play(): void {
  const path = txGvoice.mPlaying || txGvoice.mRecording ? undefined : txGvoice.mListPrepareToPlay.shift();
  if (path === undefined) return;
  const answer = txGvoice.PlayRecordedFile(path);
  if (answer === accepted) txGvoice.mPlaying = true;
  else platform.log(`Play Fail: ${answer}`);
}

function download(): void {
  const fileId = isLineBusy() ? undefined : txGvoice.mListDownload.shift();
  if (fileId === undefined) return;
  const answer = txGvoice.DownloadRecordedFile(fileId);
  if (answer === accepted) txGvoice.mDownloading = true;
  else platform.log(`Play Download ${answer}`);
}

/** The service carries one file at a time, whichever way. */
function isLineBusy(): boolean {
  return txGvoice.mUploading || txGvoice.mDownloading;
}
