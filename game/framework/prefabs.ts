/** The shell: the menus that every panel uses, dialogs, and the small icons that are copied into panels. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { dialog, digitPad } from './layout/families';
import { drawn, pageButtons, topBar } from './layout/grid';
import { frameOf, itemNode } from './layout/item';

export const prefabs: Record<string, NodeSource> = {
  'ui/shell/MainTopMenu': mainTopMenu,
  'ui/shell/MainReturnMenu': mainReturnMenu,
  'ui/shell/MainChangePage': mainChangePage,
  'ui/shell/MainGuidePage': mainGuidePage,
  'ui/shell/MainRangeIcon': () => ({ name: 'MainRangeIcon', drawOrder: 9999, sprite: { surface: 'frame' } }),

  'ui/tips/GameShowTips': () => ({
    name: 'GameShowTips',
    width: 370,
    height: 70,
    sprite: { surface: 'accent' },
    components: { GameShowTips: {} },
    clips: { show: { seconds: 3, y: [0, 24], calls: [{ at: 3, method: 'animShowEnd' }] } },
    children: [{ name: 'Label', label: { size: 30, align: 'center' } }],
  }),

  'ui/common/ItemIcon': () => ({
    name: 'ItemIcon',
    width: 100,
    height: 100,
    components: {
      ItemIcon: {
        numberList: { atlas: 'image/itemIcon/numericvaluePlist' },
        commonPicList: { atlas: 'image/itemIcon/itemPlist' },
        weaponPlist: { atlas: 'image/itemIcon/armsPlist' },
        medalPlist: { atlas: 'image/itemIcon/medaliconPlist' },
      },
    },
    children: [
      { name: 'bg', width: 100, height: 100, sprite: { surface: 'panel' } },
      // Choice packages and pieces have no picture of their own: this one stays.
      { name: 'ItemIcon', y: 10, width: 72, height: 72, sprite: { frame: frameOf('open-chest') } },
      { name: 'number', y: -36, label: { size: 24, align: 'center' } },
    ],
  }),
  'ui/common/JunxianIcon': () => ({
    name: 'JunxianIcon',
    width: 64,
    height: 64,
    sprite: {},
    components: { JunxianIcon: { junxianPicList: { atlas: 'image/battle/junxianPlist' } } },
  }),
  'ui/common/RedPoint': () => ({
    name: 'RedPoint',
    width: 26,
    height: 26,
    sprite: { frame: frameOf('redPoint') },
  }),

  'ui/common/ConfirmPanel1': confirm,
  'ui/common/ConfirmPanel2': confirm,
  'ui/common/ConfirmPanel3': confirm,
  'ui/common/ConfirmPanel4': confirm,
  'ui/common/ConfirmPanel': () =>
    dialog([
      { name: 'itemdetails' },
      { name: 'confirm', icon: 'check-mark' },
      { name: 'jujue', icon: 'cancel', tag: 1300040 },
    ]),
  'ui/common/ConfirmShowItemPanel': () =>
    dialog([
      {
        name: 'itemdetails',
        above: 110,
        parts: ({ width }) => [{ name: 'itemList', y: 95, width, height: 100, layout: 'row' }],
      },
      { name: 'closePopup', icon: 'check-mark' },
    ]),
  'ui/common/EnterNumber': () =>
    digitPad(
      [
        { name: 'backSpace', icon: 'previous-button' },
        { name: 'tts', icon: 'speaker' },
        { name: 'confirm', icon: 'check-mark' },
      ],
      { name: 'current', label: { size: 48, align: 'center', tone: 'accent' } },
    ),
};

function confirm(): NodeData {
  return dialog([{ name: 'itemdetails' }, { name: 'confirm', icon: 'check-mark' }]);
}

/** The top bar and the return item share one block, so that each keeps its place when the other is hidden. */
const block = [
  'main main return',
  'user user changeTouch',
  'gold diamond energy',
  'achievement message friend',
  'shopAndActivity battleMenu help',
];

function mainTopMenu(): NodeData {
  const boxes = drawn(block, topBar);
  const hidden = { active: false, label: {} };
  /** The spoken line of an amount names it; the eye needs only the number below its icon. */
  const amount = (name: string, frame: string) => {
    const icon = `image/itemIcon/numericvaluePlist#${frame}`;
    const item = itemNode({ name, icon, labels: ['show'] }, boxes[name]);
    return { ...item, children: [...(item.children ?? []), { name: 'Label', ...hidden }] };
  };
  const items = [
    itemNode({ name: 'main', icon: 'house' }, boxes.main),
    {
      name: 'user',
      ...boxes.user,
      children: [
        { name: 'sunbtn', width: boxes.user.width, height: boxes.user.height, sprite: { surface: 'item' } },
        { name: 'Label', ...hidden },
        { name: 'shangwei', x: -88 },
        ...['string1', 'string4', 'string2', 'string3'].map(
          (name, line): NodeData => ({
            name,
            x: 46,
            y: 42 - line * 28,
            width: 164,
            height: 28,
            label: { size: line === 0 ? 24 : 20, align: 'left', tone: line === 0 ? 'plain' : 'quiet' },
          }),
        ),
      ],
    } satisfies NodeData,
    amount('gold', 'numb3'),
    amount('diamond', 'numb1'),
    amount('energy', 'numb4'),
    itemNode({ name: 'achievement', icon: 'trophy-cup' }, boxes.achievement),
    itemNode({ name: 'message', icon: 'chat-bubble' }, boxes.message),
    itemNode({ name: 'friend', icon: 'three-friends' }, boxes.friend),
    itemNode({ name: 'shopAndActivity', icon: 'shop' }, boxes.shopAndActivity),
    itemNode({ name: 'battleMenu', icon: 'barracks' }, boxes.battleMenu),
    itemNode({ name: 'help', icon: 'open-book' }, boxes.help),
    itemNode({ name: 'changeTouch', icon: 'smartphone' }, boxes.changeTouch),
  ];
  return {
    name: 'MainTopMenu',
    components: { MainTopMenu: {} },
    children: [{ name: 'Layout', children: items }],
  };
}

function mainReturnMenu(): NodeData {
  const item = itemNode(
    { name: 'return', icon: 'anticlockwise-rotation', tag: 1100002 },
    drawn(block, topBar).return,
  );
  return { name: 'MainReturnMenu', components: { MainReturnMenu: {} }, children: [item] };
}

function mainChangePage(): NodeData {
  const boxes = drawn(['prePage', 'nextPage'], pageButtons);
  const button = (name: string, angle: number): NodeData => ({
    name,
    ...boxes[name],
    button: true,
    sprite: { surface: 'item' },
    children: [{ name: 'icon', width: 56, height: 56, angle, sprite: { frame: frameOf('plain-arrow') } }],
  });
  return {
    name: 'MainChangePage',
    components: { MainChangePage: {} },
    children: [button('prePage', 180), button('nextPage', 0)],
  };
}

/** In sighted mode a tap anywhere on the mask moves the guide on. */
function mainGuidePage(): NodeData {
  const text = { x: 210, y: -225, width: 960, height: 190 };
  return {
    name: 'MainGuidePage',
    components: { MainGuidePage: {} },
    children: [
      { name: 'mask', width: 1920, height: 1080, button: true, sprite: { surface: 'shade' } },
      { name: 'guidebg1', ...text, sprite: { surface: 'accent' } },
      { name: 'guidebg2', ...text, width: 950, height: 180, sprite: { surface: 'panel' } },
      { name: 'Label', ...text, width: 910, height: 160, label: { size: 32, align: 'left' } },
      {
        name: 'animation',
        width: 90,
        height: 90,
        sprite: { frame: frameOf('click') },
        clips: { point: { seconds: 0.8, loop: true, scale: [1, 1.25] } },
      },
    ],
  };
}
