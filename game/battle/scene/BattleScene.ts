/** What lies around a battle in every mode: its map, the player's hands, its rewards and the way to its result. */
import { Component, type ComponentType } from '../../../platform/platform';
import type { ItemAmount, ItemChange } from '../../bag/itemKinds';
import { registEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { GlobalTTSManager } from '../../Manager/core/root';
import { SceneManager } from '../../Manager/core/SceneManager';
import { agora_leaveChannel } from '../../message/agora';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../texts/stringGet';
import { componentOf, partOf } from '../field/actorNodes';
import type { FieldBattleScene } from '../field/FieldBattleRole';
import { JoystickCtrl } from '../input/JoystickCtrl';
import { LeftWarPVPActionPanel } from '../input/LeftWarPVPActionPanel';
import { RightWarPVPActionPanel } from '../input/RightWarPVPActionPanel';
import { BattleRole } from '../role/BattleRole';
import { joystick, leftHand, rightHand } from './bindings';
import { joinWhenInvited } from './teamVoice';

/** Seconds after which a battle that has sent no snapshot is given up. */
const patience = 10;

export abstract class BattleScene extends Component implements FieldBattleScene {
  /** The last change for one of the mode's reasons. */
  private playerReward: readonly ItemAmount[] | undefined;

  override onLoad(): void {
    const { link, ends, voice, atLoad, rewardsWithoutAny, keepsFirstMap } = this.role.mode;
    const known = atLoad?.();
    this.playerReward = rewardsWithoutAny;
    registEvent(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this, this.keepReward);
    for (const [id, panel] of Object.entries(ends)) {
      registEvent(Number(id), this, (report) => {
        const result = { ...(report as object), ...known, reward: this.playerReward };
        SceneManager.getInstance().goLoadScene('GameStartScene', panel, result);
      });
    }
    if (!keepsFirstMap) registEvent(link.events.start, this, this.initMapData);
    this.initMapData();
    if (voice?.channel) joinWhenInvited(this, voice.channel);
  }

  override start(): void {
    this.registerInputEvent();
    const waiting = this.after(patience, this.giveUp);
    registEvent(this.role.mode.link.events.snapshot, this, () => waiting.cancel());
  }

  registerInputEvent(): void {
    const { left, right, stick } = this.controls;
    left.setListener(leftHand(this.role));
    right.setListener(rightHand(this.role));
    stick.addJoyStickTouchChangeListener(joystick(this.role));
  }

  unRegisterInputEvent(): void {
    const { left, right, stick } = this.controls;
    left.clearListener();
    right.clearListener();
    stick.removeJoyStickTouchChangeListener();
    this.role.fighter?.standStill();
  }

  /** After a restart of the game no map is known until the server tells the start again. */
  private initMapData(): void {
    const { mode, mapScript } = this.role;
    if (mode.link.mapId) mapScript.load(mode.link.mapId);
  }

  private keepReward({ type, itemList }: ItemChange): void {
    if (type && this.role.mode.rewardReasons.includes(type)) this.playerReward = itemList;
  }

  /** The battle has probably ended while the player was away, and nothing here would ever lead out of it. */
  private giveUp(): void {
    globalData.GlobalGameData_StageType = 0;
    agora_leaveChannel();
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('battle_isOver'), false, this.whileAlive(goHome));
  }

  private get role(): BattleRole {
    return this.node.components.find((one) => one instanceof BattleRole) as BattleRole;
  }

  private get controls() {
    const at = <Control extends Component>(path: string, type: ComponentType<Control>) =>
      componentOf(partOf(this.node, path), type);
    return {
      left: at('LeftWarActionPanel', LeftWarPVPActionPanel),
      right: at('RightWarActionPanel', RightWarPVPActionPanel),
      stick: at('LeftWarActionPanel/Joystick', JoystickCtrl),
    };
  }
}

function goHome(): void {
  SceneManager.getInstance().goLoadScene('GameStartScene', 'main/GameMainPanel');
}
