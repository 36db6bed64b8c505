/** How long until a battle opens or closes, in words. */
import * as commonUtils from '../Manager/core/commonUtils';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { getStringByTag } from '../texts/stringGet';
import type { OpenStatus } from './openStatus';

/** The entries left, told by this text, and below them how long the battle stays open or closed. */
export function entriesAndHours(text: number, entries: number, status: OpenStatus): string {
  const { isOpen, countDownTime = 0 } = status;
  const left = commonUtils.leftTimeFormatCurTime(countDownTime - heartbeatHandler._stime);
  const hours = left === -1 ? '' : getStringByTag(isOpen ? 2600051 : 2600050, { num1: left });
  return `${getStringByTag(text, { num1: entries })} \n${hours}`;
}
