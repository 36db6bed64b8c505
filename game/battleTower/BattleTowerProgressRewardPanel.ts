/** The milestones of the tower. Each can be claimed once, as soon as anybody has cleared its floor. */
import { amountsOf } from '../config/rows';
import { type Reward, RewardList, type RewardState } from '../framework/rewards/rewardList';
import { amountsLine } from '../lobby/rewardLine';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { firstClearText } from './firstClearText';
import { type Milestone, towerDataModel } from './towerDataModel';
import { towerHandler } from './towerHandler';

/**
 * A milestone with what the list needs to know of a reward, above all its state.
 */
type Row = Milestone & Reward;

/**
 * Used both for the label of a row and for the refusal. The Record type makes the compiler ask for
 * a text when a state is added.
 */
const stateTexts: Record<RewardState, number> = { inProgress: 2300015, claimable: 2128002, claimed: 2010047 };

export class BattleTowerProgressRewardPanel extends RewardList<Row> {
  override argsPanelData(): void {
    this.hear(S2CMsgDefine.S2C_TOWER_REWARD_RESPONSE, this.refreshList);
    super.argsPanelData();
  }

  back = 'battleTower/BattleTowerMainPanel';

  /** What has been claimed has been told, and now stands at the end. */
  override onPopupPageClose(): void {
    this.showList();
  }

  /**
   * Copies each milestone and works its state out anew on every call, so the model's own objects
   * stay as they are.
   */
  protected rows(): Row[] {
    return towerDataModel
      .getFirstRewardInfo()
      .map((milestone) => ({ ...milestone, state: stateOf(milestone) }));
  }

  protected textsOf(row: Row) {
    const show = firstClearText(row.id, row.firstPlayerInfo);
    const receive = getStringByTag(stateTexts[row.state]);
    return { show, receive, Label1: [show, amountsLine(amountsOf(row)), receive].join(',') };
  }

  /**
   * Marks the model and not the row, since rows() builds new rows from the model and a mark on an
   * old one would be lost. Floor 20 is stored as 20 under the key 20.
   */
  protected override setDone(floor: number): void {
    towerDataModel.userGetTowerReward[floor] = floor;
  }

  protected claim({ id }: Row): boolean {
    towerHandler.C2S_TOWER_REWARD_GET_REQUEST(id);
    return true;
  }

  /**
   * Answers with the same text that the row shows as its state.
   */
  protected override refuse({ state }: Row): void {
    this.tell(stateTexts[state]);
  }
}

/**
 * The first clear, by whichever player, is tested before the player's own claim. So a floor that
 * nobody has cleared is in progress whatever isGetReward says, and a cleared one depends on
 * isGetReward alone.
 */
function stateOf({ firstPlayerInfo, isGetReward }: Milestone): RewardState {
  if (!firstPlayerInfo) return 'inProgress';
  return isGetReward ? 'claimed' : 'claimable';
}
