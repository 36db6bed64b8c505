/** What the reward mails bring, by rank and season. */
import { byId, range, triples } from './rows';

interface MailRow {
  id: number;
  types: number[];
  ids: number[];
  count: number[];
}

const gold = '1:3';
const diamond = '1:1';
const weekly = [50000, 40000, 35000, 25000, 15000, 10000, 10000, 5000];
const material = [300, 200, 150, 100, 80, 50, 30, 20];

/**
 * Neighbouring rows that bring the same things in other amounts, the best place first.
 * A list that is shorter than the first leaves its thing out of the last rows.
 */
function places(first: number, things: Record<string, number[]>): MailRow[] {
  const lists = Object.entries(things);
  return lists[0][1].map((_, place) => {
    const items = lists.filter(([, counts]) => place < counts.length);
    return row(first + place, items.map(([thing, counts]) => `${thing}x${counts[place]}`).join(' '));
  });
}

const row = (id: number, items: string): MailRow => ({ id, ...triples(items, 'types', 'ids', 'count') });

export const Mailcfg: Record<number, MailRow> = byId([
  ...places(1001, {
    [gold]: [20000, 20000, 20000, 15000, 12000, 10000, 8000, 5000],
    '4:300001': [5, 3, 1, 1, 1, 1, 1, 1],
  }),
  ...places(1101, {
    [gold]: [20000, 20000, 20000, 15000, 15000, 10000, 10000, 5000],
    '4:300001': [10, 9, 8, 6, 5, 4, 3, 2],
  }),
  // Kept free for rewards to come.
  ...[...range(1201, 1232), ...range(1236, 1239)].map((id) => row(id, '')),
  row(1233, '2:205015x5 2:205016x5 1:3x15000 2:200016x30 2:205001x5 2:205002x5'),
  row(1234, '1:5x60 2:205001x15 1:3x30000 2:200017x30 2:205015x15 2:205016x15 2:205002x15'),
  row(1235, '4:300005x1'),
  ...places(1301, { [gold]: [10000, 8000, 5000, 5000], '4:300001': [3, 2, 1] }),
  // Season tiers, the lowest first.
  ...places(1401, {
    [gold]: [5, 8, 10, 10, 15, 20, 25, 30, 35, 40, 50, 60, 70, 80, 90].map((thousands) => thousands * 1000),
    '4:300024': [1, 2, 3, 5, 8, 12, 15, 18, 21, 25, 30, 35, 40, 45, 50],
  }),
  ...places(1511, { '2:200001': material, [gold]: weekly }),
  ...places(1521, { '9:101': [120, 100, 80, 60, 40, 30, 20, 10], '2:200006': material, [gold]: weekly }),
  ...places(1531, { '2:200011': material, [gold]: weekly }),
  ...places(1541, {
    [diamond]: [3888, 2888, 1888, 1588, 1088, 888, 788, 688],
    [gold]: weekly,
    '4:300023': [30, 25, 20, 15, 12, 10, 8, 3],
    '4:300001': [15, 12, 10, 8, 6, 4, 2, 1],
  }),
  ...[1611, 1621, 1631].flatMap((first) =>
    places(first, { [gold]: [50000, 50000, 2000], '4:300002': [10, 5, 2] }),
  ),
  ...places(1641, { [gold]: [50000, 40000, 30000], '4:300002': [15, 7, 3] }),
  ...places(1701, { '9:101': [200, 100, 60, 40, 20, 10] }),
]);
