/** A player's military title and his tier in the hegemony, for eye and ear. */
import type { Node } from '../../platform/platform';
import { levelcfg, topLevel } from '../config/levelcfg';
import { clamp } from '../config/numbers';
import { tierById } from '../config/ranklevelcfg';
import type { touch } from '../framework/touch';
import { tierEmblem, titleEmblem } from '../pictures/ofRows';
import { getStringByTag } from '../texts/stringGet';
import type { Somebody } from './players';

/** Puts both emblems and the tier's stars into an item, and answers what they are called. */
export function showRanks<Row>(panel: touch<Row>, item: Node, { millRank, pvpRank }: Somebody) {
  // A newer server may know ranks that this game doesn't.
  const title = levelcfg[clamp(millRank, 1, topLevel)];
  const tier = tierById(pvpRank);
  panel.paint(item.find('shangwei'), titleEmblem(title));
  panel.paint(item.find('duanwei'), tierEmblem(tier));
  panel.write(item, { starnum: String(tier.star) });
  return { title: getStringByTag(title.name), tier: getStringByTag(tier.name) };
}
