/** How far the player is with something that is rewarded, and the order in which lists show such things. */
import type { Triples } from '../config/rows';

/** As the server keeps a daily task or an achievement. */
export interface TaskRecord {
  tid: number;
  count: number;
  /** 1 once it has been claimed. */
  reward: number;
}

/** In the order of the lists. */
const states = ['claimable', 'inProgress', 'claimed'] as const;
export type RewardState = (typeof states)[number];

/** A row of a table, with how the player stands there. */
export interface Progress extends Triples {
  id: number;
  currentCount: number;
  state: RewardState;
}

export function stateOf(isComplete: boolean, isClaimed: boolean): RewardState {
  if (isClaimed) return 'claimed';
  return isComplete ? 'claimable' : 'inProgress';
}

/** Rows of one state keep their order. */
export function inClaimOrder<Row extends { state: RewardState }>(rows: readonly Row[]): Row[] {
  return [...rows].sort((one, other) => states.indexOf(one.state) - states.indexOf(other.state));
}

export function recordIn(records: readonly TaskRecord[], tid: number): TaskRecord | undefined {
  return records.find((record) => record.tid === tid);
}

/** What the server has never listed stays unknown. */
export function amend(records: readonly TaskRecord[], news: Partial<TaskRecord> & { tid: number }): void {
  const record = recordIn(records, news.tid);
  if (record) Object.assign(record, news);
}
