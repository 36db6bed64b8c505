/** How long a sale, a pool or a wheel is still there. */
import * as commonUtils from '../Manager/core/commonUtils';
import { getStringByTag } from '../texts/stringGet';

/** `lead` is the text that stands before the duration. */
export function timeLeft(endTime: number, lead = 2140008): string {
  return getStringByTag(lead) + commonUtils.leftTimeFormat(endTime);
}
