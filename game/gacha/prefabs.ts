/** The lucky draw, its question and its list of chances. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { list, menu, question } from '../framework/layout/families';
import { beside } from '../framework/layout/grid';
import { arranged, aside, heard, icons, picture, words } from '../framework/layout/parts';

/**
 * Builds the node trees of the three draw screens, with names that the panels rely on: `single`,
 * `ten` and `probability` are keys of the main panel's actions, and `price`, `slots`, `highlight`,
 * `tickets` and `timeLeft` are looked up or written by name. The order of the slots is also the
 * path of the light, so moving one changes both the picture and the show.
 */
const draw = (tag: string) =>
  arranged(['name name name price'], {
    name: words(36, { tag }),
    price: { ...icons, scale: 0.8 },
    Label: heard,
  });

export const prefabs: Record<string, NodeSource> = {
  'ui/gacha/GachaMainPanel': () =>
    menu(
      [
        { name: 'single', ...draw('GachaMainPanel_single') },
        { name: 'ten', ...draw('GachaMainPanel_ten') },
        { name: 'probability', icon: 'pie-chart' },
        { name: 'counter', plain: true },
        { name: 'featured', plain: true, ...arranged(['Label'], { Label: aside() }) },
      ],
      {
        heading: 2140001,
        rows: ['.', '.', '.', 'single ten', 'probability counter', 'featured'],
        outside: display(),
      },
    ),

  'ui/gacha/GachaConfirmPanel': () =>
    question(
      {
        name: 'price',
        ...arranged(['icons', 'Label'], { icons, Label: words(36, { align: 'center' }), Label1: heard }),
      },
      ['confirm', 'cancel'],
    ),

  'ui/gacha/GachaTextPanel': () =>
    list(
      { plain: true, ...arranged(['Label'], { Label: words(28, { lineHeight: 42 }) }) },
      { heading: 2140005, slots: 1 },
    ),
};

/** Thirteen prizes in two rows, round which the light runs like a clock's hand; above them tickets and time. */
function display(): NodeData[] {
  const step = 140;
  // The upper seven run from left to right, at -420 to 420 from the middle. The lower six run back
  // from 350 to -350, so the step from the last slot to the first closes the ring.
  const places = [
    ...range(-3, 3).map((column) => ({ x: beside.x + column * step, y: 172 })),
    ...range(-2, 3).map((column) => ({ x: beside.x + (0.5 - column) * step, y: 46 })),
  ];
  const slots: NodeData[] = places.map((place, number) => ({ name: `slot${number}`, ...place, scale: 1.1 }));
  // This is `slot12`, the one that `showSlots` leaves out when it paints the prizes.
  slots[slots.length - 1].children = [{ name: 'qita', ...picture(80, 'image/gacha/GachaPlist#qita') }];
  // The two lines stand 500 apart and are 480 wide, which leaves 20 between them.
  const line = (name: string, x: number, align: 'left' | 'right'): NodeData => ({
    ...{ name, x: beside.x + x, y: 262 },
    children: [{ name: 'Label', width: 480, height: 40, ...aside(26, { align }) }],
  });
  // `slots` is given no position of its own, because `lightUp` copies a slot's x and y straight to
  // `highlight`.
  return [
    { name: 'highlight', width: 126, height: 126, sprite: { surface: 'accent' } },
    { name: 'slots', children: slots },
    line('tickets', -250, 'left'),
    line('timeLeft', 250, 'right'),
  ];
}
