/** What the screens share on which money is spent: the way to an order, and the lock against a second press. */
import { platform, type Timer } from '../../platform/platform';
import { NUMBERTYPE } from '../bag/itemKinds';
import type { RechargeRow } from '../config/Rechargecfg';
import { GuardedPanel } from '../framework/guardedPanel';
import { globalData } from '../Manager/core/globalData';
import { isPhone } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { afterNumber, spaced } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { confirmed } from './diamondPopupPanel';
import { orders } from './orders';
import { diamondsOf, isPaymentClosed, type Wallets } from './products';
import { rechargeHandler } from './rechargeHandler';

const lockSeconds = 2;
const paidAtAlipay = '9000';

/** Who says that the money has been paid; the server says so last, when it has delivered. */
export type Witness = 'wallet' | 'rustore' | 'google' | 'server';

export abstract class RechargeScreen extends GuardedPanel {
  protected override isCostly = true;
  /** Whether the end of a payment at a wallet lifts the lock, or leaves that to its timer. */
  protected abstract readonly walletsUnlock: boolean;
  private lockTimer?: Timer;
  private isToBeAsked = false;

  /** Tells the player of a payment. Its product, where it is known, needn't be the one that he has chosen last. */
  protected abstract paid(witness: Witness, product?: RechargeRow): void;

  override beginOpening(): void {
    super.beginOpening();
    const report = (witness: Witness, product?: RechargeRow) => {
      this.release();
      this.paid(witness, product);
    };
    const walletEnded = (isPaid: boolean) => {
      if (this.walletsUnlock) this.release();
      if (isPaid) this.paid('wallet', orders.lastHandedOff);
    };
    this.hear('AlipayPaySuccess', ({ args1 }) => walletEnded(args1 === paidAtAlipay));
    this.hear('wxPaySuccess', () => walletEnded(true));
    this.hear('rustoreSuccess', () => report('rustore', orders.lastHandedOff));
    this.hear('onggProductBuyComplete', () => report('google', orders.lastHandedOff));
    this.hear(S2CMsgDefine.S2C_RECHARGE_SUCCESS_RESPONSE, ({ product }) => report('server', product));
  }

  close(): void {
    this.release();
  }

  protected startPurchase(product: RechargeRow | Wallets | undefined): void {
    if (isPaymentClosed()) this.tell(2140006);
    if (isPaymentClosed() || !product) return;
    globalData.GlobalData_PanelLock = true;
    this.unlock();
    const order = (chosen: RechargeRow) => this.order(chosen);
    if (!('id' in product)) this.popUp('diamond/chooseRechargePanel', { ...product, order });
    else if (platform.profile.system === 'ios') order(product);
    else this.announce(() => order(product));
  }

  /** An order from before the login is delivered without a product: what he has chosen since may be another. */
  protected tellSuccess(product?: RechargeRow): void {
    if (!product) {
      this.tell(2150015);
      return;
    }
    const diamonds = diamondsOf[product.name];
    const received = getStringByTag(2150017) + spaced(diamonds, afterNumber(diamonds, NUMBERTYPE.DIAMOND));
    this.tell(getStringByTag(2150015) + received);
  }

  /** On a phone he may order again while he waits, for he pays once. On a desktop the order may be the purchase itself. */
  private order({ id }: RechargeRow): void {
    const fct = platform.profile.system === 'ios' ? '2' : '1';
    if (isPhone()) this.answered(id);
    this.askServer(() => rechargeHandler.C2S_CREATE_ORDER_REQUEST(id, fct, GlobalTTSManager.androidId), id);
  }

  /** A double tap is easily made where one can't see: a blind player is asked once more. */
  private announce(order: () => void): void {
    if (!globalData.GlobalData_TouchExplor) {
      this.tell(2150016);
      order();
      return;
    }
    const hearAnswer = this.whileOpen((answer: number) => answer === confirmed && order());
    // The question names no product, and a slow voice leaves him time to go on to another, or to press again.
    const { focused } = this.list;
    this.isToBeAsked = true;
    const ask = this.whileOpen(() => {
      if (!this.isToBeAsked || this.list.focused !== focused) return;
      this.isToBeAsked = false;
      this.popUp('diamond/diamondPopupPanel', { hearAnswer });
    });
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(2150016), false, ask);
  }

  /** Lets the lock fall by itself, whatever becomes of the order. */
  private unlock(): void {
    this.lockTimer?.cancel();
    this.lockTimer = this.after(lockSeconds, this.release);
  }

  private release(): void {
    this.lockTimer?.cancel();
    globalData.GlobalData_PanelLock = false;
  }

  // Under the lock no gesture counts.

  protected isChoice(): boolean {
    return !globalData.GlobalData_PanelLock;
  }

  override onSlideLeft(fingers: number): void {
    if (this.isChoice()) super.onSlideLeft(fingers);
  }

  override onSlideRight(fingers: number): void {
    if (this.isChoice()) super.onSlideRight(fingers);
  }
}
