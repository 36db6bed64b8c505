/** Gold for diamonds. */
import { touch } from '../framework/touch';
import { offerNextPack } from '../shop/packs';

/**
 * Hands a press on `goldPack` to the shop's pack offer as 'gold', and opens the record, which
 * leads back here.
 */
export class goldMainPanel extends touch {
  argsPanelData(): void {
    this.show({ goldPack: 2150014 });
  }

  actions = {
    goldPack: () => offerNextPack(this, 'gold'),
    receiveSendRecord: () => this.go('gold/goldLogPanel'),
  };

  back = 'main/GameMainPanel';
}
