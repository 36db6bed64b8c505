/** The message centre, its lists, and the chat. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { list, menu } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';
import { frameOf, unseen } from '../framework/layout/item';
import { arranged, aside, heard, picture, words } from '../framework/layout/parts';

/** The sender at one end of the row and what he has sent at the other; the voice reads both as one sentence. */
const chatRow = arranged(
  [
    'touxiang show1 show1 show1 show1 show3 show3 show3 libao',
    'touxiang show2 show2 show2 show2 show3 show3 show3 libao',
  ],
  {
    touxiang: { ...picture(72, 'image/people/touxiangPlist#touxiang'), button: true },
    show1: words(32),
    show2: aside(24),
    show3: words(30, { align: 'right' }),
    libao: picture(72),
    Label1: heard,
    more: {
      children: [
        { name: 'icon', x: -435, ...picture(56, 'backward-time') },
        { name: 'words', x: 20, width: 780, height: 60, ...words(32, { tag: 2060013 }) },
      ],
    },
  },
);

/**
 * Each entry is a function, so a tree is built only when it is called for. The names of the nodes
 * are a contract with the code that fills them: showMessage finds 'touxiang', 'libao' and 'more'
 * by name, and skips or hands on a missing one without an error, so a renamed node would just stop
 * changing. The same holds for 'Layout' in ChannelPanel. Numbers given as headings are tags of
 * texts, such as 2060013, which showMore uses as well.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/message/MessagePanel': () =>
    menu(
      [
        { name: 'world', icon: 'world', parts: (box) => [count(box), unseen('unreadLabel')] },
        { name: 'private', icon: 'chat-bubble', parts: (box) => [count(box), unseen('unreadLabel')] },
        { name: 'system', icon: 'three-friends', parts: (box) => [count(box)] },
        { name: 'feedback', icon: 'quill-ink' },
        { name: 'mail', icon: 'envelope' },
      ],
      { heading: 1100008 },
    ),

  'ui/message/MessageWorldPanel': () =>
    menu(
      [
        ...['demo13', 'demo14', 'demo15', 'demo16'].map((name) => ({ name, ...chatRow })),
        { name: 'demo17', labels: [], parts: talkButton },
        { name: 'demo18', icon: 'imp-laugh' },
      ],
      { title: 'Label1', rows: ['demo13', 'demo14', 'demo15', 'demo16', 'demo17 demo17 demo18'] },
    ),

  'ui/message/MessageListPanel': () => list(chatRow, { heading: 2060013 }),
  'ui/message/MessageMemesPanel': () =>
    list({ icon: 'imp-laugh' }, { heading: 2061020, slots: 15, columns: 5 }),
  'ui/message/MessageChatListPanel': () =>
    list(
      { icon: 'chat-bubble', labels: ['Label1'], parts: (box) => [count(box, 'Label2')] },
      { heading: 2060006, slots: 4 },
    ),
  'ui/message/MessageSystemListPanel': () =>
    list({ icon: 'three-friends', labels: ['Label1', 'Label2'] }, { heading: 2060007, slots: 4 }),
  'ui/message/MessageFeedbackPanel': () =>
    menu(
      [
        { name: 'text', plain: true },
        { name: 'copy', icon: 'files' },
      ],
      { title: 'title', rows: ['text', 'text', 'text', 'copy'] },
    ),
};

/** How many messages wait. */
function count({ width }: Box, name = 'count'): NodeData {
  // Positions count from the middle of the box. In a box 600 wide the number is centred at 200 and
  // reaches to 260, which leaves 40 to the right edge. The list of talks passes 'Label2' as the
  // name, so there the number goes by the name of a second label.
  return {
    name,
    x: width / 2 - 100,
    width: 120,
    height: 60,
    label: { size: 38, align: 'right', tone: 'accent' },
  };
}

/** The button keeps its touches, so it is small and stands aside: a slide that began on it would be lost. */
function talkButton({ width, height }: Box): NodeData[] {
  // The button is a square with 8 to spare above and below. In a box of 600 by 120 the side is 104
  // and the button is centred at 240, from 188 to 292. The label is 446 wide around -52, from -275
  // to 171, so the two don't overlap.
  const side = height - 16;
  const microphone: NodeData = {
    name: 'icon',
    width: 64,
    height: 64,
    sprite: { frame: frameOf('microphone') },
  };
  // The microphone is a child of the button and not a third part, so it needs no position of its
  // own and stays in the middle of the button whatever the size of the box.
  return [
    {
      name: 'Label',
      x: -side / 2,
      width: width - side - 50,
      height: side,
      label: { size: 26, align: 'left' },
    },
    {
      name: 'talk',
      ...{ x: (width - height) / 2, width: side, height: side },
      sprite: { surface: 'panel' },
      children: [microphone],
    },
  ];
}
