/** The player's throwables, or his medical kits; he takes one of each into battle. */
import { equipDataModel } from '../equip/equipDataModel';
import { summaryOr } from '../equip/loadoutReturn';
import { touch } from '../framework/touch';
import { mainHandler } from '../main/mainHandler';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { arsenalsDataModel, type Product } from './arsenalsDataModel';
import { showProduct } from './showProduct';

export class ArsenalsListPanel extends touch<Product> {
  /** The arm that he has asked to wear. */
  private chosen = 0;

  argsPanelData(kind: number): void {
    // The same message is heard twice: here to bring the rows up to date, and below to confirm the
    // player's own request.
    this.hear(S2CMsgDefine.S2C_ARMS_LIST_RESPONSE, () =>
      this.refreshRows(arsenalsDataModel.getWeaponList(kind)),
    );
    // The confirmation depends on the chosen arm being worn in the player's data, so a list that
    // leaves it unworn doesn't count as success.
    this.hearOwnAnswer(
      S2CMsgDefine.S2C_ARMS_LIST_RESPONSE,
      () => this.tell(2100023),
      () => equipDataModel.getEquipInfoById(this.chosen)?.isEquip === 1,
    );
    this.showRows(arsenalsDataModel.getWeaponList(kind), showProduct);
  }

  onRow({ isEquip, weaponId }: Product): void {
    // An arm that is already worn gets the same words as a successful change, without a request.
    if (isEquip) this.tell(2100023);
    else this.askServer(() => this.wear(weaponId));
  }

  back(): void {
    this.go(summaryOr('arsenals/ArsenalsMainPanel'));
  }

  private wear(id: number): void {
    // Set before the request goes out, because the check of the answer looks up this id.
    this.chosen = id;
    mainHandler.C2S_ARMS_WEAR_REQUEST(id);
  }
}
