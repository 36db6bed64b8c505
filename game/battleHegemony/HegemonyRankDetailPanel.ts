/** What each group of tiers gets at the end of a season. */
import { highestEmblem, ranklevelcfg, type TierRow } from '../config/ranklevelcfg';
import { touch } from '../framework/touch';
import { showEmblem, showSeasonReward } from './showTier';

export class HegemonyRankDetailPanel extends touch<TierRow> {
  argsPanelData(): void {
    const firstOfEachGroup = Object.values(ranklevelcfg).filter(
      ({ id, mail }) => ranklevelcfg[id - 1]?.mail !== mail,
    );
    this.showRows(firstOfEachGroup, (tier, slot) => {
      showEmblem(this, slot, tier);
      // Only the stars tell apart the groups that share an emblem.
      this.reveal(slot.find('star'), tier.type === highestEmblem);
      return showSeasonReward(slot, tier);
    });
  }

  back = 'battleHegemony/HegemonyMainPanel';
}
