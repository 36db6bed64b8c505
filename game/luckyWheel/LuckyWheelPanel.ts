/** The lucky wheel: eight prizes a round, each won once, and a blank. */
import * as amounts from '../bag/amounts';
import { itemDataModel } from '../bag/itemDataModel';
import { hasCost, type ItemAmount, type ItemChange } from '../bag/itemKinds';
import { LongRoundcfg, type LongRoundRow } from '../config/LongRoundcfg';
import { amountsIn, amountsOf } from '../config/rows';
import { type Texts, touch } from '../framework/touch';
import { gachaHandler } from '../gacha/gachaHandler';
import { sendEvent } from '../Manager/core/event';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { listed } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { runningWheel, shownWheel } from './wheels';

/**
 * Draws the wheel's current round and takes the player's spin. One method builds all texts from
 * the round's config row and the server's last result; opening fills the panel through show, later
 * news through refresh. A spin is checked against its price first, and its outcome comes back as a
 * change of the player's goods, which redraws the wheel and is then announced.
 */
export class LuckyWheelPanel extends touch {
  protected override isCostly = true;

  argsPanelData(): void {
    this.hear(S2CMsgDefine.S2C_LONG_INFO_RESPONSE, () => this.initPanel(this.refresh));
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this.tellPrize);
    // This path skips the price checks in wantSpin: the request goes out as soon as the event is
    // heard.
    this.hear('Gacha_Lottery', this.spin);
    this.initPanel(this.show);
  }

  actions = {
    demo15: () => this.wantSpin(),
    demo16: () => this.go('luckyWheel/LuckyWheelRankPanel', runningWheel() ? 0 : 1),
  };

  back = 'shop/MallActivityPanel';

  private initPanel(fill: (texts: Record<string, Texts>) => void): void {
    const round = roundToShow();
    // Without a row there is no price or prize to read, so the panel leaves before it fills
    // anything.
    if (!round) {
      this.go(this.back);
      return;
    }
    const cost = costOf(round);
    amounts.showAmounts(this.find('demo15/price'), cost);
    // The method was passed in bare, so it has to be given its this again.
    fill.call(this, {
      demo13: 2140018,
      demo14: {
        Label: getStringByTag(2140021) + amounts.getCurrencyNameAndNum(this.showPrizes(round)),
        Label1: getStringByTag(2140017, { num1: gachaHandler.longResult.maxRound }),
      },
      demo15: {
        Label: getStringByTag(2140019, { num1: amounts.getCurrencyNameAndNum(cost), num2: '' }),
        Label1: amounts.youHave(cost),
      },
      demo16: 2070005,
    });
  }

  /** Those that are won lie under a mask; answers the others. */
  private showPrizes(round: LongRoundRow): ItemAmount[] {
    // The last amount is the blank, which has no icon or mask to fill. Places count from 0 but the
    // server's set from 1: the prize at place 0 sits in slot1 and can still be won while the set
    // holds 1.
    const prizes = amountsOf(round).slice(0, -1);
    const isRewardUnclaimed = (place: number) => gachaHandler.longResult.indexSet.has(place + 1);
    for (const [place, prize] of prizes.entries()) {
      amounts.showAmounts(this.find(`demo14/slot${place + 1}/icon`), [prize]);
      this.reveal(`demo14/slot${place + 1}/mask`, !isRewardUnclaimed(place));
    }
    return prizes.filter((_, place) => isRewardUnclaimed(place));
  }

  private wantSpin(): void {
    const round = runningWheel() && roundToShow();
    if (!round) {
      this.tell(2140006);
      return;
    }
    const missing = costOf(round).filter((cost) => !amounts.canPay(cost));
    if (missing.length === 0) this.spin();
    else if (amounts.canPay(amounts.diamonds(round.cost_diamond))) {
      // Only the first missing cost is handed on, while needExtra is the round's whole diamond
      // price.
      this.popUp('gacha/GachaConfirmPanel', { needExtra: round.cost_diamond, missing: missing[0], times: 1 });
    } else this.tell(amounts.shortOf(listed(missing.map(amounts.nameOf))));
  }

  private spin(): void {
    this.askServer(() => gachaHandler.C2S_LONG_REQUEST());
  }

  /** The wheel has a sound of its own for a prize. A blank brings no dialog, and must not pass in silence. */
  private tellPrize(change: ItemChange): void {
    // The wheel may have been told before the ticket was paid.
    this.initPanel(this.refresh);
    sendEvent('popupRewardItemPanel', { ...change, banRewardAudio: true });
    if (hasCost(change) && itemDataModel.checkRewardtItem(change).length === 0)
      this.tell(getStringByTag('LuckyWheelPanel_blank'));
  }
}

/** A wheel that has ended shows its first round. */
function roundToShow(): LongRoundRow | undefined {
  const running = runningWheel();
  // Rows are keyed by 100 times the wheel's id plus the round: wheel 3 in round 2 reads row 302,
  // and once it has ended, row 301.
  if (running) return LongRoundcfg[100 * running.id + gachaHandler.longResult.curCfgRound];
  const shown = shownWheel();
  return shown && LongRoundcfg[100 * shown.id + 1];
}

function costOf({ cost_types, cost_ids, cost_counts }: LongRoundRow): ItemAmount[] {
  return amountsIn(cost_types, cost_ids, cost_counts);
}
