/** The next level of a part. */
import { mainHandler } from '../main/mainHandler';
import { getStringByTag } from '../texts/stringGet';
import type { Equip } from './arms';
import { getEquipAttributesStrByInfo } from './armTexts';
import { equipDataModel } from './equipDataModel';
import { componentIconIn } from './icons/placeIcon';
import { LevelUpPanel, type Rising } from './levelUpPanel';

/**
 * Supplies the shared level-up panel with what is particular to a part: its rows, texts, icon and
 * request. The part is remembered by its place and looked up anew in the arm each time risingOf is
 * called.
 */
export class EquipUpgradeComponentPanel extends LevelUpPanel {
  private componentIndex = 0;

  /** The arm, and the part's place among its parts. */
  argsPanelData({ showData, selectIdx }: { showData: Equip; selectIdx: number }): void {
    // Set before open, since risingOf depends on it.
    this.componentIndex = selectIdx;
    this.open(showData);
  }

  actions = { levelup: () => this.levelUp() };

  protected risingOf(arm: Equip): Rising {
    // A place without a part gets id 0 and no row, so armLevel falls back to 1.
    const part = arm.componentList[this.componentIndex] ?? { id: 0, level: 0, componentlevelInfo: null };
    const { id, level, componentlevelInfo: row } = part;
    return {
      row,
      next: equipDataModel.getComponentInfoByIdAndLevel(id, level + 1),
      armLevel: row?.arms_level ?? 1,
      atTop: 900062,
      describe: getEquipAttributesStrByInfo,
      preview: (num1) => getStringByTag(2100012, { num1 }),
      draw: (place) => componentIconIn(place)?.initData(part),
      // Sends the present level, not the wanted one: a part at level 3 previews level 4 but sends
      // 3.
      request: () => mainHandler.C2S_ARMS_COMPONENT_UPDATE_REQUEST({ tid1: arm.id, tid2: id, level }),
    };
  }
}
