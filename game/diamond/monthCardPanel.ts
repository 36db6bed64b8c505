/** The week card or the month card: what it does, how to buy it, and its daily gift. */
import { nameAndCount, showAmounts } from '../bag/amounts';
import { ITEMTYEP, type ItemAmount, NUMBERTYPE } from '../bag/itemKinds';
import { PrivilegeCardcfg } from '../config/PrivilegeCardcfg';
import { type RechargeRow, Service } from '../config/Rechargecfg';
import { amountsIn } from '../config/rows';
import type { Texts } from '../framework/touch';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getLeftDays, monthweekCardHandler } from '../shop/monthweekCardHandler';
import { decimal, listed } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { currencySign, monthCard, productFor, rowOf, weekCard } from './products';
import { RechargeScreen, type Witness } from './rechargeScreen';

interface CardOpening {
  /** The panel to go back to, "_", and 1 for the week card or 2 for the month card. */
  string: string;
  /** Why the player has been brought here. */
  tts?: string;
}

/**
 * The gift number is the key in PrivilegeCardcfg and runs opposite to the digit in the opening
 * string: the week card opens with 1 but has gift 2, the month card opens with 2 but has gift 1.
 */
const week = {
  name: weekCard,
  gift: 2,
  texts: { title: 2001007, description: 2002001, noCard: 2002008 },
  // A function, so that each call reads the handler's present value and not the one from when the
  // module was loaded.
  expiry: () => monthweekCardHandler.weekCardTimeout,
  claim: () => monthweekCardHandler.C2S_WEEK_CARD_GIFT_REQUEST(),
};
const month: typeof week = {
  name: monthCard,
  gift: 1,
  texts: { title: 2001008, description: 2002002, noCard: 2002007 },
  expiry: () => monthweekCardHandler.monthCardTimeout,
  claim: () => monthweekCardHandler.C2S_MONTH_CARD_GIFT_REQUEST(),
};

export class monthCardPanel extends RechargeScreen {
  /**
   * A wallet's report leaves the lock standing until its timer ends or the panel closes; the other
   * witnesses still lift it.
   */
  protected readonly walletsUnlock = false;
  private card = week;
  back = '';

  argsPanelData({ string, tts }: CardOpening): void {
    // "diamond/diamondMainPanel_2" gives the way back "diamond/diamondMainPanel" and the kind "2".
    // Any kind other than "1" opens the month card.
    const [back, kind] = string.split('_');
    this.back = back;
    this.card = kind === '1' ? week : month;
    this.tellRewards();
    // Only the introduction shows the days left, so the price and the gift needn't be written
    // again.
    this.hear(S2CMsgDefine.S2C_ROLE_CARD_INFO_RESPONSE, () =>
      this.write('cardIntroduce', this.introduction()),
    );
    if (tts) this.tell(tts);
    // The price is that of this build's own service, while the label beside it comes from the
    // Apple row on every build. Either row may be missing, and its text is then empty.
    const row = rowOf(this.card.name);
    const { types2, ids2, counts2 } = PrivilegeCardcfg[this.card.gift];
    const gift = amountsIn(types2, ids2, counts2);
    showAmounts(this.find('receiveReward/gift'), gift);
    this.show({
      cardIntroduce: this.introduction(),
      purchase: {
        Label: rowOf(this.card.name, Service.apple)?.des ?? '',
        price: row ? decimal(row.price) + currencySign() : '',
      },
      receiveReward: {
        Label: getStringByTag(2050006) + getStringByTag(2128004),
        Label1: gift.map((thing) => `${giftText(thing)},`).join(''),
      },
    });
  }

  actions = {
    purchase: () => this.startPurchase(productFor(this.card.name)),
    receiveReward: () => {
      // Below 0 the player is told that he has no card and the server isn't asked. At exactly 0
      // the claim still goes out, although introduction() shows no days then.
      if (getLeftDays(this.card.expiry()) < 0) this.tell(this.card.texts.noCard);
      else this.askServer(this.card.claim);
    },
  };

  protected paid(witness: Witness, product?: RechargeRow): void {
    // This report gets the general text without an amount; the diamonds are named when the server
    // delivers a product that is known.
    if (witness === 'google') this.tell(2150015);
    else this.tellSuccess(product);
  }

  private introduction(): Texts {
    const { title, description } = this.card.texts;
    const row = rowOf(this.card.name);
    const days = getLeftDays(this.card.expiry());
    return {
      Label: title,
      Label1: getStringByTag(description, { numb1: row ? getRecharge(row) : '' }),
      Label2: days > 0 ? getStringByTag(2002003, { num1: days }) : '',
    };
  }
}

/** The diamonds that a product's row names. */
function getRecharge({ types, count }: RechargeRow): string {
  // Both columns are read by the same place: with a diamond type at places 0 and 2 and counts 300,
  // 5 and 100, the result is 300 and 100, listed separately and not added up.
  const diamonds = count.filter((_, place) => types[place] === ITEMTYEP.DIAMOUD);
  return listed(diamonds.map((sum) => getStringByTag(1700028) + sum));
}

function giftText(thing: ItemAmount): string {
  // This type covers gold as well as diamonds, so the id has to decide between the two texts.
  if (thing.type !== ITEMTYEP.DIAMOUD) return nameAndCount(thing);
  return getStringByTag(thing.id === NUMBERTYPE.GOLD ? 1700030 : 1700028) + thing.count;
}
