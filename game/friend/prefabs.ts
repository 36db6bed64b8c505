/** Friends: menus, the lists of players, a profile, and gifts of energy. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { list, menu, question, type Tag } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';
import { unseen } from '../framework/layout/item';
import { arranged, aside, heard, picture, place, wide, words } from '../framework/layout/parts';

/** Items by name, each with its icon. */
const itemsOf = (icons: Record<string, string>) =>
  Object.entries(icons).map(([name, icon]) => ({ name, icon }));

/**
 * For menus with a fixed heading. The keys become the names of the items, so they must match those
 * in the panel's actions, and their order here is the order in which the items are handed to the
 * menu.
 */
function choices(heading: Tag, icons: Record<string, string>): NodeSource {
  return () => menu(itemsOf(icons), { heading });
}

/** These menus say whom they are about. */
const about = (icons: Record<string, string>) => () => menu(itemsOf(icons), { title: 'title' });
/**
 * Shared by two menus, so both must give these names the same meaning: profile, talk, application,
 * block. The menu for a message's sender adds demo17 after them.
 */
const stranger = { demo13: 'id-card', demo14: 'chat-bubble', demo15: 'shaking-hands', demo16: 'cancel' };

/** The title's emblem, and the tier's with its stars. */
const emblems = { shangwei: picture(68), duanwei: picture(44), starnum: words(22, { align: 'center' }) };

/** Name and sex above; below them his ranks, and for a friend when he was last seen. */
function players(heading: Tag, tellsLastSeen = false): NodeSource {
  // Each string is a row of the grid, and both must fill the same ten columns: 1+1+5+3 above,
  // 1+1+4+4 below. A name in both rows, as shangwei is, takes the height of both, while duanwei
  // stands above starnum.
  const rows = [
    `shangwei duanwei ${wide('Label1', 5)} ${wide('Label2', 3)}`,
    `shangwei starnum ${wide('Label3', 4)} ${wide('Label5', 4)}`,
  ];
  // One part serves Label2 and Label5, which both end their row at the right edge.
  const atRight = aside(24, { align: 'right' });
  // Label5 has a part only where tellsLastSeen is true, since spreading false adds nothing.
  // FriendListPanel alone writes that label, so its describe and the flag in the table below must
  // change together.
  const lines = {
    Label1: words(32),
    Label2: atRight,
    Label3: aside(24),
    ...(tellsLastSeen && { Label5: atRight }),
  };
  // Only this step waits until the prefab is asked for; rows and lines are made once, when the
  // table is filled, and used again at each call.
  return () => list(arranged(rows, { ...emblems, ...lines }), { first: 'demo13', heading });
}

/** The eye finds four icons, the ear one sentence. */
const wornArms = arranged(['WeaponIcon1 WeaponIcon2 WeaponIcon3 WeaponIcon4'], {
  WeaponIcon1: place,
  WeaponIcon2: place,
  WeaponIcon3: place,
  WeaponIcon4: place,
  Label1: heard,
});

/**
 * Like the rows of players, but Label2 stands in both rows, so a single text of eight columns lies
 * beside the emblems at their full height.
 */
const ranks = arranged([`shangwei duanwei ${wide('Label2', 8)}`, `shangwei starnum ${wide('Label2', 8)}`], {
  ...emblems,
  Label2: words(32),
});

/**
 * Apart from the leading ui/, the keys are the paths that panels pass to go and popUp, so a
 * renamed panel must be changed in both places. Names count too: a menu about one player leads
 * back by the name of its node. Where keys are out of number, as demo15 before demo14, the order
 * is that of the items and not a slip to be sorted.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/friend/FriendMainPanel': choices(1100009, {
    demo13: 'three-friends',
    demo15: 'cancel',
    demo14: 'shaking-hands',
    demo16: 'magnifying-glass',
  }),
  'ui/friend/FriendPanel': choices(1200001, {
    demo13: 'three-friends',
    demo14: 'present',
    demo15: 'lightning-trio',
  }),
  'ui/friend/FriendInteractionPanel': choices(1200002, {
    demo13: 'crossed-swords',
    demo14: 'envelope',
    demo15: 'paper-plane',
  }),

  'ui/friend/FriendListPanel': players(1200005, true),
  'ui/friend/FriendBlockingListPanel': players(1200003),
  'ui/friend/FriendPlayerListPanel': players(1200040),
  'ui/friend/FriendApplyListPanel': players(1200041),
  'ui/friend/FriendSendApplyListPanel': players(1200042),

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
  'ui/common/ConfirmFriendPanel': () => question('itemdetails', ['confirm']),

  'ui/friend/FriendAddTestPanel': () =>
    menu(
      [
        { name: 'title', icon: 'id-card', plain: true },
        { name: 'name', icon: 'keyboard', parts: numberField },
        { name: 'copytitle', icon: 'files' },
        { name: 'sure', icon: 'paper-plane' },
        { name: 'desLabel', icon: 'info', plain: true },
      ],
      { heading: 2150032 },
    ),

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
      { heading: 1200016, rows: ['demo13 demo14', 'demo15', 'demo16', 'demo17'] },
    ),

  'ui/friend/FriendSendEnergyPanel': choices(1200006, { demo13: 'present', demo14: 'checklist' }),
  'ui/friend/FriendReceiveEnergyPanel': choices(1200007, { demo13: 'lightning-trio', demo14: 'checklist' }),
  'ui/friend/FriendSendEnergyLogPanel': () =>
    list(
      { icon: 'present', labels: ['show1', 'show2'], parts: () => [unseen('Label1')] },
      { heading: 1200029 },
    ),
  'ui/friend/FriendReceiveEnergyLogsPanel': () =>
    list({ icon: 'lightning-trio', labels: ['Label1', 'Label5'] }, { heading: 1200033 }),
};

/** It lies over its item while a sighted player types. */
function numberField({ width, height }: Box): NodeData[] {
  // Takes the whole width and height of its item, so a box of 600 by 80 gives a field of 600 by
  // 80. It starts inactive, which leaves the item itself to be seen until the field is switched
  // on.
  return [{ name: 'inputValue', width, height, active: false, editBox: {} }];
}
