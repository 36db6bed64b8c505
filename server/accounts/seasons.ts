/** The hegemony's calendar, four weeks a season, and what is kept of a player's seasons. */
import { day } from '../../game/config/numbers';
import { listed } from '../../game/config/rows';
import { SeasonInfo } from '../../game/proto/MessageSeason_pb';
import type { WorldClock } from '../clock';

export interface Seasons {
  /** Counts up until its season has ended. */
  current: SeasonInfo;
  /** Those in which he has fought, the oldest first. */
  past: SeasonInfo[];
}

/** The Monday on which the first season began. */
const first = new Date(2025, 8, 8);
const weeks = 4;

/** Seasons and weeks count from 1, times are seconds. */
export function seasonNow(clock: WorldClock) {
  // An hour may have been put in or left out since.
  const days = Math.round((clock.midnight() - first.getTime() / 1000) / day);
  const weeksPassed = Math.floor(days / 7);
  const seasonsPassed = Math.floor(weeksPassed / weeks);
  return {
    Seasonid: seasonsPassed + 1,
    Weekid: weeksPassed - seasonsPassed * weeks + 1,
    Begintime: monday(seasonsPassed * weeks),
    Endtime: monday((seasonsPassed + 1) * weeks),
    Weekendtime: monday(weeksPassed + 1),
  };
}

export function unplayedSeason(clock: WorldClock): SeasonInfo {
  return SeasonInfo.fromPartial({ Seasonid: seasonNow(clock).Seasonid });
}

const [columns, ...lastThree] = listed(`
Dumhigh Dumrank Win All Kill Dead Killone Gainhigh Costhigh Killcontinue
2       87      9   31  64   58   6       30       20       3
4       52      17  40  112  71   8       40       25       5
3       61      12  33  90   66   7       35       25       4
`);

export function newSeasons(clock: WorldClock, hasPlayed: boolean): Seasons {
  const current = unplayedSeason(clock);
  const past = lastThree.map((values, place) =>
    SeasonInfo.fromPartial({
      ...Object.fromEntries(columns.map((column, at) => [column, Number(values[at])])),
      Seasonid: current.Seasonid - lastThree.length + place,
    }),
  );
  return { current, past: hasPlayed ? past : [] };
}

/** In local time. */
function monday(week: number): number {
  return new Date(first.getFullYear(), first.getMonth(), first.getDate() + 7 * week).getTime() / 1000;
}
