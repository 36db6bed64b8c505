/** Which lucky wheel there is just now. */
import { Longcfg, type LongRow } from '../config/Longcfg';
import { gachaHandler } from '../gacha/gachaHandler';
import { heartbeatHandler } from '../net/heartbeatHandler';

/** The server says whether one turns. */
export function runningWheel(): LongRow | undefined {
  return Longcfg[gachaHandler.longResult.curLongId];
}

/** One that has ended, and whose prizes and board can still be looked at. */
export function shownWheel(): LongRow | undefined {
  const now = heartbeatHandler._stime;
  return Object.values(Longcfg).find(({ end_time, show_time }) => end_time <= now && now <= show_time);
}
