/*
 * Ties the gestures of the two touch areas to the player in his lane, and leads out of the battle
 * when the server ends it. The left area moves him and asks about the enemies, the right one
 * handles guns and supplies; the parts that are called decide whether anything comes of it.
 * Rewards arrive in messages of their own and are kept until the end message, when the victory
 * panel takes them along.
 */
import { Component } from '../../../platform/platform';
import type { ItemChange } from '../../bag/itemKinds';
import { registEvent } from '../../Manager/core/event';
import { gameLog } from '../../Manager/core/log';
import { SceneManager } from '../../Manager/core/SceneManager';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { chooseStage, gameGDDataModel } from '../gameGDDataModel';
import type { Victory } from '../LoneHeroBattleVictoryPanel';
import type { FightEnd } from '../records';
import type { Cue } from './GameBattleShowController';
import { partOfScene } from './parts';

/** The reasons for which the server changes the player's holdings after a victory. */
const [firstClear, everyClear] = [8, 9];

/** The battle in lanes: what each gesture does, and where its end leads. */
export class GameBattleScene extends Component {
  private readonly playerReward: Pick<Victory, 'first' | 'reward'> = {};

  override onLoad(): void {
    registEvent(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this, this.S2C_NUMBER_CHANGE_RESPONSE);
    registEvent(S2CMsgDefine.S2C_GD_FIGHT_END_RESPONSE, this, this.S2C_GD_FIGHT_END_RESPONSE);
  }

  override start(): void {
    const player = partOfScene('GameBattleController');
    const enemies = partOfScene('GameEnemyScript');
    const display = partOfScene('GameBattleShowController');
    /** The sign shows that the gesture was understood, even when the player is too busy to follow it. */
    const shown = (cue: Cue, act: () => void) => () => {
      act();
      display.flash(cue);
    };
    partOfScene('LeftWarActionPanel').setListener({
      onSlideLeft: shown('moveLast', () => player.playerStartMove(-1)),
      onSlideRight: shown('moveNext', () => player.playerStartMove(1)),
      onSlideUp: shown('checkStatus', () => enemies.playBattleMessage(player.playerPos)),
    });
    partOfScene('RightWarActionPanel').setListener({
      onSingleClick: () => player.openfire(),
      // Belongs together with the next entry: holdfire renews itself by a timer until stopfire
      // cancels it.
      onPressHoldStart: () => player.holdfire(),
      onPressHoldEnd: () => player.stopfire(),
      onSlideLeft: shown('armLast', () => player.changeArms(-1)),
      onSlideRight: shown('armNext', () => player.changeArms(1)),
      onSlideUp: shown('reload', () => player.reload()),
      // Not wrapped in shown, as useHealing and useBoom flash their own signs.
      onGestureUpDown: () => player.useHealing(),
      onGestureDownUp: () => player.useBoom(),
    });
  }

  private S2C_NUMBER_CHANGE_RESPONSE({ type, itemList }: ItemChange): void {
    // Has to arrive before the end message to reach the victory panel. A second list for the same
    // reason replaces the first.
    if (type === firstClear) this.playerReward.first = itemList;
    if (type === everyClear) this.playerReward.reward = itemList;
  }

  private S2C_GD_FIGHT_END_RESPONSE(end: FightEnd): void {
    // With no stage chosen, setUp in GameBattleController refuses to begin again.
    chooseStage(null, null);
    gameLog('The battle in lanes is over');
    const scenes = SceneManager.getInstance();
    if (end.result === 1) {
      // HPString holds a number from 0 to 1: 150 left of 200 gives 0.75.
      const victory = { ...end, ...this.playerReward, HPString: gameGDDataModel.shareOfHealth(end.playerhp) };
      scenes.goLoadScene('GameStartScene', 'battleLoneHero/LoneHeroBattleVictoryPanel', victory);
    } else scenes.goLoadScene('GameStartScene', 'battleLoneHero/LoneHeroBattleDefeatPanel', end);
  }
}
