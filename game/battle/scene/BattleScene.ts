/** What lies around a battle in every mode: its map, the player's hands, its rewards and the way to its result. */
import { Component } from '../../../platform/platform';
import type { ItemAmount } from '../../bag/itemKinds';
import { registEvent } from '../../Manager/core/event';
import { GlobalTTSManager } from '../../Manager/core/root';
import { SceneManager } from '../../Manager/core/SceneManager';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../texts/stringGet';
import { componentOf, partOf } from '../field/actorNodes';
import type { FieldBattleScene } from '../field/FieldBattleRole';
import { gameFBDataModel } from '../gameFBDataModel';
import { JoystickCtrl } from '../input/JoystickCtrl';
import { LeftWarPVPActionPanel } from '../input/LeftWarPVPActionPanel';
import { RightWarPVPActionPanel } from '../input/RightWarPVPActionPanel';
import { BattleRole } from '../role/BattleRole';
import { joystick, leftHand, rightHand } from './bindings';
import { joinWhenInvited } from './teamVoice';

/** Seconds after which a snapshot that hasn't come is asked for again. */
const patience = 10;
const silencesBeforeReconnect = 3;
/** How a server says that it has no snapshot yet. */
const tryAgain = [
  S2CMsgDefine.S2C_BATTLE_MATCH_RESPONSE,
  S2CMsgDefine.S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE,
];

export abstract class BattleScene extends Component implements FieldBattleScene {
  override onLoad(): void {
    const { link, voice, keepsFirstMap } = this.roleScript.mode;
    // Only survival's result takes it back, and would else greet an exit from another battle.
    gameFBDataModel.userQucikExit = false;
    this.awaitEnd();
    this.initMapData();
    if (!keepsFirstMap) registEvent(link.events.start, this, this.initMapData);
    if (voice?.channel) joinWhenInvited(this, link, voice.channel);
  }

  override start(): void {
    this.registerInputEvent();
    this.awaitSnapshot();
  }

  registerInputEvent(): void {
    this._leftWarActionPanel.setListener(leftHand(this.roleScript));
    this._rightWarActionPanel.setListener(rightHand(this.roleScript));
    this._joystickCtrl.addJoyStickTouchChangeListener(joystick(this.roleScript));
  }

  unRegisterInputEvent(): void {
    this._leftWarActionPanel.clearListener();
    this._rightWarActionPanel.clearListener();
    this._joystickCtrl.removeJoyStickTouchChangeListener();
    this.roleScript.fighter?.standStill();
  }

  /** After a restart of the game no map is known until the server tells the start again. */
  private initMapData(): void {
    const { mode, mapScript } = this.roleScript;
    if (mode.link.mapId) mapScript.load(mode.link.mapId);
  }

  /** The reward comes just before the end, in a message of its own. */
  private awaitEnd(): void {
    const { ends, atLoad, rewardReasons } = this.roleScript.mode;
    const known = atLoad?.();
    let reward: readonly ItemAmount[] | undefined;
    registEvent(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this, ({ type = 0, itemList }) => {
      if (rewardReasons.includes(type)) reward = itemList;
    });
    for (const [id, panel] of Object.entries(ends)) {
      registEvent(Number(id), this, (report) => {
        SceneManager.getInstance().goLoadScene('GameStartScene', panel, {
          ...(report as object),
          ...known,
          reward,
        });
      });
    }
  }

  /**
   * The battle runs on without the player, so he never gives it up. If the server says nothing at all, a new
   * connection leads to wherever he belongs by then.
   */
  private awaitSnapshot(): void {
    const { link } = this.roleScript.mode;
    let silences = 0;
    const asking = this.every(patience, () => {
      GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('touch_waiting'));
      silences += 1;
      if (silences % silencesBeforeReconnect === 0) GlobalTTSManager.reconnect();
      else link.rejoin();
    });
    for (const id of tryAgain) {
      registEvent(id, this, () => {
        silences = 0;
      });
    }
    registEvent(link.events.snapshot, this, () => asking.cancel());
  }

  private get roleScript(): BattleRole {
    return this.node.components.find((one) => one instanceof BattleRole) as BattleRole;
  }

  private get _leftWarActionPanel(): LeftWarPVPActionPanel {
    return componentOf(partOf(this.node, 'LeftWarActionPanel'), LeftWarPVPActionPanel);
  }

  private get _rightWarActionPanel(): RightWarPVPActionPanel {
    return componentOf(partOf(this.node, 'RightWarActionPanel'), RightWarPVPActionPanel);
  }

  private get _joystickCtrl(): JoystickCtrl {
    return componentOf(partOf(this.node, 'LeftWarActionPanel/Joystick'), JoystickCtrl);
  }
}
