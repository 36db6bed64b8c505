/** A lost battle, and the places at which the player can get stronger. */
import { termsOf } from '../config/GdStagecfg';
import { JumpManager } from '../Manager/core/JumpManager';
import { inSeconds } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import type { FightEnd } from './records';
import { StageResult } from './stageResult';

export class LoneHeroBattleDefeatPanel extends StageResult {
  /**
   * Without a stage row the recommended firepower is told as 0. The time comes in milliseconds and
   * is cut to whole seconds: 61999 becomes 61.
   */
  argsPanelData({ info, normal, killnum, time }: FightEnd): void {
    this.playResult(500009);
    this.show({
      demo13: 1500033,
      demo16: {
        Label1: getStringByTag(1500034, { num1: info ? termsOf(info, normal).firepower : 0 }),
        Label2: getStringByTag(1500035, { num1: killnum }),
        Label3: getStringByTag(1500036, { num1: inSeconds(Math.floor(time / 1000)) }),
      },
      demo14: 1500047,
      demo15: 1500048,
      demo17: 1500049,
      demo18: 1500050,
    });
  }

  /**
   * The keys are the items that show has just given texts, so a button and its text share one
   * name. demo13 and demo16 only tell something and have no action.
   */
  actions = {
    demo14: () => JumpManager.getInstance().JumpPanelByName('energy/energyMainPanel'),
    demo15: () => JumpManager.getInstance().JumpPanelByName('shop/ShopCommonPanel'),
    demo17: () => JumpManager.getInstance().JumpPanelByName('equip/EquipMainPanel'),
    demo18: () => JumpManager.getInstance().JumpPanelByName('trainingBase/TrainingBaseMainPanel'),
  };
}
