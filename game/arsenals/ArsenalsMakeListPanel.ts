/** All that the arsenal can make. */
import { touch } from '../framework/touch';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { arsenalsDataModel, type Product } from './arsenalsDataModel';
import { showProduct } from './showProduct';

export class ArsenalsMakeListPanel extends touch<Product> {
  argsPanelData(): void {
    // Each row says whether its product can be made, which an order may change, so the page is
    // shown again.
    this.hear(S2CMsgDefine.S2C_PRODUCING_PROGRESS_INFO_RESPONSE, this.showItemlistPage);
    this.showRows(arsenalsDataModel.getAllWeaponList(), showProduct);
  }

  onRow(product: Product): void {
    // The whole product is handed on; the detail panel takes the recipe's id and the arm's data
    // from it.
    this.go('arsenals/ArsenalsDetailPanel', product);
  }

  back = 'arsenals/ArsenalsMainPanel';
}
