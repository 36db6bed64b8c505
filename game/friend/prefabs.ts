/** Friends: menus, the lists of players, a profile, and gifts of energy. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { dialog, list, menu } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';
import { unseen } from '../framework/layout/item';
import { arranged, aside, heard, picture, place, words } from '../framework/layout/parts';

/** Items by name, each with its icon. */
function choices(icons: Record<string, string>, title?: string): NodeSource {
  const items = Object.entries(icons).map(([name, icon]) => ({ name, icon }));
  return () => menu(items, { title });
}

/** These menus say whom they are about. */
const about = (icons: Record<string, string>) => choices(icons, 'title');
const stranger = { demo13: 'id-card', demo14: 'chat-bubble', demo15: 'shaking-hands', demo16: 'cancel' };

/** The title's emblem, and the tier's with its stars. */
const emblems = { shangwei: picture(68), duanwei: picture(52), starnum: words(22, { align: 'center' }) };
const wide = (name: string, columns: number) => Array(columns).fill(name).join(' ');

/** Name and sex above; below them his ranks, and for a friend when he was last seen. */
function players(tellsLastSeen = false): NodeSource {
  const rows = [
    `shangwei duanwei ${wide('Label1', 5)} ${wide('Label2', 3)}`,
    `shangwei starnum ${wide('Label3', 4)} ${wide('Label5', 4)}`,
  ];
  const atRight = aside(24, { align: 'right' });
  const lines = {
    Label1: words(34),
    Label2: atRight,
    Label3: aside(24),
    ...(tellsLastSeen && { Label5: atRight }),
  };
  return () => list(arranged(rows, { ...emblems, ...lines }), { first: 'demo13' });
}

/** The eye finds four icons, the ear one sentence. */
const wornArms = arranged(['WeaponIcon1 WeaponIcon2 WeaponIcon3 WeaponIcon4'], {
  WeaponIcon1: place,
  WeaponIcon2: place,
  WeaponIcon3: place,
  WeaponIcon4: place,
  Label1: heard,
});

const ranks = arranged([`shangwei duanwei ${wide('Label2', 8)}`, `shangwei starnum ${wide('Label2', 8)}`], {
  ...emblems,
  Label2: words(32),
});

export const prefabs: Record<string, NodeSource> = {
  'ui/friend/FriendMainPanel': choices({
    demo13: 'three-friends',
    demo15: 'cancel',
    demo14: 'shaking-hands',
    demo16: 'magnifying-glass',
  }),
  'ui/friend/FriendPanel': choices({ demo13: 'three-friends', demo14: 'present', demo15: 'lightning-trio' }),
  'ui/friend/FriendInteractionPanel': choices({
    demo13: 'crossed-swords',
    demo14: 'envelope',
    demo15: 'paper-plane',
  }),

  'ui/friend/FriendListPanel': players(true),
  'ui/friend/FriendBlockingListPanel': players(),
  'ui/friend/FriendPlayerListPanel': players(),
  'ui/friend/FriendApplyListPanel': players(),
  'ui/friend/FriendSendApplyListPanel': players(),

  'ui/friend/FriendOperationPanel': about({
    demo13: 'chat-bubble',
    demo14: 'present',
    demo15: 'trash-can',
    demo16: 'cancel',
    demo17: 'id-card',
  }),
  'ui/friend/FriendApplyOperationPanel': about({
    demo13: 'id-card',
    demo14: 'thumb-up',
    demo15: 'thumb-down',
    demo16: 'cancel',
  }),
  'ui/friend/FriendBlockingOperationPanel': about({
    demo15: 'id-card',
    demo13: 'shaking-hands',
    demo14: 'padlock-open',
  }),
  'ui/friend/FriendRecentOperationPanel': about(stranger),
  'ui/friend/FriendPlayerOperationPanel': about({ ...stranger, demo17: 'flying-flag' }),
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
        { name: 'demo16', plain: true, ...wornArms },
        { name: 'demo17', plain: true, ...ranks },
      ],
      { rows: ['demo13 demo14', 'demo15', 'demo16', 'demo16', 'demo17'] },
    ),

  'ui/friend/FriendSendEnergyPanel': choices({ demo13: 'present', demo14: 'checklist' }),
  'ui/friend/FriendReceiveEnergyPanel': choices({ demo13: 'lightning-trio', demo14: 'checklist' }),
  'ui/friend/FriendSendEnergyLogPanel': () =>
    list({ icon: 'present', labels: ['show1', 'show2'], parts: () => [unseen('Label1')] }),
  'ui/friend/FriendReceiveEnergyLogsPanel': () =>
    list({ icon: 'lightning-trio', labels: ['Label1', 'Label5'] }),
};

/** It lies over its item while a sighted player types. */
function numberField({ width, height }: Box): NodeData[] {
  return [{ name: 'inputValue', width, height, active: false, editBox: {} }];
}
