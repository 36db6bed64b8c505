/** Items that the lobbies and the results of several battles have. */
import { range } from '../../config/rows';
import type { Item } from '../../framework/layout/item';
import { arranged, aside, heard, type Part, place, words } from '../../framework/layout/parts';

/** An item that is only read stands on a sheet, where a button has its surface. */
export function onSheet(item: Item): Item {
  return {
    ...item,
    plain: true,
    parts: (box) => [
      { name: 'sheet', width: box.width, height: box.height, drawOrder: -1, sprite: { surface: 'panel' } },
      ...(item.parts?.(box) ?? []),
    ],
  };
}

/** The places "item1", "item2" and so on for the icons of things: their names in a row, and the parts. */
export function places(count: number): { row: string; parts: Record<string, Part> } {
  const names = range(1, count).map((number) => `item${number}`);
  return { row: names.join(' '), parts: Object.fromEntries(names.map((name) => [name, place])) };
}

/** Figures side by side, each below its caption: "Label1" over "Label5", "Label2" over "Label6" and so on. */
export function figures(count: number): { rows: string[]; parts: Record<string, Part> } {
  const numbers = range(1, count);
  const pairs = numbers.flatMap((number) => [
    [`Label${number}`, aside(24, { align: 'center' })],
    [`Label${number + 4}`, words(34, { align: 'center' })],
  ]);
  return {
    rows: [0, 4].map((step) => numbers.map((number) => `Label${number + step}`).join(' ')),
    parts: Object.fromEntries(pairs),
  };
}

// Lobbies

const about = { Label1: words(36, { tone: 'accent' }), Label3: words(28) };

/** The player's fire power, and what the battle is about. */
export const rule = onSheet({ name: 'rule', ...arranged(['Label1', 'Label3'], about) });

/** The same with the tickets that he holds: their name, then their number. */
export const ruleWithTickets = onSheet({
  name: 'rule',
  ...arranged(['Label1', 'Label3', 'item1 Label4 Label4 Label4 Label2 . . . . . . . .'], {
    ...about,
    item1: place,
    Label4: aside(28),
    Label2: words(28),
  }),
});

export const prizes = onSheet({
  name: 'reward',
  ...arranged(
    ['Label0 ', 'names '].map((name) => name.repeat(9) + places(4).row),
    { Label0: words(28), Label1: heard, names: aside(22), ...places(4).parts },
  ),
});

export const boards: Item = { name: 'demo15', icon: 'podium' };
export const loadout: Item = { name: 'demo16', icon: 'winchester-rifle' };
export const rules: Item = { name: 'demo18', icon: 'scroll-unfurled' };

/** The way into the battle; beside it the entries left and, on a second line, its hours. */
export function start(name: string): Item {
  const { parts } = arranged(['. Label2'], { Label2: aside(26, { align: 'right' }) });
  return { name, icon: 'crossed-swords', labels: ['Label1'], parts };
}

// Results

export function outcome(icon: Item['icon']): Item {
  return { name: 'demo13', icon, plain: true };
}

export function report(count: number): Item {
  const { rows, parts } = figures(count);
  return onSheet({ name: 'demo14', ...arranged(rows, parts) });
}

export const rewards = onSheet({
  name: 'demo12',
  ...arranged(['string1', places(10).row, places(10).row], {
    string1: words(28),
    ...places(10).parts,
    Label3: heard,
  }),
});

export const pointsLog: Item = { name: 'demo15', icon: 'checklist' };
