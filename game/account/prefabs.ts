/** The screens of the login, where the shared menus aren't there yet. */
import type { NodeSource } from '../../platform/platform';
import { menu, notice, waitingPicture } from '../framework/layout/families';
import { arranged, aside, chosenMark, words } from '../framework/layout/parts';

/**
 * The four guide panels are registered with this one function, so a change here changes them all.
 */
const guidePage = () => notice({ name: 'demo13', plain: false });
/**
 * Each string is a row and names the part that fills it: Label has the first row, and Label1 the
 * two below it. The result is spread into the item "name" of the naming panel.
 */
const drawnName = arranged(['Label', 'Label1', 'Label1'], {
  Label: aside(28, { align: 'center' }),
  Label1: words(48, { align: 'center', tone: 'accent' }),
});

/**
 * Each key is a panel's path under "ui/", and its value is a function that makes the layout when
 * called. The names inside are a contract with the panels' code: sever1 to sever5, for example,
 * must match the keys of the server table in selServerPanel.ts, because its actions are made from
 * those keys. A name that is repeated in "rows" takes more than one place there.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/account/LoginPanel': () =>
    notice(
      { name: 'waiting', plain: false },
      { outside: [{ name: 'page', drawOrder: 1, active: false, webView: true }] },
    ),
  'ui/account/BlindLoginPanel': () => notice({ name: 'waiting', tag: 'LoginPanel_waiting' }),
  'ui/account/AccountLoginPanel': () =>
    menu(
      [
        { name: 'title', plain: true },
        {
          name: 'name',
          icon: 'person',
          // The edit box is 40 less than its item in both directions, so an item of 400 by 120
          // gets one of 360 by 80. It starts inactive.
          parts: ({ width, height }) => [
            { name: 'inputValue', width: width - 40, height: height - 40, active: false, editBox: {} },
          ],
        },
        { name: 'sure', icon: 'check-mark' },
      ],
      { alone: true, outside: [waitingPicture()] },
    ),
  'ui/account/selServerPanel': () =>
    menu(
      [1, 2, 3, 4, 5].map((place) => ({ name: `sever${place}`, tag: `selServerPanel_sever${place}` })),
      { alone: true },
    ),
  'ui/account/GameNoticeMessagetPanel': () =>
    menu(
      [
        { name: 'userMessage1', plain: true },
        { name: 'userMessage2', icon: 'papers' },
        { name: 'back', icon: 'anticlockwise-rotation' },
      ],
      { alone: true, rows: ['userMessage1', 'userMessage1', 'userMessage2', 'back'] },
    ),
  'ui/account/IosGuidePanel1': guidePage,
  'ui/account/IosGuidePanel2': guidePage,
  'ui/account/IosGuidePanel3': guidePage,
  'ui/account/IosGuidePanel4': guidePage,
  'ui/account/PlayerNewNamePanel1': () =>
    menu(
      [
        { name: 'title', plain: true },
        { name: 'sex1', icon: 'male', parts: chosenMark },
        { name: 'sex2', icon: 'female', parts: chosenMark },
        { name: 'name', plain: true, ...drawnName },
        { name: 'rename', icon: 'rolling-dices' },
        { name: 'continue', icon: 'check-mark' },
      ],
      {
        alone: true,
        rows: ['title title', 'sex1 sex2', 'name rename', 'continue continue'],
      },
    ),
};
