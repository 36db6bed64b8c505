/** Items that hold more than a picture and a few lines: their parts are drawn as a panel's items are. */
import type { LabelData, NodeData } from '../../../platform/platform';
import { type Box, drawn } from './grid';
import { frameOf, type Item } from './item';

export type Part = Omit<NodeData, 'name'>;

const margin = 14;

/**
 * The parts stand in the order in which their labels are read; `rows` gives them their places.
 * What the rows don't name is hidden: such a label is heard, and not seen.
 */
export function arranged(
  rows: readonly string[],
  parts: Record<string, Part>,
): Pick<Item, 'labels' | 'parts'> {
  return {
    labels: [],
    parts({ width, height }) {
      // A wide item's words begin as far from its edge as a row's picture does; a narrow one has no room to spare.
      const side = Math.round(Math.min(20, width / 22));
      const boxes = drawn(rows, { x: 0, y: 0, width: width - 2 * side, height: height - margin });
      return Object.entries(parts).map(([name, part]) => ({
        name,
        ...(boxes[name] ?? { active: false }),
        ...part,
      }));
    },
  };
}

export function words(size = 26, label: LabelData = {}): Part {
  return { label: { size, align: 'left', ...label } };
}

/** Words that matter less than those beside them. */
export function aside(size = 22, label: LabelData = {}): Part {
  return words(size, { tone: 'quiet', ...label });
}

/** Without an icon it waits for the panel's. */
export function picture(side: number, icon?: string): Part {
  return { width: side, height: side, sprite: icon ? { frame: frameOf(icon) } : {} };
}

/** Where the panel puts an icon. */
export const place: Part = {};
/** A label that the rows don't name. */
export const heard: Part = { label: {} };
/** Where the panel puts several icons, side by side. */
export const icons: Part = { layout: 'row' };

/** Above the picture of one of several choices, where no words come; the panel reveals it on the one that holds. */
export function chosenMark({ width, height }: Box): NodeData[] {
  const side = 38;
  const corner = { x: (side - width) / 2 + 6, y: (height - side) / 2 - 6, width: side, height: side };
  const tick = { name: 'tick', ...picture(26, 'check-mark') };
  return [{ name: 'chosen', ...corner, active: false, sprite: { surface: 'accent' }, children: [tick] }];
}

/** A name that takes several places of a row. */
export const wide = (name: string, columns: number): string => Array(columns).fill(name).join(' ');
