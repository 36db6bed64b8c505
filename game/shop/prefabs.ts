/** The mall, its shops, and the question before a purchase. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { dialog, list, menu } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';
import { frameOf, type Item } from '../framework/layout/item';
import { heard, icons, seen } from './layout';

const withTime = ['Label', 'Label1'];
const offer: Omit<Item, 'name'> = { labels: [], parts: offerParts };

export const prefabs: Record<string, NodeSource> = {
  'ui/shop/MallActivityPanel': () =>
    menu([
      { name: 'demo13', icon: 'shop' },
      { name: 'demo14', icon: 'card-random', labels: withTime },
      { name: 'demo15', icon: 'spinning-wheel', labels: withTime },
    ]),

  'ui/shop/ShopMainPanel': () =>
    menu([
      { name: 'demo13', icon: 'shopping-cart' },
      { name: 'demo14', icon: 'perspective-dice-six-faces-random' },
      { name: 'demo15', icon: 'hourglass', labels: withTime },
      { name: 'demo16', icon: 'token' },
    ]),

  'ui/shop/ShopCommonPanel': () => list(offer, { first: 'demo13' }),
  'ui/shop/ShopLimitedTimePanel': () => list(offer, { first: 'demo13' }),
  'ui/shop/ShopPointPanel': () =>
    list(offer, { first: 'demo13', slots: 6, above: 56, outside: [pointsHeader()] }),

  'ui/shop/ShopMysteryPanel': () =>
    menu([
      ...range(13, 21).map((number) => ({ name: `demo${number}`, ...offer })),
      { name: 'demo22', labels: [], parts: refreshParts },
    ]),

  'ui/common/ShopConfirmPanel': () =>
    dialog([
      { name: 'itemdetails', labels: [], parts: dealParts },
      { name: 'confirm', icon: 'check-mark' },
      { name: 'jujue', icon: 'cancel' },
    ]),
};

/** The goods at the left, the price at the right, and between them name, count and limit. */
function offerParts({ width, height }: Box): NodeData[] {
  const isNarrow = width < 600;
  const scale = Math.min(1, (height - 12) / 100);
  const priceWidth = isNarrow ? 120 : 250;
  const words = { x: (130 - priceWidth) / 2, width: width - 130 - priceWidth };
  const left = words.x - words.width / 2;
  const lower = { y: -height * 0.28, height: 32 };
  return [
    icons('item_qiangkoujin', 64 - width / 2, 0, scale),
    seen('show1', { ...words, y: height * 0.14, height: height * 0.52 }, { size: isNarrow ? 24 : 32 }),
    seen('show2', { ...lower, x: left + 45, width: 90 }, { size: 24, tone: 'accent' }),
    seen('show3', { ...lower, x: words.x + 45, width: words.width - 90 }, { size: 22, tone: 'quiet' }),
    icons('price', (width - priceWidth) / 2 - 4, 0, scale),
    heard('Label1'),
  ];
}

function refreshParts({ width }: Box): NodeData[] {
  const words = { x: 5, width: width - 250 };
  return [
    { name: 'icon', x: 64 - width / 2, width: 64, height: 64, sprite: {} },
    seen('name', { ...words, y: 18 }, { tag: 'ShopMysteryPanel_refresh' }),
    seen('show', { ...words, y: -24 }, { size: 22, tone: 'quiet' }),
    seen('cost', { x: width / 2 - 64, width: 100 }, { size: 32, align: 'center', tone: 'accent' }),
    heard('Label'),
  ];
}

function pointsHeader(): NodeData {
  return {
    name: 'header',
    x: 160,
    y: 312,
    children: [
      {
        name: 'icon',
        x: -425,
        width: 40,
        height: 40,
        sprite: { frame: 'image/itemIcon/numericvaluePlist#numb0' },
      },
      seen('balance', { x: -315, width: 160 }, { size: 32, tone: 'accent' }),
      seen('percent', { x: 120, width: 660 }, { size: 22, align: 'right', tone: 'quiet' }),
    ],
  };
}

/** The price, an arrow, the goods; below them what they are. */
function dealParts({ width }: Box): NodeData[] {
  return [
    icons('itembg1', -190, 90),
    { name: 'arrow', y: 90, width: 48, height: 48, angle: 90, sprite: { frame: frameOf('plain-arrow') } },
    icons('itembg2', 190, 90),
    seen('name', { y: 0, width, height: 50 }, { size: 36, align: 'center' }),
    seen('description', { y: -85, width: width - 40, height: 110 }, { align: 'center', tone: 'quiet' }),
    heard('Label'),
    heard('Label1'),
  ];
}
