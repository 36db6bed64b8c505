/** How far the player is with something that is rewarded, and the order in which lists show such things. */
import type { Reward, RewardState } from '../framework/rewards/rewardList';

/** As the server keeps a daily task or an achievement. */
export interface TaskRecord {
  tid: number;
  count: number;
  /** 1 once it has been claimed. */
  reward: number;
}

/** A row of a table, with how far the player is there. */
export interface Progress extends Reward {
  currentCount: number;
}

const claimOrder: RewardState[] = ['claimable', 'inProgress', 'claimed'];

export function stateOf(isComplete: boolean, isClaimed: boolean): RewardState {
  if (isClaimed) return 'claimed';
  return isComplete ? 'claimable' : 'inProgress';
}

/** Rows of one state keep their order. */
export function inClaimOrder<Row extends { state: RewardState }>(rows: readonly Row[]): Row[] {
  return [...rows].sort((one, other) => claimOrder.indexOf(one.state) - claimOrder.indexOf(other.state));
}

export function taskIn(records: readonly TaskRecord[], tid: number): TaskRecord | undefined {
  return records.find((record) => record.tid === tid);
}

/** What the server has never listed stays unknown. */
export function amend(records: readonly TaskRecord[], news: TaskRecord): void {
  const record = taskIn(records, news.tid);
  if (record) Object.assign(record, news);
}
