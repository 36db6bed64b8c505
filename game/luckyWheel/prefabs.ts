/** The lucky wheel. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { menu } from '../framework/layout/families';
import { unseen } from '../framework/layout/item';
import { arranged, aside, heard, icons, picture, words } from '../framework/layout/parts';

/**
 * Lays out the wheel's menu. The ring takes a block two columns wide and four rows high, and the
 * third column holds the text, the spin button and the way to the board. The names given here are
 * the paths under which the panel finds its nodes, so a name changed on one side has to change on
 * the other.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/luckyWheel/LuckyWheelPanel': () =>
    menu(
      [
        { name: 'demo13', plain: true, ...arranged(['Label'], { Label: aside(26) }) },
        { name: 'demo14', plain: true, labels: [], parts: wheel },
        {
          name: 'demo15',
          ...arranged(['name price'], {
            name: words(38, { align: 'center', tag: 'LuckyWheelPanel_spin' }),
            price: icons,
            Label: heard,
            Label1: heard,
          }),
        },
        { name: 'demo16', icon: 'podium' },
      ],
      {
        heading: 2140016,
        rows: [...Array(2).fill('demo14 demo14 demo13'), 'demo14 demo14 demo15', 'demo14 demo14 demo16'],
      },
    ),
};

/** Nine places in a ring around the round's number; the last is the blank. */
function wheel(): NodeData[] {
  const radius = 245;
  const square = { width: 104, height: 104 };
  const won: NodeData = {
    name: 'won',
    ...square,
    ...words(26, { tag: 2800011, align: 'center', tone: 'accent' }),
  };
  const prize: NodeData[] = [
    { name: 'icon' },
    { name: 'mask', ...square, opacity: 204, sprite: { surface: 'dark' }, children: [won] },
  ];
  const blank: NodeData[] = [{ name: 'blank', opacity: 160, ...picture(56, 'cancel') }];
  const slots = range(1, 9).map((number): NodeData => {
    // Slot 1 stands at the top with angle 0, at x 0 and y 245, and each further slot is 40 degrees
    // on: slot 2 lands at x 157 and y 188.
    const angle = (2 * Math.PI * (number - 1)) / 9;
    const place = { x: Math.round(radius * Math.sin(angle)), y: Math.round(radius * Math.cos(angle)) };
    // Slot 9 gets neither icon nor mask, so the panel may fill slots 1 to 8 only.
    return { name: `slot${number}`, ...place, scale: 1.15, children: number < 9 ? prize : blank };
  });
  return [
    ...slots,
    unseen('Label'),
    { name: 'Label1', width: 340, height: 70, ...words(44, { align: 'center' }) },
  ];
}
