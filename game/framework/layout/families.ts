/**
 * The kinds of panel. A definition lists the panel's items, one a line, in the order in which they are
 * walked and read; the kind gives them their places.
 */
import type { LabelData, NodeData } from '../../../platform/platform';
import { type Box, below, beside, besidePageButtons, drawn, titleOf, usual, view } from './grid';
import { frameOf, type Item, itemNode } from './item';

export type Tag = number | string;

interface Arrangement {
  /** Rows of item names where the usual arrangement doesn't do; see `drawn`. */
  rows?: readonly string[];
  /** True for panels without the top bar: their items stand in the middle of the view. */
  alone?: boolean;
  /** Names a line above the items that is only seen. */
  title?: string;
  /** The tag of that line, where it is always the same. */
  heading?: Tag;
  /** What the panel shows or keeps outside its list; nobody can focus it. */
  outside?: NodeData[];
}

/** A menu, or any other screen with a fixed set of items. */
export function menu(items: readonly Item[], arrangement: Arrangement = {}): NodeData {
  const { rows = usual(items.map((item) => item.name)), alone } = arrangement;
  const { inside, outside } = withTitle(alone ? { ...view, width: beside.width } : beside, arrangement);
  const boxes = drawn(rows, inside);
  return panel(
    items.map((item) => itemNode(item, boxes[item.name])),
    outside,
  );
}

interface Paging extends Omit<Arrangement, 'rows'> {
  /** "demo13" names the slots demo13, demo14 and so on. */
  first?: string;
  slots?: number;
  /** For slots whose names don't follow each other. */
  names?: readonly string[];
  columns?: number;
  /** Height that the rows leave free above them, for headings. */
  above?: number;
}

/** A page of equal rows through which a longer list is shown. */
export function list(row: Omit<Item, 'name'> = {}, paging: Paging = {}): NodeData {
  const { first = 'item1', slots = 5, columns = 1, above = 0, alone } = paging;
  const { inside, outside } = withTitle(alone ? view : besidePageButtons, paging);
  const [, stem, number] = /^(.*?)(\d+)$/.exec(first) ?? ['', first, '1'];
  const { names = Array.from({ length: slots }, (_, slot) => stem + (Number(number) + slot)) } = paging;
  const rows: string[] = [];
  for (let slot = 0; slot < names.length; slot += columns) {
    const line = names.slice(slot, slot + columns);
    rows.push([...line, ...Array(columns - line.length).fill('.')].join(' '));
  }
  const boxes = drawn(rows, { ...inside, y: inside.y - above / 2, height: inside.height - above });
  return panel(
    names.map((name) => itemNode({ ...row, name }, boxes[name])),
    outside,
  );
}

/** A question or notice, and its answers below it. */
export function dialog(items: readonly Item[], { alone, outside = [] }: Arrangement = {}): NodeData {
  const [message, ...answers] = items;
  const middle: Box = { ...(alone ? view : beside), width: 860, height: 480 };
  const rows = [message.name, message.name, answers.map((answer) => answer.name).join(' ')];
  const boxes = drawn(rows, middle);
  const behind: NodeData = {
    name: 'dialog',
    ...middle,
    width: middle.width + 40,
    height: middle.height + 40,
    sprite: { surface: 'panel' },
  };
  return panel(
    items.map((item) => itemNode({ ...item, plain: item === message }, boxes[item.name])),
    [behind, ...outside],
    'shade',
  );
}

/** The usual dialog: the names of its yes and, where there is one, of its no. */
export function question(
  message: string | Item,
  [yes, no]: readonly string[],
  arrangement?: Arrangement,
): NodeData {
  const asked = typeof message === 'string' ? { name: message } : message;
  const refusal = no ? [{ name: no, icon: 'cancel' }] : [];
  return dialog([asked, { name: yes, icon: 'check-mark' }, ...refusal], arrangement);
}

/** A screen on which nothing is chosen: one notice that takes the focus, and a picture that moves while it waits. */
export function notice(item: Item, { outside = [] }: Arrangement = {}): NodeData {
  const box: Box = { x: 0, y: 40, width: 900, height: 300 };
  return panel([itemNode({ plain: true, ...item }, box)], [waitingPicture(), ...outside]);
}

/** Moves while the game waits for an answer. */
export function waitingPicture(): NodeData {
  return {
    name: 'effect',
    y: -230,
    width: 96,
    height: 96,
    active: false,
    sprite: { frame: frameOf('hourglass') },
    clips: { effect: { seconds: 1.2, loop: true, opacity: [255, 90] } },
  };
}

/** A text to read at leisure, in large letters on a sheet of its own. */
export function page(item: string, label = 'Label', arrangement: Arrangement = {}): NodeData {
  const { inside, outside } = withTitle(beside, arrangement);
  const sheet: NodeData = { name: 'sheet', ...inside, sprite: { surface: 'panel' } };
  const text: NodeData = {
    name: label,
    width: inside.width - 120,
    height: inside.height - 60,
    label: { size: 34, lineHeight: 50, align: 'left' },
  };
  const read = itemNode({ name: item, labels: [], plain: true, parts: () => [text] }, inside);
  return panel([read], [sheet, ...outside]);
}

/** A number typed key by key; the keys stand as on a telephone. */
export function digitPad(keys: readonly Item[], typed: NodeData): NodeData {
  const digits = Array.from('1234567890', (text): Item => ({ name: text, text }));
  const items = [...digits, ...keys];
  const [left, right, below] = keys.map((key) => key.name);
  const rows = [typed.name, '1 2 3', '4 5 6', '7 8 9', `${left} 0 ${right}`, below];
  const boxes = drawn(rows, { ...beside, width: 720 });
  return panel(
    items.map((item) => itemNode(item, boxes[item.name])),
    [
      { name: 'sheet', ...boxes[typed.name], sprite: { surface: 'panel' } },
      { ...typed, ...boxes[typed.name] },
    ],
  );
}

/** Where the items have room, and what else there is. */
function withTitle(
  whole: Box,
  { title, heading, outside = [] }: Arrangement,
): { inside: Box; outside: NodeData[] } {
  if (title === undefined && heading === undefined) return { inside: whole, outside };
  const place = titleOf(whole);
  const { width, height } = place;
  const label: LabelData = { size: 32, align: 'left', tone: 'accent', ...(heading && { tag: heading }) };
  const line: NodeData = {
    name: title ?? 'heading',
    ...place,
    children: [{ name: 'Label', width, height, label }],
  };
  return { inside: below(whole), outside: [line, ...outside] };
}

/** The panel itself: a ground that covers and shields what lies below, and the list. */
function panel(
  items: NodeData[],
  outside: NodeData[] = [],
  surface: 'ground' | 'shade' = 'ground',
): NodeData {
  const size = { width: 1920, height: 1080 };
  const ground: NodeData = {
    name: 'ground',
    ...size,
    sprite: { surface },
    components: { TouchShield: {} },
  };
  return {
    name: 'panel',
    ...size,
    children: [ground, ...outside, { name: 'Layout', ...size, children: items }, ownFrame()],
  };
}

/** For scenes without the shared menus, whose frame goes around the focused item elsewhere. */
function ownFrame(): NodeData {
  return { name: 'MainRangeIcon', active: false, sprite: { surface: 'frame' } };
}
