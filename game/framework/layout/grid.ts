/** Where things stand. Places are centres, counted from the middle of the view, y upwards. */

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** What a menu scene shows of a panel: 1450 x 700. */
export const view: Box = { x: 0, y: 0, width: 1430, height: 680 };

/** The top bar stands at the left of every panel, the panel's own items beside it. */
export const topBar: Box = { x: -515, y: 0, width: 400, height: 680 };
export const beside: Box = { x: 210, y: 0, width: 1010, height: 680 };

/** In paged lists the page buttons stand at the right of the rows. */
export const pageButtons: Box = { x: 670, y: 0, width: 90, height: 680 };
export const besidePageButtons: Box = { x: 160, y: 0, width: 910, height: 680 };

const gap = 10;
const titleHeight = 56;

/** The line at the top of a box, and what it leaves to the items. */
export function titleOf({ x, y, width, height }: Box): Box {
  return { x, y: y + (height - titleHeight + gap) / 2, width: width - 2 * gap, height: titleHeight };
}
export function below(box: Box): Box {
  return { ...box, y: box.y - titleHeight / 2, height: box.height - titleHeight };
}

/**
 * Boxes by name, from a drawing of the rows: `['equip equip bag', 'equip equip task']`.
 * A name that repeats grows over its places, a dot leaves one free, and each row shares its width evenly.
 */
export function drawn(rows: readonly string[], inside: Box): Record<string, Box> {
  const height = (inside.height + gap) / rows.length;
  const edges: Record<string, { left: number; right: number; top: number; bottom: number }> = {};
  rows.forEach((row, line) => {
    const names = row.split(' ');
    const width = (inside.width + gap) / names.length;
    names.forEach((name, column) => {
      const left = column * width;
      const top = line * height;
      const known = edges[name];
      edges[name] = {
        left: Math.min(left, known?.left ?? left),
        right: Math.max(left + width - gap, known?.right ?? 0),
        top: Math.min(top, known?.top ?? top),
        bottom: Math.max(top + height - gap, known?.bottom ?? 0),
      };
    });
  });
  const boxes: Record<string, Box> = {};
  for (const [name, { left, right, top, bottom }] of Object.entries(edges)) {
    if (name === '.') continue;
    boxes[name] = {
      x: Math.round(inside.x - inside.width / 2 + (left + right) / 2),
      y: Math.round(inside.y + inside.height / 2 - (top + bottom) / 2),
      width: Math.round(right - left),
      height: Math.round(bottom - top),
    };
  }
  return boxes;
}

/** The usual drawing for so many items: full-width rows as long as these stay large enough to hit, then columns. */
export function usual(names: readonly string[]): string[] {
  const columns = names.length <= 5 ? 1 : names.length <= 10 ? 2 : 3;
  const rows: string[] = [];
  for (let first = 0; first < names.length; first += columns) {
    const row = names.slice(first, first + columns);
    rows.push([...row, ...Array(columns - row.length).fill('.')].join(' '));
  }
  // A short list keeps the row height of a longer one, so that the first items stand still from panel to panel.
  while (rows.length < 4) rows.push('.');
  return rows;
}
