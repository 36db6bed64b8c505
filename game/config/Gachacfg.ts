/** The pools of the lucky draw, each open for some days. Two kinds take turns: one for guns, one for armour. */
import { day } from './numbers';
import { byId, range, triples, wordsOf } from './rows';
import { weeks } from './shops/weeks';

export interface GachaRow {
  id: number;
  /** The pool is open between these two seconds. */
  beginTime: number;
  endTime: number;
  /** The ticket for one draw, and what is paid for one that is missing. */
  types1: number;
  ids1: number;
  counts1: number;
  types2: number;
  ids2: number;
  counts2: number;
  /** Common prizes and rare ones. Their chances are in hundredths of a per cent, and make 10,000 together. */
  pools1types: number[];
  pools1ids: number[];
  pools1counts: number[];
  showprobability1: number[];
  pools2types: number[];
  pools2ids: number[];
  pools2counts: number[];
  showprobability2: number[];
  /** What the screen shows, and the prizes that it names. */
  showtypes: number[];
  showids: number[];
  showcounts: number[];
  ttstypes: number[];
  ttsids: number[];
}

const entryPass = 206004;
const blueprints = [201001, 201002, 201003, 202001, 202002, 202003, 203001, 203002, 203003];
const armours = [204001, 204002, 204003];

const kitChances = `
121.55 128.35 131.75 135.15 137.7 139.4 141.95 143.65 146.2 147.9 149.6 151.3 153 154.7 156.4 157.25 158.95 160.65
161.5 163.2 164.9 166.6 167.45 169.15 170 171.7 172.55 174.25 175.95 176.8 177.65 179.35 180.2 181.9 182.75 184.45
185.3 186.15 187.85 188.7 189.55 191.25 192.1
`;

const kinds = {
  guns: {
    ticket: 206001,
    common: passes(range(200001, 200015), '25,3,3,3,50 20,2,2,2,40 15,1,1,1,30'),
    commonChances: [629, ...wordsOf(kitChances).map(Number), 219.3],
    rare: passes(blueprints, '2,1,1 3,2,2 4,3,3'),
    rareChances: [...Array<number>(26).fill(55.2), 64.8],
    shown: `2:201002x4 2:201003x4 2:202002x4 2:202003x4 2:203002x4 2:203003x4 2:201003x3 2:202003x3 2:203003x3
      1:3x10000 1:3x100000 2:206004x1 2:201002x2`,
    featured: blueprints,
  },
  armour: {
    ticket: 206002,
    common: passes(range(200016, 200019), '3 4 5 6 2'),
    commonChances: [...range(0, 18).map((step) => 229.5 + 17 * step), 637.5],
    rare: passes(armours, '2,1,1 2,2,2 3,1,1 3,2,2 4,3,3'),
    rareChances: [...Array<number>(14).fill(99.9), 101.4],
    shown: `2:206004x1 2:204002x3 2:204003x3 2:204001x3 2:204002x2 2:204003x2 2:204001x3 2:204002x1 2:204003x1
      1:3x10000 1:3x100000 2:204003x3 2:204001x2`,
    featured: armours,
  },
};

type Opening = [begin: number, days: number, kind: keyof typeof kinds];

const openings: Opening[] = [
  [1752595200, 1, 'guns'],
  [1752681600, 2, 'guns'],
  [1752854400, 2, 'armour'],
  [1753200000, 2, 'guns'],
  [1753372800, 2, 'armour'],
  [1753891200, 2, 'guns'],
  [1754064000, 2, 'armour'],
  [1754236800, 1, 'guns'],
  [1754323200, 1, 'armour'],
  [1754409600, 1, 'guns'],
  [1754496000, 1, 'armour'],
  [1754668800, 1, 'guns'],
  [1754755200, 1, 'armour'],
  // From the end of 2025 on a pool is always open, each for a week.
  ...weeks.map((begin, week): Opening => [begin, 7, week % 2 ? 'armour' : 'guns']),
];

export const Gachacfg: Record<number, GachaRow> = byId(
  openings.map((opening, place) => pool(place + 1, opening)),
);

function pool(id: number, [beginTime, days, kind]: Opening): GachaRow {
  const { ticket, common, commonChances, rare, rareChances, shown, featured } = kinds[kind];
  const ttsids = id <= 3 ? featured : [entryPass, ...featured];
  return {
    id,
    beginTime,
    endTime: beginTime + days * day - 1,
    ...{ types1: 2, ids1: ticket, counts1: 1, types2: 1, ids2: 1, counts2: 10 },
    ...triples(`1:3x10000 1:3x100000 2:${entryPass}x1 ${common}`, 'pools1types', 'pools1ids', 'pools1counts'),
    showprobability1: [425, 85, 85, ...commonChances],
    ...triples(rare, 'pools2types', 'pools2ids', 'pools2counts'),
    showprobability2: rareChances,
    ...triples(shown, 'showtypes', 'showids', 'showcounts'),
    ttstypes: ttsids.map(() => 2),
    ttsids,
  };
}

/** All items once for each pass; the counts of a pass repeat along the items. */
function passes(items: readonly number[], countsByPass: string): string {
  const pass = (counts: string[]) => items.map((item, place) => `2:${item}x${counts[place % counts.length]}`);
  return countsByPass
    .split(' ')
    .flatMap((counts) => pass(counts.split(',')))
    .join(' ');
}
