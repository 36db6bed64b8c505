/** How long ago a friend has left, in days of the calendar. */
import { day } from '../../config/numbers';
import * as commonUtils from '../../Manager/core/commonUtils';
import { getStringByTag } from '../../texts/stringGet';

const dayMs = day * 1000;
const week = 7;

/** `logoutTime` is a local date and time, `now` milliseconds. */
export function lastSeen(logoutTime: string, now: number): string {
  const left = Date.parse(logoutTime.replace(' ', 'T'));
  // Rounded, for the day on which the clocks go forward is an hour short.
  const days = Math.round((commonUtils.startOfDay(now) - commonUtils.startOfDay(left)) / dayMs);
  if (days === 0) return getStringByTag(1200060);
  return getStringByTag(days > 0 && days < week ? 1200061 : 1200062, { num1: days });
}
