import { range } from '../game/config/rows';
import type { Contender } from './accounts/contenders';
import { people } from './accounts/people';
import { firstWorldTalk, type Message } from './accounts/talks';

/** What the server keeps that belongs to nobody alone. Plain data, like an account: it is saved as it stands. */
export interface Common {
  /** When the world was made, in seconds. */
  founded: number;
  /** The world's channel of the chat. */
  worldTalk: Message[];
  boards: Boards;
  /** Who has cleared each floor of the tower first, by id, from the first floor up. */
  firstClearers: number[];
}

/** What the boards remember of periods that are over. */
interface Boards {
  /** The first second of the running week, and everybody as he stood when it began. */
  week: number;
  lastWeek: Contender[];
  /** The players' best raids of today and yesterday: by the day's first second, then by their id. */
  raids: Record<number, Record<number, number>>;
}

export function newCommon(now: number): Common {
  return {
    founded: now,
    boards: { week: 0, lastWeek: [], raids: {} },
    worldTalk: firstWorldTalk(now),
    firstClearers: earlyClimbers(),
  };
}

/** So that the first milestones can be claimed from the first day. */
function earlyClimbers(): number[] {
  return range(1, 12).flatMap((floor) => people.find(({ scores }) => scores.floor >= floor)?.id ?? []);
}
