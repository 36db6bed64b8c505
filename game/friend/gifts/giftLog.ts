/** The gifts that have gone one way, of whichever day. */
import { type Texts, touch } from '../../framework/touch';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../texts/stringGet';
import type { EnergyRecord } from '../friendDataModel';
import { friendHandler } from '../friendHandler';

export abstract class GiftLog extends touch<EnergyRecord> {
  /** One of `GiftList`, and where the model keeps it. */
  protected abstract readonly kind: number;
  protected abstract readonly gifts: () => readonly EnergyRecord[];
  /** What is said when there are none. */
  protected abstract readonly empty: number;

  protected abstract describe(name: string, date: string): Texts;

  argsPanelData(): void {
    this.hideItems();
    this.hear(S2CMsgDefine.S2C_SEND_ENERGY_LIST_RESPONSE, this.showGifts);
    this.askServer(() => friendHandler.C2S_SEND_ENERGY_LIST_REQUEST(this.kind));
  }

  private showGifts(kind: number): void {
    if (kind !== this.kind) return;
    this.showRowsOrLeave(
      this.gifts(),
      ({ name, sendTime }) => this.describe(name, dateOf(sendTime)),
      this.empty,
    );
  }
}

function dateOf(ms: number): string {
  const day = new Date(ms);
  return getStringByTag(1200064, { num1: day.getMonth() + 1, num2: day.getDate() });
}
