/** One voice message in the making: it is recorded for as long as the player holds. */
import { platform, type Timer } from '../../../platform/platform';
import { messageAudioManager } from '../../Manager/core/messageAudioManager';
import { MessageKind, worldChannelId } from '../channels';
import { countMessageSent } from '../firstMessage';
import { messageDataModel } from '../messageDataModel';
import { txGvoice } from './txGvoice';

/** Milliseconds from the press. */
const ms = {
  /** Anything shorter was a tap, and meant no message. */
  meant: 200,
  /** The start cue is over, and the microphone opens. */
  begin: 1000,
  longest: 30_000,
};

export class TalkHold {
  private hold: { channelId: number; pressedAt: number; next: Timer } | null = null;

  get isHeld(): boolean {
    return this.hold !== null;
  }

  press(channelId: number): void {
    this.cancel();
    messageAudioManager.playSendStartAudio();
    messageDataModel.setSendType(MessageKind.voice, channelId);
    const { clock } = platform;
    this.hold = { channelId, pressedAt: clock.now(), next: clock.after(ms.begin, () => this.begin()) };
  }

  /** Sends what was said. */
  release(): void {
    if (!this.hold) return;
    const { channelId, pressedAt } = this.hold;
    const length = platform.clock.now() - pressedAt;
    messageDataModel.setSendTypeDuration(length);
    const isRecorded = txGvoice.mRecording && txGvoice.gvoice_StopRecord() !== '';
    this.cancel();
    if (isRecorded) messageAudioManager.playSendSuccessAudio();
    else if (length >= ms.meant) messageAudioManager.playSendFailAudio();
    if (isRecorded && channelId === worldChannelId) countMessageSent();
  }

  /** Nothing is sent, and the player hears that. */
  fail(): void {
    if (!this.hold) return;
    this.cancel();
    messageAudioManager.playSendFailAudio();
  }

  cancel(): void {
    if (!this.hold) return;
    this.hold.next.cancel();
    this.hold = null;
    txGvoice.discardRecording();
    messageAudioManager.recoverVolume();
  }

  private begin(): void {
    txGvoice.gvoice_StartRecord();
    if (!txGvoice.mRecording) this.fail();
    else if (this.hold) this.hold.next = platform.clock.after(ms.longest - ms.begin, () => this.release());
  }
}
