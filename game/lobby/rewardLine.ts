/** A row of things that can be won or have been: icons for the eye, one line for the ear. */
import type { Node } from '../../platform/platform';
import { nameOf } from '../bag/amounts';
import type { ItemAmount } from '../bag/itemKinds';
import type { ShownItem } from '../framework/icons/ItemIcon';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { getStringByTag } from '../texts/stringGet';

/** Fills the places "item1", "item2" and so on, and empties the rest. Answers the things that have found a place. */
export function showThings<Thing extends ShownItem>(
  row: Node | null,
  things: readonly Thing[],
  scale: number,
  look: 'framed' | 'bare' = 'framed',
): Thing[] {
  const places = row?.children.filter(({ name }) => /^item\d+$/.test(name)) ?? [];
  for (const [number, place] of places.entries()) {
    showItemIcon(place, things[number] ?? null, scale)?.setBackGroundShow(look === 'framed');
  }
  return things.slice(0, places.length);
}

/** "Gold:500,Bandage:2," */
export function amountsLine(
  things: readonly ItemAmount[],
  join = (name: string, count: number) => `${name}:${count}`,
): string {
  return things.map((thing) => `${join(nameOf(thing), thing.count)},`).join('');
}

/** The word for rewards, and what follows it. */
export function rewardsHeading(line = ''): string {
  return getStringByTag(2070025, { num1: line });
}
