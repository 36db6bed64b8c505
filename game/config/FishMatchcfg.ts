/** The survival mode's five battlefields are matched by the same chances as the raids. */
import { FbMatchcfg, type MatchRow } from './FbMatchcfg';
import { byId } from './rows';

export const FishMatchcfg: Record<number, MatchRow> = byId(
  Object.values(FbMatchcfg).map(({ id, probability }) => ({ id: id + 10000, probability })),
);
