/** Moves voice messages along: the host's service does nothing unless it is asked in every frame. */
import { platform } from '../../../platform/platform';
import { accepted, txGvoice } from './txGvoice';

/** Starts at most one upload, one playback and one download; what the service refuses is dropped. */
export function pumpVoice(): void {
  txGvoice.mVoiceEnginePoll();
  txGvoice.tellFailure();
  const { mNeedUpload, upload, wordless, mDownloading, mRecording, mPlaying } = txGvoice;
  // What the player has said goes before what he is still to hear.
  if (mNeedUpload && !upload && !wordless && !mDownloading) txGvoice.gvoice_UploadRecordedFile();

  const path = mPlaying || mRecording ? undefined : txGvoice.mListPrepareToPlay.shift();
  if (path !== undefined) logRefusal('Play Fail: ', txGvoice.PlayRecordedFile(path));

  const [fileId] = txGvoice.mUploading || txGvoice.mDownloading ? [] : txGvoice.mListDownload;
  if (fileId !== undefined) logRefusal('Play Download ', txGvoice.DownloadRecordedFile(fileId));
}

function logRefusal(step: string, answer: number): void {
  if (answer !== accepted) platform.log(step + answer);
}
