/** What many tables are made with. */

/** A table as the game looks it up: rows by their id. */
export function byId<Row extends { id: number }>(rows: readonly Row[]): Record<number, Row> {
  return Object.fromEntries(rows.map((row) => [row.id, row]));
}

/** The same for the few tables whose ids are names. */
export function byName<Row extends { id: string }>(rows: readonly Row[]): Record<string, Row> {
  return Object.fromEntries(rows.map((row) => [row.id, row]));
}

/** The numbers from the first to the last. */
export function range(first: number, last: number, step = 1): number[] {
  return Array.from({ length: (last - first) / step + 1 }, (_, place) => first + place * step);
}

/** The words of a listing whose lines mean nothing. */
export function wordsOf(listing: string): string[] {
  return listing.match(/\S+/g) ?? [];
}

/** Every line of a listing as its words. */
export function listed(lines: string): string[][] {
  return lines.trim().split('\n').map(wordsOf);
}

/** The same where all words are numbers. */
export function listedNumbers(lines: string): number[][] {
  return listed(lines).map((line) => line.map(Number));
}

/** "2:200001x50" as its kind, id and count. */
export function triple(item: string): number[] {
  return item.split(/[:x]/).map(Number);
}

/**
 * Rewards, prices and choices: "2:200001x50 1:3x5000" is fifty of the common item 200001 and 5,000 gold.
 * The kinds are 1 money and counters, 2 common items, 3 arms, 4 packages, 5 choice packages, 6 pieces, 7 cards
 * and 9 medals. Tables hold them as three lists of one length, some under names of their own.
 */
export function triples(items: string): Record<keyof Triples, number[]>;
export function triples<Name extends string>(
  items: string,
  ...names: [kinds: Name, ids: Name, counts: Name]
): Record<Name, number[]>;
export function triples(items: string, kinds = 'types', ids = 'ids', counts = 'counts') {
  const entries = wordsOf(items).map(triple);
  const column = (place: number) => entries.map((entry) => entry[place]);
  return { [kinds]: column(0), [ids]: column(1), [counts]: column(2) };
}

/** The id of the row for one level of an arm, a part or a track: behind the owner's id, three digits for the level. */
export function levelKey(owner: number, level: number): number {
  return owner * 1000 + level;
}

/** One row for each level of an owner. */
export function levelRows<Row extends object>(
  owner: number,
  top: number,
  row: (level: number) => Row,
): (Row & { id: number; level: number })[] {
  return range(1, top).map((level) => ({ id: levelKey(owner, level), level, ...row(level) }));
}

/** A price or a reward as tables hold it. */
export interface Triples {
  types: readonly number[];
  ids: readonly number[];
  counts: readonly number[];
}

/** So many of one thing: a reward, a price, a possession. */
export interface Amount {
  type: number;
  id: number;
  count: number;
}

/** A price or a reward, thing by thing. */
export function amountsOf({ types, ids, counts }: Triples): Amount[] {
  return amountsIn(types, ids, counts);
}

/** The same for a row that has other names for its three lists. */
export function amountsIn(
  types: readonly number[],
  ids: readonly number[],
  counts: readonly number[],
): Amount[] {
  return types.map((type, place) => ({ type, id: ids[place], count: counts[place] }));
}
