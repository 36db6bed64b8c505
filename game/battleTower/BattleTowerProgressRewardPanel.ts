/** The milestones of the tower. Each can be claimed once, as soon as anybody has cleared its floor. */

import type { Node } from '../../platform/platform';
import { amountsOf } from '../config/rows';
import { type Texts, touch } from '../framework/touch';
import { amountsLine, showThings } from '../lobby/rewardLine';
import { getStringByTag } from '../texts/stringGet';
import { firstClearText } from './firstClearText';
import { type Milestone, towerDataModel } from './towerDataModel';
import { towerHandler } from './towerHandler';

const states = {
  claimed: { text: 2010047, mark: 'images1' },
  uncleared: { text: 2300015, mark: 'images2' },
  claimable: { text: 2128002, mark: 'images3' },
};

export class BattleTowerProgressRewardPanel extends touch<Milestone> {
  argsPanelData(): void {
    this.tellRewards();
    this.showMilestones();
  }

  onRow(milestone: Milestone): void {
    if (stateOf(milestone) !== states.claimable) return;
    this.askServer(() => towerHandler.C2S_TOWER_REWARD_GET_REQUEST(milestone.id));
  }

  back = 'battleTower/BattleTowerMainPanel';

  /** What has been claimed has been told, and now stands at the end. */
  override onPopupPageClose(): void {
    this.showMilestones();
  }

  private showMilestones(): void {
    this.showRows(towerDataModel.getFirstRewardInfo(), (milestone, slot) =>
      this.showMilestone(milestone, slot),
    );
  }

  private showMilestone(milestone: Milestone, slot: Node): Texts {
    const { id, firstPlayerInfo } = milestone;
    const state = stateOf(milestone);
    for (const { mark } of Object.values(states)) this.reveal(slot.find(mark), mark === state.mark);
    const show = firstClearText(id, firstPlayerInfo);
    const rewards = amountsLine(showThings(slot, amountsOf(milestone), 0.9, 'bare'));
    const receive = getStringByTag(state.text);
    return { show, receive, Label1: [show, rewards, receive].join(',') };
  }
}

function stateOf({ firstPlayerInfo, isGetReward }: Milestone) {
  if (!firstPlayerInfo) return states.uncleared;
  return isGetReward ? states.claimed : states.claimable;
}
