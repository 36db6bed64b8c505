/** What all features use: the note, dialogs, and the small icons that are copied into panels. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { digitPad, question } from './layout/families';
import { frameOf } from './layout/item';

/**
 * Each entry is a function, so a tree is built only when it is asked for. In `GameShowTips` the
 * clip lasts 3 seconds and calls `animShowEnd` at 3, so whoever changes one of these numbers has
 * to change the other too.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/tips/GameShowTips': () => ({
    name: 'GameShowTips',
    y: -300,
    width: 370,
    height: 70,
    sprite: { surface: 'accent' },
    components: { GameShowTips: {} },
    clips: { show: { seconds: 3, y: [0, 24], calls: [{ at: 3, method: 'animShowEnd' }] } },
    children: [{ name: 'Label', scale: 0.92, label: { size: 32, align: 'center' } }],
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
      { name: 'ItemIcon', y: 13, width: 64, height: 64, sprite: { frame: frameOf('open-chest') } },
      { name: 'number', y: -33, width: 92, height: 30, label: { size: 24, align: 'center' } },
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
  'ui/common/ConfirmPanel': () => question('itemdetails', ['confirm', 'jujue']),
  'ui/common/ConfirmShowItemPanel': () =>
    question(
      {
        name: 'itemdetails',
        above: 110,
        // The width is handed in by `question`, so the row follows the dialog's layout, while its
        // height of 100 is just that of one `ItemIcon`. The row has no children here.
        parts: ({ width }) => [{ name: 'itemList', y: 95, width, height: 100, layout: 'row' }],
      },
      ['closePopup'],
    ),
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

/**
 * Four numbered keys of the table name this one function, so a change here reaches all of them. It
 * has to stay a function declaration: the table reads the name while the module is still loading,
 * and a `const` down here would throw then.
 */
function confirm(): NodeData {
  // One answer only, where `ConfirmPanel` also offers `jujue`.
  return question('itemdetails', ['confirm']);
}
