/** The player's throwables, or his medical kits; he takes one of each into battle. */
import { summaryOr } from '../equip/loadoutReturn';
import { touch } from '../framework/touch';
import { mainHandler } from '../main/mainHandler';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { arsenalsDataModel, type Product } from './arsenalsDataModel';
import { showProduct } from './showProduct';

export class ArsenalsListPanel extends touch<Product> {
  argsPanelData(kind: number): void {
    this.hear(S2CMsgDefine.S2C_ARMS_LIST_RESPONSE, () => {
      this.say(2100023);
      this.refreshRows(arsenalsDataModel.getWeaponList(kind));
    });
    this.showRows(arsenalsDataModel.getWeaponList(kind), showProduct);
  }

  onRow({ isEquip, weaponId }: Product): void {
    if (isEquip) this.tell(2100023);
    else this.askServer(() => mainHandler.C2S_ARMS_WEAR_REQUEST(weaponId));
  }

  back(): void {
    this.go(summaryOr('arsenals/ArsenalsMainPanel'));
  }
}
