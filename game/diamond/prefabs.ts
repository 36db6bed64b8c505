/** The screens on which money is spent, and their questions. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { dialog, menu } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';
import { heard, icons, seen } from '../shop/layout';

export const prefabs: Record<string, NodeSource> = {
  'ui/diamond/diamondMainPanel': () =>
    menu(
      [
        { name: 'weekhCard', icon: 'calendar' },
        { name: 'montyhCard', icon: 'crown' },
        ...range(13, 18).map((number) => ({ name: `demo${number}`, labels: [], parts: packParts })),
        { name: 'percent', plain: true },
      ],
      {
        rows: [
          'weekhCard montyhCard',
          ...Array(2).fill('demo13 demo14 demo15'),
          ...Array(2).fill('demo16 demo17 demo18'),
          'percent',
        ],
      },
    ),

  'ui/energy/monthCardPanel': () =>
    menu(
      [
        { name: 'cardIntroduce', plain: true, labels: [], parts: introductionParts },
        { name: 'purchase', labels: [], parts: purchaseParts },
        { name: 'receiveReward', labels: [], parts: giftParts },
      ],
      { rows: ['cardIntroduce', 'cardIntroduce', 'purchase', 'receiveReward'] },
    ),

  'ui/diamond/chooseRechargePanel': () =>
    menu([
      { name: 'weixin', icon: 'chat-bubble' },
      { name: 'zhifubao', icon: 'wallet' },
      { name: 'fanhui', icon: 'anticlockwise-rotation' },
    ]),

  'ui/diamond/diamondPopupPanel': () =>
    dialog([
      { name: 'itemdetails' },
      { name: 'surePopup', icon: 'check-mark' },
      { name: 'closePopup', icon: 'cancel' },
    ]),
};

function packParts({ width }: Box): NodeData[] {
  const line = (y: number) => ({ y, width: width - 20 });
  return [
    seen('show6', line(82), { size: 20, align: 'center', tone: 'accent' }),
    {
      name: 'icon',
      y: 28,
      width: 64,
      height: 64,
      sprite: { frame: 'image/itemIcon/numericvaluePlist#numb1' },
    },
    seen('show2', line(-32), { size: 34, align: 'center' }),
    heard('Label1'),
    seen('Label5', line(-78), { align: 'center', tone: 'quiet' }),
  ];
}

function introductionParts({ width }: Box): NodeData[] {
  return [
    seen('Label', { y: 120, width: width - 60, height: 60 }, { size: 44 }),
    seen('Label1', { y: 0, width: width - 60, height: 160 }, { size: 30, tone: 'quiet' }),
    seen('Label2', { y: -120, width: width - 60 }, { size: 30, tone: 'accent' }),
  ];
}

function purchaseParts({ width }: Box): NodeData[] {
  return [
    seen('Label', { x: -100, width: width - 260, height: 120 }, { size: 32 }),
    seen(
      'price',
      { x: width / 2 - 120, width: 180, height: 60 },
      { size: 38, align: 'right', tone: 'accent' },
    ),
  ];
}

function giftParts({ width }: Box): NodeData[] {
  return [
    seen('title', { x: 250 - width / 2, width: 440, height: 120 }, { size: 32 }),
    icons('gift', width / 2 - 260),
    heard('Label'),
    heard('Label1'),
  ];
}
