/** What the guide book holds, by category. */
import { type IllustrateRow, illustratecfg } from '../config/illustratecfg';

export const categories = { instructions: 1, sounds: 2, questions: 3 } as const;

/** One line of a category's list: a page to read, or a group of sounds. */
export type Entry = readonly [IllustrateRow, ...IllustrateRow[]];

/** Rows that share a title are one entry; the titles give the order. */
export function entriesOf(category: number): Entry[] {
  const entries = new Map<number, [IllustrateRow, ...IllustrateRow[]]>();
  for (const row of Object.values(illustratecfg)) {
    if (row.types !== category) continue;
    const entry = entries.get(row.items);
    if (entry) entry.push(row);
    else entries.set(row.items, [row]);
  }
  return [...entries.values()].sort(([one], [other]) => one.items - other.items);
}
