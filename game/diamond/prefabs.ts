/** The screens on which money is spent, and their questions. */
import type { NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { menu, question } from '../framework/layout/families';
import { arranged, aside, heard, icons, picture, words } from '../framework/layout/parts';

/**
 * One look for all six packs, whose keys must match what textsOf() in diamondMainPanel.ts returns.
 * Label1 is missing from the arranged names because it is only heard: it carries the spoken
 * amount, while show2 carries the short one for the eye.
 */
const pack = arranged(['show6', 'icon', 'show2', 'Label5'], {
  show6: words(20, { align: 'center', tone: 'accent' }),
  icon: picture(52, 'image/itemIcon/numericvaluePlist#numb1'),
  show2: words(34, { align: 'center' }),
  Label1: heard,
  Label5: aside(26, { align: 'center' }),
});

/**
 * Each key is "ui/" and the path by which a panel is opened, so the month card stands under energy
 * although its class lies in this folder. The names inside must match the keys of that panel's
 * actions and texts, and receiveReward/gift is also looked up by path. In the rows a repeated name
 * takes a larger share: each pack spans two rows, and the purchase label has three parts of four
 * beside its price.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/diamond/diamondMainPanel': () =>
    menu(
      [
        { name: 'weekhCard', icon: 'calendar' },
        { name: 'montyhCard', icon: 'crown' },
        ...range(13, 18).map((number) => ({ name: `demo${number}`, ...pack })),
        { name: 'percent', plain: true, ...arranged(['Label'], { Label: aside(26, { align: 'center' }) }) },
      ],
      {
        heading: 1,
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
        {
          name: 'cardIntroduce',
          plain: true,
          ...arranged(['Label', 'Label1', 'Label1', 'Label2'], {
            Label: words(44),
            Label1: aside(30),
            Label2: words(30, { tone: 'accent' }),
          }),
        },
        {
          name: 'purchase',
          ...arranged(['Label Label Label price'], {
            Label: words(32),
            price: words(38, { align: 'right', tone: 'accent' }),
          }),
        },
        {
          name: 'receiveReward',
          ...arranged(['title gift'], {
            title: words(32, { tag: 'monthCardPanel_gift' }),
            gift: icons,
            Label: heard,
            Label1: heard,
          }),
        },
      ],
      { rows: ['cardIntroduce', 'cardIntroduce', 'purchase', 'receiveReward'] },
    ),

  'ui/diamond/chooseRechargePanel': () =>
    menu([
      { name: 'weixin', icon: 'chat-bubble' },
      { name: 'zhifubao', icon: 'wallet' },
      { name: 'fanhui', icon: 'anticlockwise-rotation' },
    ]),

  'ui/diamond/diamondPopupPanel': () => question('itemdetails', ['surePopup', 'closePopup']),
};
