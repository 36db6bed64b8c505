/** What store points buy, some of it with diamonds on top. */
import { nameAfterCount, nameOf } from '../bag/amounts';
import { itemDataModel } from '../bag/itemDataModel';
import { globalData } from '../Manager/core/globalData';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import type { Offer } from './offers';
import { inPoints, pointsAfter, pointsRate } from './points';
import { pointsOwner, shopHandler } from './shopHandler';
import { PagedShop, saleText } from './shopPanel';

/**
 * Lists what points buy and keeps the player's balance in the header and in the spoken sentences.
 * The balance is one number in the item data model: an order lowers it before the request leaves,
 * and the header is written again with each number change response. The question before a purchase
 * reads the same number, so a second purchase is measured against what the first has left.
 */
export class ShopPointPanel extends PagedShop {
  protected readonly shopType = 'point';
  protected readonly answer = S2CMsgDefine.S2C_SCORE_BOS_INFO_RESPONSE;

  override argsPanelData(): void {
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this.showBalance);
    this.showBalance();
    super.argsPanelData();
  }

  /**
   * The default of 0 matters: subtracting an undefined score would turn the shared balance into
   * NaN.
   */
  protected order({ requistId, score = 0 }: Offer): void {
    // At once, as the player expects; the server's answer brings the true balance.
    itemDataModel.userPoints -= score;
    shopHandler.C2S_SCORE_BOS_BUY_REQUEST({ tid: requistId, count: 1, ...pointsOwner() });
  }

  /**
   * A points offer has at most one currency besides its points. With it, the sentence names both
   * prices; with an empty list, the points are the whole price.
   */
  protected override wordsOf({ item, currency: [second], score = 0 }: Offer): string {
    const sale = second
      ? getStringByTag(1700034, {
          ...{ num1: nameOf(item), num2: item.count },
          ...{ num3: nameAfterCount(second), num4: second.count, num5: pointsAfter(score), num6: score },
        })
      : saleText(item, inPoints(score));
    return `${sale}${balance()}, `;
  }

  /** Sighted players read the rate and the balance in the header. */
  protected override summary(): string[] {
    return globalData.GlobalData_TouchExplor ? [pointsRate() + balance()] : [];
  }

  private showBalance(): void {
    this.write('header', { balance: String(itemDataModel.userPoints), percent: pointsRate() });
  }
}

function balance(): string {
  const count = itemDataModel.userPoints;
  return getStringByTag(2020010, {
    num1: getStringByTag('joining_held', { count, name: pointsAfter(count) }),
  });
}
