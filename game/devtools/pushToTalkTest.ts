/** A voice message without a chat: a press that lasts a second records, until the release or for half a minute. */
import { platform, type Timer } from '../../platform/platform';
import { txGvoice } from '../message/txGvoice';

const [shortestMs, longestMs] = [1000, 30_000];

export class PushToTalkTest {
  private startRecordTime = 0;
  private delayTimeout?: Timer;
  private isRecording = false;
  private isReleased = false;

  onButtonPress(): void {
    this.startRecordTime = platform.clock.now();
    this.delayTimeout?.cancel();
    this.delayTimeout = platform.clock.after(shortestMs, () => {
      this.isRecording = true;
      this.isReleased = false;
      txGvoice.gvoice_StartRecord();
    });
  }

  onButtonRelease(): void {
    this.delayTimeout?.cancel();
    this.isReleased = true;
  }

  cancelRecord(): void {
    this.delayTimeout?.cancel();
    this.isRecording = false;
    this.isReleased = false;
  }

  update(): void {
    if (!this.isRecording) return;
    if (!this.isReleased && platform.clock.now() - this.startRecordTime <= longestMs) return;
    this.cancelRecord();
    txGvoice.gvoice_StopRecord();
  }
}
