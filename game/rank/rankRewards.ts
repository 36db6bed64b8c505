/** What a place on a board brings. The places are grouped in tiers, each named by its last place. */
import { clientRankRewardcfg, type RankRewardRow } from '../config/clientRankRewardcfg';
import { UIManager } from '../Manager/core/UIManager';
import type { Standing } from './rankList';

export function isHaveReward(rewardType: number): boolean {
  return tiersOf(rewardType).length > 0;
}

/** The tier that a place falls into; of a weekly one, its first week. */
export function getRankRewardByTypeAndIndex(rewardType: number, position: number): RankRewardRow | undefined {
  return position < 1 ? undefined : tiersOf(rewardType).find(({ rank }) => position <= rank);
}

/** Shows the tier of a row in place of its board; false if it has none. */
export function checkReward(
  rewardType: number,
  { position }: Standing,
  source: string,
  sourceData: number,
): boolean {
  const tier = getRankRewardByTypeAndIndex(rewardType, position);
  if (!tier) return false;
  const rewardArr = tiersOf(rewardType).filter(({ rank }) => rank === tier.rank);
  const panels = UIManager.getInstance();
  panels.closeRemovePanel(source);
  panels.openPanel('equip/EquipRankRewardPanel', { rewardArr, position, source, sourceData });
  return true;
}

function tiersOf(rewardType: number): RankRewardRow[] {
  const rows = Object.values(clientRankRewardcfg).filter(({ rankType }) => rankType === rewardType);
  return rows.sort((one, other) => one.rank - other.rank);
}
