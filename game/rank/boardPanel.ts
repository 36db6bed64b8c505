/** A rank board. The twelve boards say only which rows they show, and where the way back leads. */
import type { Node } from '../../platform/platform';
import { regionalcfg } from '../config/regionalcfg';
import { type Text, type Texts, touch } from '../framework/touch';
import { plainName } from '../friend/players';
import { userDataModel } from '../net/userDataModel';
import { getStringByTag } from '../texts/stringGet';
import type { BoardKind, BoardRow } from './boardKinds';
import { rankDataModel } from './rankDataModel';
import { allServers, Period, rankHandler } from './rankHandler';
import { ownArea } from './rankList';

export abstract class BoardPanel extends touch<BoardRow> {
  protected abstract kind: BoardKind;
  protected abstract isGlobal: boolean;
  abstract back: string;
  /** Which tiers a row leads to, and the path by which they lead back here. */
  protected rewards?: { type: number; source: string };
  protected period: number = Period.current;

  argsPanelData(period?: number): void {
    this.period = period || Period.current;
    this.hideItems();
    this.hear(this.kind.answer, this.showBoard);
    const area = this.isGlobal ? allServers : ownArea();
    this.askServer(() => rankHandler.C2S_GET_RANK_REQUEST(this.kind.type, area, this.backup()));
  }

  onRow(row: BoardRow): void {
    const { rewards } = this;
    if (!rewards || !rankDataModel.isHaveReward(rewards.type))
      this.tell(getStringByTag('BoardPanel_noRewards'));
    else if (!rankDataModel.checkReward(rewards.type, row, rewards.source, this.period))
      this.tell(getStringByTag('BoardPanel_noReward'));
  }

  /** What the request says beside kind and region. */
  protected backup(): number {
    return this.period;
  }

  /** The empty list may be that of a board that he has left, and this board's rows may still come. */
  protected nobodyRanked(): void {
    this.tell(2020023);
    this.onceHeard(() => {
      if (this.kind.rows(this.isGlobal).list.length === 0) this.go(this.back);
    });
  }

  /** The first nine places have a picture. */
  protected badgeOf(position: number): string {
    if (position < 1 || position > 9) return '';
    return `image/General/num/numPlist#${position <= 3 ? `images${16 + position}` : `num${position}`}`;
  }

  /** In the running period the player finds himself first, wherever he stands. */
  private showBoard(): void {
    const { list, userRank } = this.kind.rows(this.isGlobal);
    const own = this.period === Period.current && userRank ? [userRank] : [];
    this.showRows([...own, ...list], (row, slot) => this.updateItemDisplay(row, slot));
    // Not before, for his own row would cut it.
    if (list.length === 0) this.nobodyRanked();
  }

  private updateItemDisplay(row: BoardRow, slot: Node): Texts {
    const values = row.values.map((value) => String(value ?? 0));
    const region = getStringByTag(regionalcfg[row.areaCode]?.describe);
    const isOwn = row.userId === userDataModel.model.id;
    this.paint(slot.find('emblem'), row.emblem ?? '');
    this.reveal(slot.find('own'), isOwn);
    return {
      ...Object.fromEntries(values.map((value, column) => [`value${column + 1}`, value])),
      rank: this.displayRank(row.position, slot),
      name: plainName(row.name),
      stars: String(row.stars ?? ''),
      region,
      Label: this.wordsOf(row, isOwn, [...values, region]),
    };
  }

  /** Draws the badge, and answers what is written where there is none. */
  private displayRank(position: number, slot: Node): Text {
    const badge = this.badgeOf(position);
    this.paint(slot.find('rank/badge'), badge);
    if (position < 0) return 2030044;
    return badge ? '' : String(position);
  }

  private wordsOf({ position, name }: BoardRow, isOwn: boolean, facts: string[]): string {
    const [own, unranked, other] = this.kind.texts;
    const fill = (tag: number, values: (string | number)[]) =>
      getStringByTag(tag, Object.fromEntries(values.map((value, place) => [`num${place + 1}`, value])));
    if (!isOwn) return fill(other, [position, plainName(name), ...facts]);
    if (position > 0) return fill(own, [position, ...facts]);
    return fill(unranked, this.kind.unrankedSkipsPlace ? ['', ...facts] : facts);
  }
}
