/** One item of a list: a surface that sighted players press, an icon, and the lines that a voice reads. */
import type { LabelData, NodeData } from '../../../platform/platform';
import type { Box } from './grid';

export interface Item {
  name: string;
  /**
   * One of the game's icons ("barracks"), or a frame of an atlas ("image/message/mailPlist#weilingqu").
   * Several pictures share the place, each under a name of its own; the first is there until the panel shows another.
   */
  icon?: string | Record<string, string>;
  /** The caption, where the panel doesn't write it itself. */
  tag?: number | string;
  text?: string;
  /** The spoken lines in the order in which they are read; a name without "Label" is only seen. */
  labels?: readonly string[];
  /** Only read, never pressed. */
  plain?: boolean;
  /** Whatever else the panel looks for in the item; places count from the item's middle. */
  parts?: (box: Box) => NodeData[];
  /** Height that the lines leave free above them, for the parts. */
  above?: number;
  hidden?: boolean;
}

export function itemNode(item: Item, box: Box): NodeData {
  const { width, height } = box;
  const { labels = ['Label'], above = 0 } = item;
  const side = item.icon === undefined ? 0 : Math.min(80, Math.round(Math.min(width, height) * 0.45));
  const upright = side === 0 || width < height * 2;
  // Icon and words stand around the middle together.
  const top = side === 0 ? height / 2 - 8 : -0.08 * side - 4;
  const text: Box = upright
    ? { x: 0, y: (top - above - height / 2 + 8) / 2, width: width - 10, height: top - above + height / 2 - 8 }
    : { x: side / 2 + 10, y: above / -2, width: width - side - 60, height: height - above - 16 };
  const line = text.height / labels.length;
  const largest = Math.min(38, line * (labels.length > 1 ? 0.66 : 0.5), text.width / (upright ? 6.5 : 5.2));
  const size = Math.round(Math.max(18, largest));

  const children: NodeData[] = [
    { name: 'sunbtn', width, height, ...(!item.plain && { sprite: { surface: 'item' } }) },
  ];
  const icons =
    typeof item.icon === 'object' ? item.icon : item.icon !== undefined ? { icon: item.icon } : {};
  Object.entries(icons).forEach(([name, icon], place) => {
    children.push({
      name,
      x: upright ? 0 : Math.round(side / 2 + 20 - width / 2),
      y: upright ? Math.round(0.42 * side) : 0,
      width: side,
      height: side,
      sprite: { frame: frameOf(icon) },
      ...(place > 0 && { active: false }),
    });
  });
  labels.forEach((name, index) => {
    const label: LabelData = { size: index === 0 ? size : Math.max(20, size - 6) };
    label.align = upright ? 'center' : 'left';
    if (index === 0) Object.assign(label, caption(item));
    else label.tone = 'quiet';
    const y = Math.round(text.y + text.height / 2 - line * (index + 0.5));
    children.push({
      name,
      x: Math.round(text.x),
      y,
      width: Math.round(text.width),
      height: Math.round(line),
      label,
    });
  });
  children.push(...(item.parts?.(box) ?? []));
  return { name: item.name, ...box, ...(item.hidden && { active: false }), children };
}

function caption({ tag, text }: Item): LabelData {
  if (tag !== undefined) return { tag };
  return text === undefined ? {} : { text };
}

/** The game's own icons need no path. */
export function frameOf(icon: string): string {
  return icon.includes('/') ? icon : `image/icons#${icon}`;
}
