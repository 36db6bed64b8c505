/** How daily tasks, achievements and invitations word their rows. */
import { RewardList, type RewardTexts } from '../framework/rewards/rewardList';
import { counted, listed } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import type { Progress } from './taskRecords';

/**
 * A constant for all lists, unlike `seenStates`, which is a field that a subclass can replace.
 */
export const spokenStates = { claimed: 2128003, claimable: 2128002, inProgress: 2128001 };

export abstract class TaskList<Row extends Progress> extends RewardList<Row> {
  /** What stands beside a row's mark. */
  protected seenStates = { claimed: 2128003, claimable: 2050006, inProgress: 1200026 };

  protected abstract titleOf(row: Row): string;

  /**
   * The title and state are given apart in `show` and `receive`, while `Label1` joins title, state
   * and gains into one text, with no separator added here.
   */
  protected textsOf(row: Row, gains: { name: string; count: number }[]): RewardTexts {
    const title = this.titleOf(row);
    // Passed along for all three states, so that the text of any of them can name the current
    // count.
    const progress = { num1: row.currentCount };
    const rewards = getStringByTag(2128004) + listed(gains.map(({ name, count }) => counted(name, count)));
    return {
      show: title,
      receive: getStringByTag(this.seenStates[row.state], progress),
      Label1: title + getStringByTag(spokenStates[row.state], progress) + rewards,
    };
  }
}
