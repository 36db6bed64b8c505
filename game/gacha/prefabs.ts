/** The lucky draw, its question and its list of chances. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { dialog, list, menu } from '../framework/layout/families';
import { type Box, beside } from '../framework/layout/grid';
import { heard, icons, seen } from '../shop/layout';

export const prefabs: Record<string, NodeSource> = {
  'ui/gacha/GachaMainPanel': () =>
    menu(
      [
        { name: 'single', labels: [], parts: (box) => drawParts(box, 'GachaMainPanel_single') },
        { name: 'ten', labels: [], parts: (box) => drawParts(box, 'GachaMainPanel_ten') },
        { name: 'probability', icon: 'pie-chart' },
        { name: 'counter', plain: true },
        { name: 'featured', plain: true, labels: [], parts: featuredParts },
      ],
      { rows: ['.', '.', '.', 'single ten', 'probability counter', 'featured'], outside: display() },
    ),

  'ui/gacha/GachaConfirmPanel': () =>
    dialog([
      { name: 'price', above: 130, parts: () => [icons('icons', 0, 85), heard('Label1')] },
      { name: 'confirm', icon: 'check-mark' },
      { name: 'cancel', icon: 'cancel' },
    ]),

  'ui/gacha/GachaTextPanel': () =>
    list(
      {
        plain: true,
        labels: [],
        parts: ({ width, height }) => [
          seen('Label', { width: width - 60, height }, { size: 28, lineHeight: 42 }),
        ],
      },
      { slots: 1 },
    ),
};

function drawParts({ width }: Box, tag: string): NodeData[] {
  return [
    seen('name', { x: -50, width: width - 160, height: 60 }, { size: 36, tag }),
    icons('price', width / 2 - 64, 0, 0.9),
    heard('Label'),
  ];
}

function featuredParts({ width, height }: Box): NodeData[] {
  return [seen('Label', { width: width - 20, height }, { size: 22, tone: 'quiet' })];
}

/** Thirteen prizes in two rows, round which the light runs like a clock's hand; above them tickets and time. */
function display(): NodeData[] {
  const step = 140;
  const places = [
    ...range(-3, 3).map((column) => ({ x: beside.x + column * step, y: 210 })),
    ...range(-2, 3).map((column) => ({ x: beside.x + (0.5 - column) * step, y: 80 })),
  ];
  const slots: NodeData[] = places.map((place, number) => ({ name: `slot${number}`, ...place, scale: 1.1 }));
  const others: NodeData = {
    name: 'qita',
    width: 80,
    height: 80,
    sprite: { frame: 'image/gacha/GachaPlist#qita' },
  };
  slots[slots.length - 1].children = [others];
  const line = (name: string, x: number, align: 'left' | 'right'): NodeData => ({
    name,
    x: beside.x + x,
    y: 312,
    children: [seen('Label', { width: 480 }, { align, tone: 'quiet' })],
  });
  return [
    { name: 'highlight', width: 126, height: 126, sprite: { surface: 'accent' } },
    { name: 'slots', children: slots },
    line('tickets', -250, 'left'),
    line('timeLeft', 250, 'right'),
  ];
}
