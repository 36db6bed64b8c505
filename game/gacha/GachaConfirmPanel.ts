/** Asks before diamonds are paid for missing tickets, at the draw and at the lucky wheel. */
import { diamonds, showAmounts, youHave } from '../bag/amounts';
import type { ItemAmount } from '../bag/itemKinds';
import { sendEvent } from '../Manager/core/event';
import { Question } from '../shop/question';
import { getStringByTag } from '../texts/stringGet';
import type { Times } from './pools';

declare module '../Manager/core/event' {
  interface EventData {
    /** The player will pay; for whichever of the two screens lies beneath. */
    Gacha_Lottery: { times: Times };
  }
}

interface Shortfall {
  /** The diamonds, and the tickets that they stand in for. */
  needExtra: number;
  missing: ItemAmount;
  times: Times;
}

export class GachaConfirmPanel extends Question {
  private times: Times = 1;

  argsPanelData({ needExtra, missing, times }: Shortfall): void {
    this.times = times;
    const price = diamonds(needExtra);
    showAmounts(this.find('price/icons'), [price, missing]);
    this.show({
      price: {
        Label: getStringByTag(2140007, { num1: needExtra, num2: missing.count }),
        Label1: youHave([price]),
      },
      confirm: 1300039,
      cancel: 1300040,
    });
  }

  actions = {
    confirm: () => {
      this.stepAside();
      sendEvent('Gacha_Lottery', { times: this.times });
    },
    cancel: () => this.back(),
  };
}
