/** How the hegemony's panels show a tier: its emblem, the way to the next one, and what it brings. */
import { type Node, ProgressBar } from '../../platform/platform';
import { Mailcfg } from '../config/Mailcfg';
import type { TierRow } from '../config/ranklevelcfg';
import { amountsIn } from '../config/rows';
import type { FilledPanel } from '../framework/filledPanel';
import { amountsLine, showThings } from '../lobby/rewardLine';
import { tierEmblem } from '../pictures/ofRows';
import { counted } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import type { PlayerTier } from './tiers';

type Panel = Pick<FilledPanel<unknown>, 'paint' | 'write'>;

export function showEmblem(panel: Panel, item: Node | null, tier: TierRow): void {
  panel.paint(item?.find('emblem') ?? null, tierEmblem(tier));
  panel.write(item, { 'star/count': `${tier.star}` });
}

/** The bar counts from no merit at all, and is full at the top. */
export function showStanding(panel: Panel, item: Node | null, tier: PlayerTier): void {
  const { userzx, nextLevelData: next } = tier;
  showEmblem(panel, item, tier);
  panel.write(item, { tier: tier.name, merit: next ? `${userzx}/${next.level_exp}` : `${userzx}` });
  const bar = item?.find('bar')?.component(ProgressBar);
  if (bar) bar.share = next ? userzx / next.level_exp : 1;
}

/** Shows what a tier's group gets at the end of a season, and answers the item's texts. */
export function showSeasonReward(item: Node | null, { mail, rankname }: TierRow): Record<string, string> {
  const { types, ids, count } = Mailcfg[mail];
  const shown = showThings(item, amountsIn(types, ids, count), 0.8, 'bare');
  const caption = getStringByTag(2211008) + getStringByTag(rankname);
  return { caption, Label: `${caption},${amountsLine(shown, counted)}` };
}
