/** Where merit points put a player. */
import { itemDataModel } from '../bag/itemDataModel';
import { ranklevelcfg, type TierRow, tierOf } from '../config/ranklevelcfg';

export interface PlayerTier extends TierRow {
  /** The player's merit points. */
  userzx: number;
  /** The first tier that they don't reach; none at the top. */
  nextLevelData?: TierRow;
}

export function getRankLevelByZx(): PlayerTier {
  const { userzx } = itemDataModel;
  const nextLevelData = Object.values(ranklevelcfg).find(({ level_exp }) => level_exp > userzx);
  return { ...tierOf(userzx), userzx, nextLevelData };
}
