import { platform } from '../../../../platform/platform';

/** Whether a moment is less than so many milliseconds away: nothing may last for long when the device's clock is set back. */
export function isRecent(moment: number, ms: number): boolean {
  return Math.abs(platform.clock.now() - moment) < ms;
}
