/** A voice message without a chat: a press that lasts a second records, until the release or for half a minute. */
import { platform, type Timer } from '../../platform/platform';
import { txGvoice } from '../message/voice/txGvoice';

const [shortestMs, longestMs] = [1000, 30_000];

/**
 * The owner has to call update() regularly, since that is where a running recording is stopped;
 * the release only leaves a mark for it.
 */
export class PushToTalkTest {
  private startRecordTime = 0;
  private delayTimeout?: Timer;
  private isRecording = false;
  private isReleased = false;

  onButtonPress(): void {
    // The half minute counts from the press, not from the start of the recording, so about 29
    // seconds are recorded at most.
    this.startRecordTime = platform.clock.now();
    this.cancelStart();
    this.delayTimeout = platform.clock.after(shortestMs, () => {
      this.delayTimeout = undefined;
      this.isRecording = true;
      // A press that was too short leaves this mark set, and the next recording would stop at its
      // first update.
      this.isReleased = false;
      txGvoice.gvoice_StartRecord();
    });
  }

  onButtonRelease(): void {
    if (this.delayTimeout) platform.log('Delay cancelled!');
    this.cancelStart();
    this.isReleased = true;
  }

  cancelRecord(): void {
    this.cancelStart();
    this.initializeStates();
  }

  initializeStates(): void {
    this.isRecording = false;
    this.isReleased = false;
  }

  update(): void {
    if (!this.isRecording) return;
    if (!this.isReleased && platform.clock.now() - this.startRecordTime <= longestMs) return;
    if (this.isReleased) platform.log('小于30秒 StopRecord');
    // Cleared before the stop, so that later updates return at once and the recorder is stopped
    // only once.
    this.initializeStates();
    txGvoice.gvoice_StopRecord();
  }

  private cancelStart(): void {
    this.delayTimeout?.cancel();
    this.delayTimeout = undefined;
  }
}
