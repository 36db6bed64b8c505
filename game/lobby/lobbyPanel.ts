/** What the lobbies of all field battles share: the way home, the way to the loadout, and a battle kept ready. */
import { platform } from '../../platform/platform';
import { nameOf } from '../bag/amounts';
import type { ItemAmount } from '../bag/itemKinds';
import { equipDataModel } from '../equip/equipDataModel';
import { touch } from '../framework/touch';
import { globalData, type SceneName } from '../Manager/core/globalData';
import { JumpManager } from '../Manager/core/JumpManager';
import { getStringByTag } from '../texts/stringGet';
import { BattleType } from './battleType';
import { rewardsHeading, showThings } from './rewardLine';

export abstract class LobbyPanel extends touch {
  /** The number by which the loadout screen finds its way back here. */
  protected abstract readonly battleType: number;
  protected abstract readonly scene: SceneName;

  override start(): void {
    platform.scenes.preload(this.scene);
  }

  back(): void {
    globalData.GlobalGameData_enterEquipType = BattleType.none;
    JumpManager.getInstance().JumpPanelByName('main/GameMainPanel');
  }

  protected clickUpdateWeapon(): void {
    globalData.GlobalGameData_enterEquipType = this.battleType;
    this.go('equip/EquipTallyPanel');
  }

  /** Shows what can be won here in the item "reward", and answers that item's texts. */
  protected showPrizes(prizes: readonly Pick<ItemAmount, 'id' | 'type'>[]): Record<string, string> {
    const names = showThings(this.find('reward'), prizes, 0.8, 'bare').map(nameOf);
    return { Label0: rewardsHeading(), Label1: [...names, ''].join(','), names: names.join(', ') };
  }
}

/** Of the worn guns and the armour, unless another figure is given. */
export function firePowerText(power = equipDataModel.getCheckAllFireNum()): string {
  return getStringByTag(2070002) + power;
}
