/** Panels that several battles have. Those without the top bar keep its room free for the return item. */
import type { NodeData } from '../../../platform/platform';
import { list, menu } from '../../framework/layout/families';
import { type Box, topBar } from '../../framework/layout/grid';
import { type Item, itemNode } from '../../framework/layout/item';
import { card, line, picture, places, sheet, unseen } from './parts';

/** Stands where the top bar would. */
const emblem = (icon: string): NodeData => ({ ...picture('emblem', icon, topBar.x, -30, 260), opacity: 60 });

export function matching(icon: string, others: Item[] = []): NodeData {
  const waitTime = card('waitTime', (box) => [
    sheet(box),
    unseen('Label1'),
    line('show1', { y: 40, width: 600, height: 170 }, { size: 140, align: 'center', tone: 'accent' }),
    line('show2', { y: -110, width: 900, height: 50 }, { size: 36, align: 'center' }),
  ]);
  const rows = ['waitTime', 'waitTime', 'waitTime', ...others.map(({ name }) => name)];
  return menu([waitTime, ...others], { rows, outside: [emblem(icon)] });
}

/** `own` are the items that only this battle's room has; they share a row. */
export function teamRoom(icon: string, own: Item[]): NodeData {
  const place = (name: string): Item => ({ name, icon: 'image/people/touxiangPlist#touxiang', plain: true });
  const seats = ['leader', 'mem1', 'mem2'];
  return menu(
    [
      { name: 'demo13', icon: 'winchester-rifle', plain: true },
      ...seats.map((name) => framed(place(name))),
      ...own,
      { name: 'switch', icon: 'image/battle/new/gameGDBattle1Plist#quankai' },
      { name: 'demo14', icon: 'exit-door', tag: 'lobby_leave' },
    ],
    {
      rows: [
        'demo13',
        seats.join(' '),
        seats.join(' '),
        own.map(({ name }) => name).join(' '),
        'switch demo14',
      ],
      outside: [emblem(icon)],
    },
  );
}

function framed(item: Item): Item {
  return { ...item, parts: (box) => [{ ...sheet(box), drawOrder: -1 }] };
}

export function invitations(): NodeData {
  const checkBox = ({ width }: Box): NodeData => ({
    name: 'toggle',
    ...{ x: width / 2 - 60, width: 64, height: 64 },
    sprite: { surface: 'panel' },
    children: [picture('checkmark', 'check-mark', 0, 0, 48)],
  });
  const send = itemNode(
    { name: 'yaoqing', icon: 'love-letter', tag: 2070032 },
    { ...topBar, y: -210, height: 260 },
  );
  return list(
    {
      icon: { avatar: 'image/people/touxiangPlist#touxiang', send: 'love-letter' },
      parts: (box) => [checkBox(box)],
    },
    { first: 'demo13', slots: 4, title: 'title', outside: [send] },
  );
}

/** One fight a row: a mark for who has won, the other's name, what has changed hands, and the points. */
export function pointsRows(slots: number, columns: number, drops: number): NodeData {
  const parts = ({ width }: Box): NodeData[] => [
    unseen('Label'),
    picture('biaoshi', 'crossed-swords', 45 - width / 2, 0, 52),
    line('string1', { x: 175 - width / 2, width: 180 }),
    ...places(drops, 315 - width / 2, 0, 76),
    picture('biaoshi1', 'crossed-swords', width / 2 - 140, 0, 44),
    line('string2', { x: width / 2 - 60, width: 96 }),
  ];
  return list({ labels: [], parts }, { first: 'demo13', slots, columns, title: 'title' });
}

/** For a panel that is never seen. */
export function nothing(): NodeData {
  return { name: 'panel' };
}
