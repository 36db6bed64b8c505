/** What the store's screens are laid out with. Most show icons and numbers, and keep their sentence for the ear. */
import type { LabelData, NodeData } from '../../platform/platform';
import type { Box } from '../framework/layout/grid';

/** A line that is only seen. */
export function seen(name: string, box: Partial<Box>, label: LabelData = {}): NodeData {
  return { name, height: 40, ...box, label: { size: 26, align: 'left', ...label } };
}

/** A line that is only heard. */
export function heard(name: string): NodeData {
  return { name, active: false, label: {} };
}

/** Where item icons stand side by side. */
export function icons(name: string, x: number, y = 0, scale = 1): NodeData {
  return { name, x, y, scale, layout: 'row' };
}
