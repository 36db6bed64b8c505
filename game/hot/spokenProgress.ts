/** Speaks a figure that changes all the time, but no more often than somebody can listen to. */
import { platform, type Timer } from '../../platform/platform';
import { GlobalTTSManager } from '../Manager/core/root';

const pauseMs = 2000;

export class SpokenProgress {
  private pause: Timer | null = null;

  tell(text: string): void {
    if (this.pause) return;
    this.pause = platform.clock.after(pauseMs, () => {
      this.pause = null;
    });
    GlobalTTSManager.TTSSpeak(text);
  }

  /** Forgets the last text, so that the next one is spoken at once. */
  reset(): void {
    this.pause?.cancel();
    this.pause = null;
  }
}
