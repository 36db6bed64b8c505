/** Friends: menus, the lists of players, a profile, and gifts of energy. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { dialog, list, menu } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';
import { unseen } from '../framework/layout/item';

/** Items by the number in their names, each with its icon. */
const choices = (icons: [number, string][], title?: string) => () =>
  menu(
    icons.map(([number, icon]) => ({ name: `demo${number}`, icon })),
    { title },
  );

/** These menus say whom they are about. */
const about = (icons: [number, string][]) => choices(icons, 'title');

const players =
  (...more: string[]) =>
  () =>
    list({ labels: [], parts: (box) => playerRow(box, more) }, { first: 'demo13' });

const stranger: [number, string][] = [
  [13, 'id-card'],
  [14, 'chat-bubble'],
  [15, 'shaking-hands'],
  [16, 'cancel'],
];

export const prefabs: Record<string, NodeSource> = {
  'ui/friend/FriendMainPanel': choices([
    [13, 'three-friends'],
    [15, 'cancel'],
    [14, 'shaking-hands'],
    [16, 'magnifying-glass'],
  ]),
  'ui/friend/FriendPanel': choices([
    [13, 'three-friends'],
    [14, 'present'],
    [15, 'lightning-trio'],
  ]),
  'ui/friend/FriendInteractionPanel': choices([
    [13, 'crossed-swords'],
    [14, 'envelope'],
    [15, 'paper-plane'],
  ]),

  'ui/friend/FriendListPanel': players('Label5'),
  'ui/friend/FriendBlockingListPanel': players(),
  'ui/friend/FriendPlayerListPanel': players(),
  'ui/friend/FriendApplyListPanel': players(),
  'ui/friend/FriendSendApplyListPanel': players(),

  'ui/friend/FriendOperationPanel': about([
    [13, 'chat-bubble'],
    [14, 'present'],
    [15, 'trash-can'],
    [16, 'cancel'],
    [17, 'id-card'],
  ]),
  'ui/friend/FriendApplyOperationPanel': about([
    [13, 'id-card'],
    [14, 'thumb-up'],
    [15, 'thumb-down'],
    [16, 'cancel'],
  ]),
  'ui/friend/FriendBlockingOperationPanel': about([
    [15, 'id-card'],
    [13, 'shaking-hands'],
    [14, 'padlock-open'],
  ]),
  'ui/friend/FriendRecentOperationPanel': about(stranger),
  'ui/friend/FriendPlayerOperationPanel': about([...stranger, [17, 'flying-flag']]),
  'ui/common/ConfirmFriendPanel': () =>
    dialog([{ name: 'itemdetails' }, { name: 'confirm', icon: 'check-mark' }]),

  'ui/friend/FriendAddTestPanel': () =>
    menu([
      { name: 'title', icon: 'id-card', plain: true },
      { name: 'name', icon: 'keyboard', parts: numberField },
      { name: 'copytitle', icon: 'files' },
      { name: 'sure', icon: 'paper-plane' },
      { name: 'desLabel', icon: 'info', plain: true },
    ]),

  'ui/friend/FriendPeoplePanel': () =>
    menu(
      [
        { name: 'demo13', icon: 'person', plain: true, labels: ['Label1', 'Label2'] },
        { name: 'demo14', icon: 'world', plain: true, labels: ['Label1', 'Label2'] },
        {
          name: 'demo15',
          icon: 'treasure-map',
          plain: true,
          labels: ['Label1', 'Label2', 'Label3'],
          tag: 'friend_progress',
        },
        { name: 'demo16', plain: true, labels: [], parts: wornArms },
        { name: 'demo17', plain: true, labels: [], parts: ranksInWords },
      ],
      { rows: ['demo13 demo14', 'demo15', 'demo16', 'demo17'] },
    ),

  'ui/friend/FriendSendEnergyPanel': choices([
    [13, 'present'],
    [14, 'checklist'],
  ]),
  'ui/friend/FriendReceiveEnergyPanel': choices([
    [13, 'lightning-trio'],
    [14, 'checklist'],
  ]),
  'ui/friend/FriendSendEnergyLogPanel': () =>
    list({ icon: 'present', labels: ['show1', 'show2'], parts: () => [unseen('Label1')] }),
  'ui/friend/FriendReceiveEnergyLogsPanel': () =>
    list({ icon: 'lightning-trio', labels: ['Label1', 'Label5'] }),
};

/** What the emblems take of an item's width. */
const emblemsWidth = 180;

/** The title's emblem and the tier's, with its stars, at the left of an item. */
function emblems({ width }: Box): NodeData[] {
  const [title, tier] = [50 - width / 2, 125 - width / 2];
  return [
    { name: 'shangwei', x: title, width: 64, height: 64, sprite: {} },
    { name: 'duanwei', x: tier, y: 12, width: 56, height: 56, sprite: {} },
    { name: 'starnum', x: tier, y: -32, width: 70, height: 28, label: { size: 22, align: 'center' } },
  ];
}

/** Name and sex above; below them his ranks, and whatever else the list tells. */
function playerRow(box: Box, more: string[]): NodeData[] {
  const left = emblemsWidth - box.width / 2;
  const room = box.width - emblemsWidth - 20;
  const [wide, narrow] = [room * 0.6, room * 0.4];
  const lines = ['Label1', 'Label2', 'Label3', ...more].map((name, place): NodeData => {
    const isLeft = place % 2 === 0;
    return {
      name,
      x: isLeft ? left + wide / 2 : left + wide + narrow / 2,
      y: place < 2 ? 24 : -26,
      width: isLeft ? wide : narrow,
      height: 46,
      label:
        place === 0
          ? { size: 34, align: 'left' }
          : { size: 24, align: isLeft ? 'left' : 'right', tone: 'quiet' },
    };
  });
  return [...emblems(box), ...lines];
}

function ranksInWords(box: Box): NodeData[] {
  const line = { x: emblemsWidth / 2, width: box.width - emblemsWidth, height: box.height };
  return [...emblems(box), { name: 'Label2', ...line, label: { size: 32, align: 'left' } }];
}

/** The eye finds four icons, the ear one sentence. */
function wornArms({ width }: Box): NodeData[] {
  const places = [1, 2, 3, 4].map((place) => ({
    name: `WeaponIcon${place}`,
    x: ((place - 2.5) * width) / 4,
  }));
  return [...places, unseen('Label1')];
}

/** It lies over its item while a sighted player types. */
function numberField({ width, height }: Box): NodeData[] {
  return [{ name: 'inputValue', width, height, active: false, editBox: {} }];
}
