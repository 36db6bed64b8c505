/** Panels that several battles have. Those without the top bar keep its room free for the return item. */
import type { NodeData } from '../../../platform/platform';
import { list, menu } from '../../framework/layout/families';
import { topBar } from '../../framework/layout/grid';
import { type Item, itemNode } from '../../framework/layout/item';
import { arranged, heard, picture, words } from '../../framework/layout/parts';
import { onSheet, places } from './items';

const avatar = 'image/people/touxiangPlist#touxiang';

/** Stands where the top bar would. */
const emblem = (icon: string): NodeData => ({
  name: 'emblem',
  x: topBar.x,
  opacity: 60,
  ...picture(260, icon),
});

const rowOf = (items: Item[]) => items.map(({ name }) => name).join(' ');

export function matching(icon: string, others: Item[] = []): NodeData {
  const waitTime = onSheet({
    name: 'waitTime',
    ...arranged(['.', 'show1', 'show1', 'show2', '.'], {
      Label1: heard,
      show1: words(140, { align: 'center', tone: 'accent' }),
      show2: words(36, { align: 'center' }),
    }),
  });
  const rows = ['waitTime', 'waitTime', 'waitTime', ...others.map(({ name }) => name)];
  return menu([waitTime, ...others], { rows, outside: [emblem(icon)] });
}

/** `own` are the items that only this battle's room has. */
export function teamRoom(icon: string, own: Item[]): NodeData {
  const seats = ['leader', 'mem1', 'mem2'].map((name) => onSheet({ name, icon: avatar }));
  return menu(
    [
      { name: 'demo13', icon: 'winchester-rifle', plain: true },
      ...seats,
      ...own,
      { name: 'switch', icon: 'image/battle/new/gameGDBattle1Plist#quankai' },
      { name: 'demo14', icon: 'exit-door', tag: 'lobby_leave' },
    ],
    { rows: ['demo13', rowOf(seats), rowOf(seats), rowOf(own), 'switch demo14'], outside: [emblem(icon)] },
  );
}

export function invitations(): NodeData {
  const checkmark = { name: 'checkmark', ...picture(48, 'check-mark') };
  const { parts } = arranged(['. . . . . . . toggle'], {
    toggle: { width: 64, height: 64, sprite: { surface: 'panel' }, children: [checkmark] },
  });
  const send = itemNode(
    { name: 'yaoqing', icon: 'love-letter', tag: 2070032 },
    { ...topBar, y: -210, height: 260 },
  );
  return list(
    { icon: { avatar, send: 'love-letter' }, parts },
    { first: 'demo13', slots: 4, title: 'title', outside: [send] },
  );
}

/** One fight a row: a mark for who has won, the other's name, what has changed hands, and the points. */
export function pointsRows(slots: number, columns: number, drops: number): NodeData {
  const loot = places(drops);
  const row = ['biaoshi string1 string1 string1', loot.row, 'biaoshi1 string2'].filter(Boolean).join(' ');
  const fight = arranged([row], {
    Label: heard,
    biaoshi: picture(52),
    string1: words(28),
    ...loot.parts,
    biaoshi1: picture(44),
    string2: words(26),
  });
  return list(fight, { first: 'demo13', slots, columns, title: 'title' });
}

/** For a panel that is never seen. */
export function nothing(): NodeData {
  return { name: 'panel' };
}
