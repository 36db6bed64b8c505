/** An arm's next level, and the way to wear it. */
import { mainHandler } from '../main/mainHandler';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { type Equip, statsOf } from './arms';
import { statsText } from './armTexts';
import { equipDataModel } from './equipDataModel';
import { weaponIconIn } from './icons/placeIcon';
import { LevelUpPanel, type Rising } from './levelUpPanel';

/**
 * Supplies the shared level-up panel with an arm's rows, texts, icon and request, and adds an
 * action to wear the arm. Wearing and levelling are only requested here; the panel redraws when
 * the server sends the list of arms.
 */
export class EquipUpgradePanel extends LevelUpPanel {
  argsPanelData(arm: Equip): void {
    this.hear(S2CMsgDefine.S2C_ARMS_LIST_RESPONSE, this.redraw);
    // The same message is heard a second time for the spoken note, which is given only if the arm
    // is now worn.
    this.hearOwnAnswer(S2CMsgDefine.S2C_ARMS_LIST_RESPONSE, () => {
      if (this.arm.isEquip) this.tell(2100015);
    });
    this.open(arm);
  }

  actions = {
    levelup: () => this.levelUp(),
    equip: () => {
      // An arm already worn gets a message instead of a request.
      if (this.arm.isEquip) this.tell(2100023);
      else this.askServer(() => mainHandler.C2S_ARMS_WEAR_REQUEST(this.arm.id));
    },
  };

  protected risingOf(arm: Equip): Rising {
    const { id, level } = arm;
    return {
      row: arm.armsLevelInfo,
      next: equipDataModel.getEquipInfoByIdAndLevel(id, level + 1),
      armLevel: level,
      atTop: 900061,
      // The figures come from the row passed in, but the arm itself decides whether they are told
      // as armour or as a gun.
      describe: (row) => statsText(arm, statsOf(row)),
      preview: (changes) => getStringByTag(2110032) + changes,
      draw(place) {
        const icon = weaponIconIn(place);
        icon?.initData(arm);
        icon?.setWeaponNodeShow(false);
      },
      request: () => mainHandler.C2S_ARMS_UPDATE_REQUEST({ tid: id, level }),
    };
  }
}
