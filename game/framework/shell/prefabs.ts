/** The menus that all panels of the main game share. */
import type { NodeData, NodeSource } from '../../../platform/platform';
import { drawn, topBar } from '../layout/grid';
import { frameOf, itemNode, unseen } from '../layout/item';
import { block, changePage, returnMenu } from '../layout/menus';

/**
 * The functions declared further down can be named here because function declarations are hoisted.
 * As const arrow functions below this object they would fail when the module loads.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/shell/MainTopMenu': mainTopMenu,
  'ui/shell/MainReturnMenu': returnMenu,
  'ui/shell/MainChangePage': changePage,
  'ui/shell/MainGuidePage': mainGuidePage,
  'ui/shell/MainRangeIcon': () => ({
    name: 'MainRangeIcon',
    drawOrder: 9999,
    rest: 'focus',
    sprite: { surface: 'frame' },
  }),
};

function mainTopMenu(): NodeData {
  // Every item takes its box from here by its own name, so a new item needs a place in topBar as
  // well.
  const boxes = drawn(block, topBar);
  /** The spoken line of an amount names it; the eye needs only the number below its icon. */
  const amount = (name: string, frame: string) => {
    const icon = `image/itemIcon/numericvaluePlist#${frame}`;
    const item = itemNode({ name, icon, labels: ['show'] }, boxes[name]);
    return { ...item, children: [...(item.children ?? []), unseen('Label')] };
  };
  // The user item is put together by hand. Its four lines stand 28 apart in the order of the list,
  // not of the numbers in their names: string1 at y 42, string4 at 14, string2 at -14, string3 at
  // -42.
  const items = [
    itemNode({ name: 'main', icon: 'house' }, boxes.main),
    {
      name: 'user',
      rest: 'item',
      ...boxes.user,
      children: [
        { name: 'sunbtn', width: boxes.user.width, height: boxes.user.height, sprite: { surface: 'item' } },
        unseen('Label'),
        { name: 'shangwei', x: -88 },
        ...['string1', 'string4', 'string2', 'string3'].map(
          (name, line): NodeData => ({
            name,
            x: 41,
            y: 42 - line * 28,
            width: 154,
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

/** In sighted mode a tap anywhere on the mask moves the guide on. */
function mainGuidePage(): NodeData {
  // guidebg1 keeps this size. guidebg2 and Label set their own after the spread, which would
  // otherwise win; guidebg2 is 10 smaller each way, so a rim of 5 stays around it.
  const text = { x: 210, y: -225, width: 960, height: 190 };
  // It has no name because goOn and animation each spread it under their own. The copy is shallow:
  // both hold the same clips and children objects.
  const pointer: Omit<NodeData, 'name'> = {
    width: 72,
    height: 72,
    sprite: { surface: 'accent' },
    clips: { point: { seconds: 0.8, loop: true, scale: [0.85, 1] } },
    children: [{ name: 'hand', width: 54, height: 54, sprite: { frame: frameOf('click') } }],
  };
  // goOn is reckoned from the text box and moves with it: x is 210 + 480 - 60 = 630, y is -225 +
  // 95 + 24 = -106. The nodes awaited and animation get no place here.
  return {
    name: 'MainGuidePage',
    components: { MainGuidePage: {} },
    children: [
      { name: 'mask', width: 1920, height: 1080, button: true, sprite: { surface: 'shade' } },
      { name: 'guidebg1', ...text, sprite: { surface: 'accent' } },
      { name: 'guidebg2', ...text, width: 950, height: 180, sprite: { surface: 'panel' } },
      { name: 'Label', ...text, width: 910, height: 160, label: { size: 32, align: 'left' } },
      { name: 'goOn', x: text.x + text.width / 2 - 60, y: text.y + text.height / 2 + 24, ...pointer },
      { name: 'awaited', sprite: { surface: 'frame' } },
      { name: 'animation', ...pointer },
    ],
  };
}
