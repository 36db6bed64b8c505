/** The small things of which the items of lobbies and results are made. Places count from an item's middle. */
import type { LabelData, NodeData } from '../../../platform/platform';
import { range } from '../../config/rows';
import type { Box } from '../../framework/layout/grid';
import { frameOf, type Item } from '../../framework/layout/item';

/** An item whose lines stand where its parts put them. */
export function card(name: string, parts: (box: Box) => NodeData[], plain = true): Item {
  return { name, labels: [], plain, parts };
}

/** A line is heard when its name contains "Label". */
export function line(name: string, box: Partial<Box>, label: LabelData = {}): NodeData {
  return { name, height: 40, ...box, label: { size: 28, align: 'left', ...label } };
}

/** For the ear alone, where the eye has pictures. */
export function unseen(name: string): NodeData {
  return { name, active: false, label: {} };
}

export function picture(name: string, icon: string, x: number, y: number, side: number): NodeData {
  return { name, x, y, width: side, height: side, sprite: { frame: frameOf(icon) } };
}

/** Makes an item that is only read stand out from the ground. */
export function sheet({ width, height }: Box): NodeData {
  return { name: 'sheet', width, height, sprite: { surface: 'panel' } };
}

/** The places "item1", "item2" and so on for the icons of things, from `x` to the right. */
export function places(count: number, x: number, y = 0, apart = 92): NodeData[] {
  return range(1, count).map((number) => ({ name: `item${number}`, x: x + (number - 1) * apart, y }));
}

/** Figures side by side, each below its caption: "Label1" over "Label5", "Label2" over "Label6" and so on. */
export function figures(count: number, width: number, y = 0): NodeData[] {
  const column = width / count;
  return range(1, count).flatMap((number) => {
    const box = { x: (number - 0.5) * column - width / 2, width: column - 16 };
    return [
      line(`Label${number}`, { ...box, y: y + 32 }, { size: 24, align: 'center', tone: 'quiet' }),
      line(`Label${number + 4}`, { ...box, y: y - 20, height: 56 }, { size: 36, align: 'center' }),
    ];
  });
}
