/** How long something still takes, in words. */
import { platform } from '../../../../platform/platform';
import { day, hour, minute } from '../../../config/numbers';
import { heartbeatHandler } from '../../../net/heartbeatHandler';
import { getStringByTag } from '../../../texts/stringGet';

/** The server's clock, in seconds. The device's may be wrong, but stands in until the server has told its time. */
export function serverTime(): number {
  return heartbeatHandler._stime || platform.clock.now() / 1000;
}

/** The time to a moment of the server's clock, given in seconds. */
export function leftTimeFormat(endTime: number): string {
  return textOf(endTime - serverTime()) ?? getStringByTag(1400016);
}

/** A duration in seconds; -1 when nothing is left. */
export function leftTimeFormatCurTime(seconds: number): string | -1 {
  return textOf(seconds) ?? -1;
}

function textOf(seconds: number): string | null {
  if (!(seconds > 0)) return null;
  if (seconds < minute) return getStringByTag(1700013);
  if (seconds < hour) return getStringByTag(1700014, { num1: Math.floor(seconds / minute) });
  if (seconds < day) return getStringByTag(1700015, { num1: Math.floor(seconds / hour) });
  return getStringByTag(1700016, {
    num1: Math.floor(seconds / day),
    num2: Math.floor((seconds % day) / hour),
  });
}

/** As a clock shows it: "01:30:00". Hours never become days. */
export function formatTimeToHHMMSS(seconds: number): string {
  const parts = [seconds / hour, (seconds % hour) / minute, seconds % minute];
  return parts.map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
}
