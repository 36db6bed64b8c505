/** What a card gives every day: 1 the month card, 2 the week card. */
import { byId, triples } from './rows';

interface PrivilegeCardRow {
  id: number;
  types2: number[];
  ids2: number[];
  counts2: number[];
}

export const PrivilegeCardcfg: Record<number, PrivilegeCardRow> = byId([
  { id: 1, ...triples('4:300002x1 1:1x50 1:3x5000 2:206005x10', 'types2', 'ids2', 'counts2') },
  { id: 2, ...triples('4:300001x1 1:1x15 1:3x2000 2:206005x5', 'types2', 'ids2', 'counts2') },
]);
