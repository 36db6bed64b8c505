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
}

export function itemNode(item: Item, box: Box): NodeData {
  const { width, height } = box;
  const ground: NodeData = {
    name: 'sunbtn',
    width,
    height,
    ...(!item.plain && { sprite: { surface: 'item' } }),
  };
  const { picture, text, upright } = arrange(item, box);
  return {
    name: item.name,
    rest: 'item',
    ...box,
    children: [
      ground,
      ...pictures(item, picture),
      ...lines(item, text, upright),
      ...(item.parts?.(box) ?? []),
    ],
  };
}

/** A wide item has its picture beside the words, a tall one above them. */
function arrange({ icon, plain, above = 0 }: Item, { width, height }: Box) {
  const side = icon === undefined ? 0 : Math.min(80, Math.round(Math.min(width, height) * 0.45));
  // In a list the words begin below each other, whether there are pictures or not.
  const isRow = side > 0 ? width >= height * 2 : width >= height * 5 && !plain;
  if (isRow) {
    const picture: Box = { x: Math.round(side / 2 + 20 - width / 2), y: 0, width: side, height: side };
    const left = side > 0 ? side + 40 : 30;
    const right = 20;
    const text: Box = {
      x: (left - right) / 2,
      y: above / -2,
      width: width - left - right,
      height: height - above - 16,
    };
    return { picture, text, upright: false };
  }
  // Picture and words stand around the middle together.
  const top = side === 0 ? height / 2 - 8 : -0.08 * side - 4;
  const bottom = 8 - height / 2;
  const picture: Box = { x: 0, y: Math.round(0.42 * side), width: side, height: side };
  const margin = width > 600 ? 30 : 10;
  const text: Box = {
    x: 0,
    y: (top - above + bottom) / 2,
    width: width - 2 * margin,
    height: top - above - bottom,
  };
  return { picture, text, upright: true };
}

function pictures({ icon = {} }: Item, place: Box): NodeData[] {
  const named = typeof icon === 'string' ? { icon } : icon;
  return Object.entries(named).map(([name, frame], index) => ({
    name,
    ...place,
    sprite: { frame: frameOf(frame) },
    ...(index > 0 && { active: false }),
  }));
}

/** The first line is the largest, and the only one that isn't quiet. */
function lines(item: Item, { x, y, width, height }: Box, upright: boolean): NodeData[] {
  const { labels = ['Label'] } = item;
  const line = height / labels.length;
  const largest = Math.min(38, line * (labels.length > 1 ? 0.72 : 0.5), width / (upright ? 6.5 : 5.2));
  const size = Math.round(Math.max(18, largest));
  const align = upright ? 'center' : 'left';
  return labels.map((name, index) => ({
    name,
    x: Math.round(x),
    y: Math.round(y + height / 2 - line * (index + 0.5)),
    width: Math.round(width),
    height: Math.round(line),
    label:
      index === 0
        ? { size, align, ...caption(item) }
        : { size: Math.max(20, size - 8), align, tone: 'quiet' },
  }));
}

function caption({ tag, text }: Item): LabelData {
  if (tag !== undefined) return { tag };
  return text === undefined ? {} : { text };
}

/** A line for the voice alone, where the eye finds the same in pictures or in pieces. */
export function unseen(name: string): NodeData {
  return { name, active: false, label: {} };
}

/** The game's own icons need no path. */
export function frameOf(icon: string): string {
  return icon.includes('/') ? icon : `image/icons#${icon}`;
}
