/*
 * Walks a `FocusList` through scripted steps and compares where the focus lands with one expected
 * line of text. The walks are data: `heardOn` builds a new list for a walk, takes its steps in
 * order on that one list, and notes the focus after each. A last test swaps the rows under a focus
 * that stands still. No panel runs here, as the items are plain objects with the few members the
 * list reads.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Node } from '../../platform/platform';
import { FocusList } from './focusList';

/** Items stand in a column, 10 high and 10 apart; the top bar's to the left of them, the return item below. */
const item = (name: string, x: number, y: number) => {
  // `covers` allows 5, half an item's size, to each side of this centre. A point at y 20 is 0 away
  // from item1 but 20 from item0, so a touch can't match two neighbours.
  const toLocal = (point: { x: number; y: number }) => ({ x: point.x - x, y: point.y - y });
  return { name, active: true, width: 10, height: 10, toLocal } as unknown as Node;
};
const slots = (count: number) =>
  Array.from({ length: count }, (_, place) => item(`item${place}`, 0, place * 20));
const topBar = [item('main', -50, 0), item('gold', -50, 20)];
const back = item('return', 0, -20);

interface Walk {
  /** Without rows: a plain list of three items. */
  rows?: number;
  /**
   * 'no top bar' still has the return item, which changes what a step past the last row does.
   */
  menus?: 'both' | 'none' | 'no top bar';
  start?: number;
  /** "<" and ">" are steps, "+" and "-" turn the page; "main" and the like are explored. */
  way: string;
  /** Where the focus goes: a row's number or an item's name; "!" is a denied step, "=" a silent one. */
  heard: string;
}

/**
 * Five slots split 12 rows into 0 to 4, 5 to 9, and 10 to 11. Exploring item2 from row 6 gives 5 +
 * 2 = 7, for the page stays. A step left from the return item goes to the last row of the page
 * shown: 5 + 5 - 1 = 9, or 10 + 2 - 1 = 11 on the short page.
 */
const walks: Record<string, Walk[]> = {
  'a plain list ends at the return item, on both sides without a way round': [
    { way: '< > > > >', heard: '!item0 item1 item2 return !return' },
    { menus: 'none', way: '> > >', heard: 'item1 item2 !item2' },
  ],
  'a paged list goes on from page to page': [
    { rows: 12, start: 4, way: '> < <', heard: '5 4 3' },
    { rows: 12, way: '<', heard: '!0' },
  ],
  'an empty list has its return item': [{ rows: 0, way: '>', heard: '!return' }],
  'the return item follows the last row, and leads back to it': [
    { rows: 12, start: 10, way: '> > > <', heard: '11 !return !return 11' },
    { rows: 10, start: 9, way: '> <', heard: '!return 9' },
    { rows: 12, start: 11, menus: 'no top bar', way: '>', heard: '=11' },
  ],
  'the page buttons stop at both ends': [{ rows: 12, start: 3, way: '- + + + -', heard: '!3 5 10 !10 5' }],
  'the top bar is walked by itself, and the list keeps its page': [
    { rows: 12, start: 6, way: 'main < > > item2', heard: 'main !main gold !gold 7' },
    { way: 'gold item1 > >', heard: 'gold item1 item2 return' },
  ],
  'the return item can be found by touch on any page': [
    { rows: 12, start: 6, way: 'return <', heard: 'return 9' },
    { rows: 12, start: 6, menus: 'no top bar', way: 'return >', heard: 'return 10' },
    { rows: 12, start: 11, way: 'return <', heard: 'return 11' },
  ],
  'a finger on the focused item, or on nothing, changes nothing': [
    { way: 'item0 nothing', heard: '!item0 !item0' },
  ],
};

for (const [rule, cases] of Object.entries(walks)) {
  test(rule, () => {
    for (const walk of cases)
      assert.equal(heardOn(walk), walk.heard, `${walk.rows ?? 'no'} rows: ${walk.way}`);
  });
}

function heardOn({ rows, menus = 'both', start = 0, way }: Walk): string {
  const list = new FocusList<number>();
  const own = slots(rows === undefined ? 3 : 5);
  // Set before `gather`, which looks at the rows to choose the items. Zero rows are an empty array
  // and not null, so the slots drop out and only the return item is left.
  if (rows !== undefined) list.rows = Array.from({ length: rows }, (_, row) => row);
  list.gather(own, menus === 'both' ? topBar : [], menus === 'none' ? null : back);
  // Comes after `gather`, because the page depends on the number of slots: row 10 with five slots
  // is page 2, place 0.
  list.focusRow(start);
  const places: Record<string, { x: number; y: number }> = {
    nothing: { x: 500, y: 0 },
    return: { x: 0, y: -20 },
  };
  for (const [place, { name }] of own.entries()) places[name] = { x: 0, y: place * 20 };
  for (const [place, { name }] of topBar.entries()) places[name] = { x: -50, y: place * 20 };

  const doing = (step: string): string => {
    if (step === '<') return list.stepLeft();
    if (step === '>') return list.stepRight();
    const moved =
      step === '+' || step === '-' ? list.turnPage(step === '+' ? 1 : -1) : list.focusAt(places[step]);
    // A touch on nothing, or on the item that has the focus, counts as a denied step.
    return moved ? 'moved' : 'stopped';
  };
  const marks: Record<string, string> = { moved: '', stopped: '!', silent: '=' };
  return way
    .split(' ')
    .map((step) => {
      const mark = marks[doing(step)];
      // `focusedRow` is -1 in a plain list, on the top bar and on the return item; the name stands
      // in there.
      return mark + (list.focusedRow >= 0 ? list.focusedRow : list.focused?.name);
    })
    .join(' ');
}

test('other rows come in under the focus, which moves only when its row is gone', () => {
  // Row 11 of 12 is on page 2. With 8 rows left it is clamped to 7, page 1 and place 2; with none,
  // the return item is all there is to focus.
  const cases: [focused: number, rows: number, then: number | string][] = [
    [6, 20, 6],
    [11, 8, 7],
    [11, 0, 'return'],
  ];
  for (const [focused, rows, then] of cases) {
    const list = new FocusList<number>();
    list.rows = Array(12).fill(0);
    list.gather(slots(5), topBar, back);
    list.focusRow(focused);
    list.changeRows(Array(rows).fill(0));
    assert.equal(list.focusedRow >= 0 ? list.focusedRow : list.focused?.name, then);
  }
});
