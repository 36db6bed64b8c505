/** The prefab of every panel that raises something by a level. */
import type { NodeData } from '../../../platform/platform';
import { menu } from './families';
import type { Item } from './item';
import { arranged, aside, heard, picture, wide, words } from './parts';

/** This level beside the next, the price, the button, and whatever else can be done. */
export function levelUp(upgradeTag: number, ...more: Item[]): NodeData {
  const buttons: Item[] = [{ name: 'levelup', icon: 'upgrade', tag: upgradeTag }, ...more];
  // Both kinds of row have 21 places (4 + 8 + 1 + 8), so the headings stand exactly over their
  // columns; if one count changes, the other row has to follow.
  const levels = `${wide('icon', 4)} ${wide('string2', 8)} jiantou ${wide('string4', 8)}`;
  // `Label` is in no row, so it stays hidden and, being last, is read after the values.
  const comparison = arranged(
    [`${wide('show1', 4)} ${wide('string1', 8)} . ${wide('string3', 8)}`, ...Array(4).fill(levels)],
    {
      icon: picture(120),
      show1: { ...words(28, { align: 'center' }), width: 156 },
      string1: aside(26, { tag: 2030035 }),
      string2: words(28),
      jiantou: { ...picture(32, 'plain-arrow'), angle: 90 },
      string3: aside(26, { tag: 2030036 }),
      string4: words(28, { tone: 'accent' }),
      Label: heard,
    },
  );
  const price = arranged(['Label Label itembg itembg price price price price'], {
    Label: words(28),
    Label1: heard,
    itembg: { layout: 'row' },
    price: aside(24),
  });
  // The comparison takes three of five equal rows: the heading leaves 624, so it gets 370, the
  // price and the buttons 117 each. The buttons split the last row, so their names have to differ
  // and hold no spaces.
  return menu(
    [
      { name: 'weaponMessage', plain: true, ...comparison },
      { name: 'levelNeed', plain: true, ...price },
      ...buttons,
    ],
    {
      heading: upgradeTag,
      rows: [...Array(3).fill('weaponMessage'), 'levelNeed', buttons.map(({ name }) => name).join(' ')],
    },
  );
}
