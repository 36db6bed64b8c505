/** The lucky wheel. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { menu } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';
import { frameOf } from '../framework/layout/item';
import { heard, icons, seen } from '../shop/layout';

export const prefabs: Record<string, NodeSource> = {
  'ui/luckyWheel/LuckyWheelPanel': () =>
    menu(
      [
        { name: 'demo13', plain: true, labels: [], parts: introductionParts },
        { name: 'demo14', plain: true, labels: [], parts: wheelParts },
        { name: 'demo15', labels: [], parts: spinParts },
        { name: 'demo16', icon: 'podium' },
      ],
      { rows: [...Array(2).fill('demo14 demo14 demo13'), 'demo14 demo14 demo15', 'demo14 demo14 demo16'] },
    ),
};

function introductionParts({ width, height }: Box): NodeData[] {
  return [seen('Label', { width: width - 20, height }, { tone: 'quiet' })];
}

function spinParts({ width }: Box): NodeData[] {
  return [
    seen('name', { x: -55, width: width - 160, height: 60 }, { size: 38, tag: 'LuckyWheelPanel_spin' }),
    icons('price', width / 2 - 70),
    heard('Label'),
    heard('Label1'),
  ];
}

/** Nine places in a ring around the round's number; the last is the blank. */
function wheelParts(): NodeData[] {
  const radius = 255;
  const square = { width: 104, height: 104 };
  const prize: NodeData[] = [
    { name: 'icon' },
    {
      name: 'mask',
      ...square,
      sprite: { surface: 'shade' },
      children: [seen('won', square, { tag: 2800011, align: 'center', tone: 'accent' })],
    },
  ];
  const blank: NodeData[] = [
    { name: 'blank', width: 56, height: 56, opacity: 110, sprite: { frame: frameOf('cancel') } },
  ];
  const slots = range(1, 9).map((number): NodeData => {
    const angle = (2 * Math.PI * (number - 1)) / 9;
    const place = { x: Math.round(radius * Math.sin(angle)), y: Math.round(radius * Math.cos(angle)) };
    return { name: `slot${number}`, ...place, scale: 1.2, children: number < 9 ? prize : blank };
  });
  return [
    ...slots,
    heard('Label'),
    seen('Label1', { width: 340, height: 70 }, { size: 44, align: 'center' }),
  ];
}
