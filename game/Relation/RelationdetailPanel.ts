/** One set of arms: its skills, and the way to wear all four at once. */
import { equipDataModel } from '../equip/equipDataModel';
import { skillIconIn } from '../equip/icons/placeIcon';
import { touch } from '../framework/touch';
import { mainHandler } from '../main/mainHandler';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import type { Quality, Relation } from './relations';
import { armLines, skillLines } from './relationTexts';

/**
 * What travels between the panels of one set: info is the set itself, and showData is the relation
 * it was chosen from, needed to go back to the list.
 */
export interface ChosenSet {
  showData: Relation;
  info: Quality;
}

export class RelationdetailPanel extends touch {
  private cashData!: ChosenSet;

  argsPanelData(chosen: ChosenSet): void {
    const { row } = chosen.info;
    const [Label2, Label3, Label4, Label5] = armLines(row);
    const [own, shared] = skillLines(row, 'describe');
    this.cashData = chosen;
    // Wearing a set can take up to one request per arm, and so several answers. The last function
    // holds once no arm is left unworn, and it reads cashData, which therefore has to be set
    // before.
    this.hearOwnAnswer(
      S2CMsgDefine.S2C_ARMS_LIST_RESPONSE,
      () => {
        this.tell(2100015);
        this.go('Relation/RelationMainPanel');
      },
      () => this.unworn.length === 0,
    );
    skillIconIn(this.find('demo13/icon'), 1.2)?.initData({ id: row.iconid });
    this.show({
      demo13: { Label1: row.Suit_name, Label2, Label3, Label4, Label5 },
      demo14: { Label1: 2300019, Label3: own },
      demo15: { Label1: 2300020, Label2: shared },
      equip: 2300012,
      levelup: 2300011,
    });
  }

  actions = {
    equip: () => this.equipAllWeapon(),
    levelup: () => this.go('Relation/RelationLvPanel', this.cashData),
  };

  back(): void {
    this.go('Relation/RelationsuitPanel', this.cashData.showData);
  }

  private equipAllWeapon(): void {
    // The order matters: a set the player doesn't have is refused first, then one already worn in
    // full, so a request is sent just for arms that are missing.
    if (!this.cashData.info.isHave) this.tell(2300016);
    else if (this.unworn.length === 0) this.tell(1300035);
    else this.askServer(() => this.unworn.forEach(mainHandler.C2S_ARMS_WEAR_REQUEST));
  }

  /**
   * Worked out anew at each reading, so it follows equipDataModel as answers come in. An arm the
   * model doesn't know counts as unworn.
   */
  private get unworn(): number[] {
    return this.cashData.info.row.demand_id.filter((id) => !equipDataModel.getEquipInfoById(id)?.isEquip);
  }
}
