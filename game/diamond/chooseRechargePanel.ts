/** With which of the two wallets the player pays. */
import type { RechargeRow } from '../config/Rechargecfg';
import { globalData } from '../Manager/core/globalData';
import { Question } from '../shop/question';
import type { Wallets } from './products';

/**
 * What the caller hands over: a product for each wallet, either of which may be lacking, and what
 * to do with the chosen one.
 */
interface Choice extends Wallets {
  order(product: RechargeRow): void;
}

export class chooseRechargePanel extends Question {
  private choice!: Choice;

  argsPanelData(choice: Choice): void {
    this.choice = choice;
    // These keys have to match the names in actions below.
    this.show({ weixin: 2140013, zhifubao: 2140014, fanhui: 1100002 });
  }

  actions = {
    weixin: () => this.order(this.choice.wxobj),
    zhifubao: () => this.order(this.choice.alobj),
    fanhui: () => this.back(),
  };

  private order(product: RechargeRow | undefined): void {
    this.stepAside();
    // A wallet without a product gets a different message, and nothing is ordered.
    this.tell(product ? 2150016 : 2140006);
    if (!product) return;
    // Set before the order is placed, so that the order already finds the chosen wallet's type
    // there.
    globalData.GlobalData_WXAliType = product.platform_type;
    this.choice.order(product);
  }
}
