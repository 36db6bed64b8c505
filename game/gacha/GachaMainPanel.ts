/** The lucky draw: one prize or ten from the pool that is open, for tickets or for diamonds in their place. */
import type { Timer } from '../../platform/platform';
import { canPay, heldOf, nameAfterCount, nameOf, showAmounts } from '../bag/amounts';
import { itemDataModel } from '../bag/itemDataModel';
import type { GachaRow } from '../config/Gachacfg';
import { amountsIn } from '../config/rows';
import { type Texts, touch } from '../framework/touch';
import { sendEvent } from '../Manager/core/event';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { heartbeatHandler } from '../net/heartbeatHandler';
import type { LOTTERY_INFO } from '../proto/MessageActivity_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { timeLeft } from '../shop/timeLeft';
import { namesListed } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { gachaHandler } from './gachaHandler';
import { runHighlight } from './highlight';
import { curGaChaPool, extraFor, type Times, ticketsFor } from './pools';

/**
 * Opens the running pool, checks each wish to draw, and keeps the light's show and the server's
 * answer in step. A press passes from `wantDraw` through the ticket check to `order`; after the
 * question in GachaConfirmPanel, the `Gacha_Lottery` event enters at `order` directly. `draw`
 * sends the request and starts the light, and an answer that comes meanwhile waits in `prizes`
 * until `stopGacha` tells it. `isScheduleRunning` joins the two: while it is set, leaving, drawing
 * and the list of chances are blocked.
 */
const mall = 'shop/MallActivityPanel';

export class GachaMainPanel extends touch {
  private pool?: GachaRow;
  private highlight?: Timer;
  /** While a draw is shown nobody leaves, and nobody draws again. */
  private isScheduleRunning = false;
  /** An answer that comes during the show is kept a secret until it is over. */
  private prizes: LOTTERY_INFO[] = [];

  argsPanelData(): void {
    this.pool = curGaChaPool();
    if (!this.pool) {
      this.speakThenGo(2140009, mall);
      return;
    }
    this.hearOwnAnswer(S2CMsgDefine.S2C_LOTTERY_RESPONSE, (prizes) => {
      this.prizes.push(...prizes);
      if (!this.isScheduleRunning) this.tellPrizes();
    });
    this.hear('Gacha_Lottery', ({ times }) => this.order(times));
    this.everySecond(this.showTimeLeft);
    this.showTimeLeft();
    this.showSlots(this.pool);
    this.show({ ...this.holdings(this.pool), probability: 2140005, featured: featured(this.pool) });
  }

  actions = {
    single: () => this.wantDraw(1),
    ten: () => this.wantDraw(10),
    probability: () => {
      if (this.pool && !this.isScheduleRunning) this.go('gacha/GachaTextPanel', this.pool.id);
    },
  };

  back(): void {
    if (!this.isScheduleRunning) this.go(mall);
  }

  close(): void {
    // A cancelled light doesn't call `stopGacha`, so the flag is lowered here; left up, it would
    // block the next draw and the way back.
    this.highlight?.cancel();
    this.isScheduleRunning = false;
    this.prizes = [];
  }

  /**
   * The limit comes before the price: with `lottery` at 4, a wish for ten is refused with that
   * number, and no diamonds are asked for.
   */
  private wantDraw(times: Times): void {
    const { pool } = this;
    const { lottery } = itemDataModel;
    if (!pool) this.tell(2150006);
    else if (lottery < times) this.tell(getStringByTag(2140011) + getStringByTag(2140012, { num1: lottery }));
    else if (!this.isScheduleRunning && this.isCanGacha(pool, times)) this.order(times);
  }

  /** Whether the tickets suffice. If not, he is offered to pay the rest in diamonds, or told that he can't. */
  private isCanGacha(pool: GachaRow, times: Times): boolean {
    const extra = extraFor(pool, times);
    const tickets = ticketsFor(pool, times);
    // With `counts1` at 2, ten draws cost 18 tickets; a player with 5 lacks 13, which `extraFor`
    // rounds up to 7 draws paid in diamonds. Below 0 the difference goes unused, since
    // `extra.count` is then 0.
    const missing = { ...tickets, count: tickets.count - heldOf(tickets).count };
    if (extra.count === 0) return true;
    if (canPay(extra)) this.popUp('gacha/GachaConfirmPanel', { needExtra: extra.count, missing, times });
    else this.tell(1700017);
    return false;
  }

  /** Neither draw's answer says which it is, so one waits for the other. */
  private order(times: Times): void {
    this.askServer(() => this.draw(times), 'draw');
  }

  private draw(times: Times): void {
    const { pool } = this;
    // Tested again, because an order may wait its turn or come from the question, and the pool may
    // have ended or a show begun by then.
    if (!pool || this.isScheduleRunning) return;
    if (times === 1) messageAudioManager.playSingleGaChaAudio();
    else messageAudioManager.playTenGaChaAudio();
    this.lightUp(0);
    this.reveal(this.rangeNode, false);
    gachaHandler.C2S_LOTTERY_REQUEST({ tid: pool.id, count: times });
    this.isScheduleRunning = true;
    // `place` keeps counting and `lightUp` wraps it. The first step is 0, where the light already
    // stands, so it is heard before it moves.
    const changeSelectRectPos = (place: number) => {
      messageAudioManager.playTurnGachaAudio();
      this.lightUp(place);
    };
    this.highlight = runHighlight(this, changeSelectRectPos, () => this.stopGacha());
  }

  private stopGacha(): void {
    // If the answer is still on its way, its listener finds the flag down and tells the prizes
    // itself.
    this.isScheduleRunning = false;
    this.reveal(this.rangeNode, true);
    this.tellPrizes();
  }

  private tellPrizes(): void {
    if (this.pool) this.refresh(this.holdings(this.pool));
    // Emptying `prizes` while reading it keeps a prize from being told twice.
    const itemList = this.prizes
      .splice(0)
      .map(({ id, type, count }) => ({ id, type, count, addCount: count }));
    if (itemList.length > 0) sendEvent('popupRewardItemPanel', { itemList, notMerge: true });
  }

  /** A pool that ends lets the player hear his last prizes first. */
  private showTimeLeft(): void {
    const { pool } = this;
    if (!pool) return;
    this.write('timeLeft', timeLeft(pool.endTime));
    // During a show or beneath another panel the end is only put off, and a later second tests it
    // again.
    if (pool.endTime > heartbeatHandler._stime || this.isScheduleRunning || this.isCovered) return;
    // Cleared first, so that later ticks return early instead of repeating the message, and a late
    // order finds no pool.
    this.pool = undefined;
    this.speakThenGo(2140009, mall);
  }

  /** The last slot keeps its own picture, which stands for all other prizes. */
  private showSlots({ showtypes, showids, showcounts }: GachaRow): void {
    const shown = amountsIn(showtypes, showids, showcounts);
    // Of 13 slots the first 12 are filled. A place beyond the prizes gets an empty slice, not an
    // undefined entry.
    for (const [place, slot] of this.displaySlots.slice(0, -1).entries())
      showAmounts(slot, shown.slice(place, place + 1));
    this.lightUp(0);
  }

  private lightUp(place: number): void {
    // With 13 slots, place 13 is slot 0 again and place 15 is slot 2.
    const { x, y } = this.displaySlots[place % this.displaySlots.length];
    Object.assign(this.find('highlight') ?? {}, { x, y });
  }

  private get displaySlots() {
    return this.find('slots')?.children ?? [];
  }

  /** All that a draw changes. */
  private holdings(pool: GachaRow): Record<string, Texts> {
    // Besides returning the items' texts, this repaints both prices and the tickets line.
    const held = heldOf(ticketsFor(pool, 1));
    const offer = (item: string, tag: number, times: Times) => {
      const tickets = ticketsFor(pool, times);
      showAmounts(this.find(`${item}/price`), [tickets]);
      return getStringByTag(tag, { num1: tickets.count, num2: nameAfterCount(tickets), num3: held.count });
    };
    this.write('tickets', `${nameOf(held)} × ${held.count}`);
    return {
      single: offer('single', 2140002, 1),
      ten: offer('ten', 2140003, 10),
      counter: getStringByTag(2091015, { num1: itemDataModel.lottery }),
    };
  }
}

function featured({ ttstypes, ttsids }: GachaRow): string {
  // A 0 is dropped during the walk, because filtering `ttsids` first would shift the types: of the
  // ids 5, 0, 7, the 7 must keep the third type.
  const names = ttsids.flatMap((id, place) => (id ? nameOf({ id, type: ttstypes[place] }) : []));
  return `${getStringByTag(2140015)}${namesListed(names)} `;
}
