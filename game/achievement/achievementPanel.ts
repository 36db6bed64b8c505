/** The step of each ladder that comes next, and its reward. */
import { itemDataModel } from '../bag/itemDataModel';
import { mapDataModel } from '../battleLoneHero/mapDataModel';
import { Ladder } from '../config/TaskAchievecfg';
import { type Achievement, taskDataModel } from '../dailyTask/taskDataModel';
import { taskHandler } from '../dailyTask/taskHandler';
import { spokenStates, TaskList } from '../dailyTask/taskList';
import { equipDataModel } from '../equip/equipDataModel';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { userDataModel } from '../net/userDataModel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

/**
 * TaskList does the showing and claiming; the members here only tell it where the rows, titles and
 * rewards of achievements come from.
 */
export class achievementPanel extends TaskList<Achievement> {
  protected override seenStates = spokenStates;

  /**
   * The records are caught up first, so that the base panel starts from steps that are already
   * judged by the player's present state.
   */
  override argsPanelData(): void {
    catchUp();
    this.hear(S2CMsgDefine.S2C_ACHIEVE_INFO_RESPONSE, this.refreshList);
    super.argsPanelData();
  }

  override onRow(achievement: Achievement): void {
    messageAudioManager.playClickAudio();
    super.onRow(achievement);
  }

  back = 'main/GameMainPanel';

  /**
   * The spread makes a copy, so the count put in for display doesn't reach the records.
   */
  protected rows = () =>
    taskDataModel.getFormattedAchievements().map((row) => ({ ...row, currentCount: countOf(row) }));

  protected titleOf = ({ des }: Achievement) => getStringByTag(des);

  /**
   * Handed over without its object: called through the panel, it gets the panel as "this".
   */
  protected override setDone = taskDataModel.setAchievementDone;

  protected claim = ({ id }: Achievement) => taskHandler.C2S_ACHIEVE_REWARD_REQUEST(id);
}

/** Level and fire power don't add up: their record stays at 0 until a step is done. */
function countOf({ indexid, currentCount }: Achievement): number {
  // With the next step at level 20 and the player at 15, the row shows 15, where the record would
  // still give 0.
  if (indexid === Ladder.level) return itemDataModel.level;
  if (indexid === Ladder.firePower) return equipDataModel.getCheckAllFireNum();
  return currentCount;
}

/** Whatever the player has reached elsewhere counts from now on. */
function catchUp(): void {
  const stage = mapDataModel.getMaxStageProgress();
  // An empty list gives undefined here, which the check before the last feed catches.
  const guide = userDataModel.guideList.at(-1);
  taskDataModel.feedLadder(Ladder.level, itemDataModel.level);
  taskDataModel.feedLadder(Ladder.chapters, stage);
  taskDataModel.feedLadder(Ladder.stages, stage);
  // Guides are fed twice because their steps can be reached in two ways: mode 2 compares the stage
  // with param2, mode 1 the guide's id with param1.
  taskDataModel.feedLadder(Ladder.guides, stage, 2);
  if (guide) taskDataModel.feedLadder(Ladder.guides, guide.id, 1);
}
