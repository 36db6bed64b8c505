/** The mall, its shops, and the question before a purchase. The eye gets icons and numbers, the ear a sentence. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { list, menu, question } from '../framework/layout/families';
import { besidePageButtons, titleOf } from '../framework/layout/grid';
import { itemNode } from '../framework/layout/item';
import { arranged, aside, heard, icons, picture, wide, words } from '../framework/layout/parts';

/**
 * Describes the nodes of the store's screens, each built by a function under its path. The panels
 * find and fill these nodes by name, so a name changed here must change in the panel too. Parts
 * that are seen and parts that are only heard stand side by side in one node, and the panel writes
 * both. The offer layouts are built once and shared by the screens that use them.
 */
const withTime = ['Label', 'Label1'];

/**
 * Only the size of the name differs between the two layouts, so both keep the same part names. The
 * heard label has no place in either grid, as it takes no room on the screen.
 */
const offerParts = (nameSize: number) => ({
  item_qiangkoujin: { ...icons, scale: 0.88 },
  show1: words(nameSize),
  show2: words(24, { tone: 'accent' }),
  show3: aside(),
  price: { ...icons, scale: 0.88 },
  Label1: heard,
});
/**
 * A name takes as many cells as it is repeated. Of seven columns the item icon has one and the
 * price two, both over two rows; the name fills the four between, with the two smaller texts
 * sharing them below as one and three.
 */
const offer = arranged(
  [
    'item_qiangkoujin show1 show1 show1 show1 price price',
    'item_qiangkoujin show2 show3 show3 show3 price price',
  ],
  offerParts(32),
);
/**
 * Four columns and three rows: the name gets two rows of two cells, and the smaller texts share
 * the third row.
 */
const smallOffer = arranged(
  [...Array(2).fill('item_qiangkoujin show1 show1 price'), 'item_qiangkoujin show2 show3 price'],
  offerParts(24),
);

/**
 * The limited-time entries carry two labels, matching the name and the time left that the main
 * shop panel writes into them.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/shop/MallActivityPanel': () =>
    menu(
      [
        { name: 'demo13', icon: 'shop' },
        { name: 'demo14', icon: 'card-random', labels: withTime },
        { name: 'demo15', icon: 'cartwheel', labels: withTime },
      ],
      { heading: 1100010 },
    ),

  'ui/shop/ShopMainPanel': () =>
    menu(
      [
        { name: 'demo13', icon: 'shopping-cart' },
        { name: 'demo14', icon: 'perspective-dice-six-faces-random' },
        { name: 'demo15', icon: 'hourglass', labels: withTime },
        { name: 'demo16', icon: 'token' },
      ],
      { heading: 1100023 },
    ),

  'ui/shop/ShopCommonPanel': () => list(offer, { heading: 1700001, first: 'demo13' }),
  'ui/shop/ShopLimitedTimePanel': () => list(offer, { heading: 1700002, first: 'demo13' }),
  'ui/shop/ShopPointPanel': () =>
    list(offer, { first: 'demo13', slots: 6, above: 56, outside: [pointsHeader()] }),

  'ui/shop/ShopMysteryPanel': () =>
    menu(
      [
        ...range(13, 21).map((number) => ({ name: `demo${number}`, ...smallOffer })),
        {
          name: 'demo22',
          ...arranged(['icon name name cost', 'icon show show cost'], {
            icon: picture(64),
            name: words(26, { tag: 'ShopMysteryPanel_refresh' }),
            show: aside(),
            cost: words(32, { align: 'center', tone: 'accent' }),
            Label: heard,
          }),
        },
      ],
      { heading: 1700003 },
    ),

  'ui/common/ShopConfirmPanel': () =>
    question(
      {
        name: 'itemdetails',
        ...arranged([...Array(2).fill('. itembg1 arrow itembg2 .'), 'name', 'description', 'description'], {
          itembg1: icons,
          arrow: { ...picture(48, 'plain-arrow'), angle: 90 },
          itembg2: icons,
          name: words(36, { align: 'center' }),
          description: aside(26, { align: 'center' }),
          Label: heard,
          Label1: heard,
        }),
      },
      ['confirm', 'jujue'],
    ),
};

/**
 * The heading of the points shop, which is handed to the list as a node outside its offers. Title
 * and icon are fixed here, while the balance and the rate start without a text and are filled by
 * the panel.
 */
function pointsHeader(): NodeData {
  const parts = arranged([`${wide('name', 6)} icon ${wide('balance', 2)} ${wide('percent', 9)}`], {
    name: words(32, { tag: 1700033, tone: 'accent' }),
    icon: picture(40, 'image/itemIcon/numericvaluePlist#numb0'),
    balance: words(30),
    percent: aside(20, { align: 'right', lineHeight: 20 }),
  });
  // The panel writes to this node by the name of header, and to its parts as balance and percent.
  return itemNode({ name: 'header', plain: true, ...parts }, titleOf(besidePageButtons));
}
