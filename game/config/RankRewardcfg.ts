/** The mails in which the rewards of a board come, one for each of its tiers. The client has no use for them. */
import { byId, range } from './rows';

interface RankMailsRow {
  /** Which board, as `rankType` names it among the tiers. */
  id: number;
  mail: number[];
}

export const RankRewardcfg: Record<number, RankMailsRow> = byId([
  { id: 5, mail: range(1001, 1008) },
  { id: 6, mail: range(1301, 1304) },
  { id: 7, mail: range(1101, 1108) },
  { id: 11, mail: range(1701, 1706) },
]);
