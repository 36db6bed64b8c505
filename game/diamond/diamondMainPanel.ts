/** Diamonds for money, and the way to the two cards. */
import { platform } from '../../platform/platform';
import { nameOf, shortOf } from '../bag/amounts';
import { type ItemAmount, NUMBERTYPE } from '../bag/itemKinds';
import { BuildChannel } from '../config/buildChannels';
import { type RechargeRow, Service } from '../config/Rechargecfg';
import { range } from '../config/rows';
import { Visit } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import type { Texts } from '../framework/touch';
import { isPhone } from '../Manager/core/phone';
import { mainHandler } from '../main/mainHandler';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { pointsRate } from '../shop/points';
import { pointsOwner } from '../shop/shopHandler';
import { afterNumber, decimal, spaced } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { currencySign, diamondsOf, productFor, rowOf } from './products';
import { rechargeHandler } from './rechargeHandler';
import { RechargeScreen, type Witness } from './rechargeScreen';

/** Each item with the name of its product. */
const packs = range(0, 5).map((place) => ({ item: `demo${13 + place}`, name: 2001101 + place }));

/**
 * The names demo13 to demo18 tie this panel to its layout in prefabs.ts: the same key finds the
 * button, its action and its texts, so renaming one means renaming it in all three places. The
 * product names 2001101 to 2001106 behind them also need their entries in diamondsOf, or the
 * amounts can't be shown.
 */
export class diamondMainPanel extends RechargeScreen {
  /**
   * A wallet's report lifts the lock at once, even when the payment failed, instead of leaving it
   * to the two-second timer.
   */
  protected readonly walletsUnlock = true;

  override onLoad(): void {
    super.onLoad();
    taskDataModel.noteVisit(Visit.recharge);
  }

  /** A shop passes on what the player was short of. */
  argsPanelData(lacking?: ItemAmount): void {
    // These answers change what texts() reads. A pack without a purchase count is shown as
    // doubled, so the offers must be drawn again when the counts arrive.
    this.hear(S2CMsgDefine.S2C_RECHARGE_LIST_RESPONSE, this.showChanges);
    this.hear(S2CMsgDefine.S2C_RECHARGE_INFO_RESPONSE, this.showChanges);
    this.hear(S2CMsgDefine.S2C_SCORE_BOS_RESPONSE, this.showChanges);
    // Sent after the listeners are set, so that the panel is ready for the answer.
    sendGetGiftRatioRequest();
    // Only a lack of diamonds is told here; any other item, or an opening without an argument,
    // passes in silence.
    if (lacking?.id === NUMBERTYPE.DIAMOND) this.tell(shortOf(nameOf(lacking)));
    this.show(texts());
  }

  actions = {
    weekhCard: () => this.showCard(1),
    montyhCard: () => this.showCard(2),
    ...Object.fromEntries(packs.map(({ item, name }) => [item, () => this.buy(name)])),
  };

  back = 'main/GameMainPanel';

  /**
   * On a phone one payment may be told twice, first by the wallet or store and again when the
   * server delivers. Elsewhere the server's word alone says nothing here.
   */
  protected paid(witness: Witness, product?: RechargeRow): void {
    if (isPhone() || witness !== 'server') this.tellSuccess(product);
  }

  private buy(name: number): void {
    // Where this build has no payment service the product is undefined, and the press does
    // nothing.
    const product = productFor(name);
    if (product) this.startPurchase(product);
  }

  private showCard(kind: 1 | 2): void {
    // The card panel splits this string at the underscore, so the path itself must not contain
    // one.
    this.go('energy/monthCardPanel', { string: `diamond/diamondMainPanel_${kind}` });
  }

  private showChanges(): void {
    this.refresh(texts());
  }
}

function sendGetGiftRatioRequest(): void {
  mainHandler.C2S_GET_SCORE_BOS_REQUEST(pointsOwner());
}

function texts(): Record<string, Texts> {
  const packTexts = Object.fromEntries(packs.map(({ item, name }) => [item, textsOf(name)]));
  return { weekhCard: 2000007, montyhCard: 2000008, ...packTexts, percent: pointsRate() };
}

/** The first purchase of each pack is doubled. */
function textsOf(name: number): Texts {
  const count = diamondsOf[name];
  // A missing count and a count of 0 both mean never bought. Name 2001102 then shows "300 X 2",
  // and plain "300" once it has a count.
  const isFirst = !rechargeHandler.rechargeInfoList[name];
  return {
    show6: isFirst ? 2002014 : '',
    show2: isFirst ? `${count} X 2` : String(count),
    Label1:
      spaced(count, afterNumber(count, NUMBERTYPE.DIAMOND)) +
      (isFirst ? getStringByTag(2002016, { num1: count }) : ''),
    Label5: priceOf(name),
  };
}

/** Builds that sell nothing show the prices of the payment page. */
function priceOf(name: number): string {
  // An empty price is falsy and leads to the payment page's row; if that is missing too, only the
  // currency sign remains.
  const price = getPriceByNameAndPlatformType(name) || getPriceByNameAndPlatformType(name, Service.page);
  const isGoogle = platform.profile.hotUpdataSele === BuildChannel.google;
  return price + (isGoogle ? '$' : currencySign());
}

/**
 * With service undefined, rowOf falls back to its default, the service of this build.
 */
function getPriceByNameAndPlatformType(name: number, service?: number): string {
  const row = rowOf(name, service);
  return row ? decimal(row.price) : '';
}
