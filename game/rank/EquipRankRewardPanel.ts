/** What one place on a board brings; in the hegemony, for each week of a season. */
import { getCurrencyNameAndNum, showAmounts } from '../bag/amounts';
import type { RankRewardRow } from '../config/clientRankRewardcfg';
import { amountsOf, range } from '../config/rows';
import { type Texts, touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';

interface Tier {
  rewardArr: RankRewardRow[];
  position: number;
  /** The board that has asked, and its period. */
  source: string;
  sourceData: number;
}

export class EquipRankRewardPanel extends touch {
  private tier!: Tier;

  argsPanelData(tier: Tier): void {
    this.tier = tier;
    const rows = range(1, 4).map((week) => [`week${week}`, this.showWeek(week)]);
    this.show({ ...Object.fromEntries(rows), demo14: 1300039 });
  }

  actions = { demo14: () => this.back() };

  back(): void {
    this.go(this.tier.source, this.tier.sourceData);
  }

  private showWeek(week: number): Texts | null {
    const row = this.tier.rewardArr[week - 1];
    if (!row) return null;
    const reward = amountsOf(row);
    showAmounts(this.find(`week${week}/itembg`), reward);
    const title = getStringByTag(row.name);
    return { show: String(this.tier.position), title, Label7: title + getCurrencyNameAndNum(reward) };
  }
}
