/** Which lucky wheel there is just now. */
import { Longcfg, type LongRow } from '../config/Longcfg';
import { gachaHandler } from '../gacha/gachaHandler';
import * as commonUtils from '../Manager/core/commonUtils';
import { heartbeatHandler } from '../net/heartbeatHandler';

/** The server says which wheel turns, if any. */
export function runningWheel(): LongRow | undefined {
  return commonUtils.ifHeld(Longcfg[gachaHandler.longResult.curLongId]);
}

/** The wheel that has ended, and whose prizes and board can still be looked at. */
export function shownWheel(): LongRow | undefined {
  const now = heartbeatHandler._stime;
  const wheel = Object.values(Longcfg).find(({ end_time, show_time }) => end_time <= now && now <= show_time);
  return commonUtils.ifHeld(wheel);
}
