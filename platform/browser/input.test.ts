import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { openBrowser, openCode } from '../../tools/browser';

/** Writes down what comes in through the game's doors. */
const code = `
import './platform/browser/drawing/theme.css';
import './platform/browser/drawing/scene.css';
import { listenToKeys, onTabbingOut } from './platform/browser/keyboard';
import { listenToPointers } from './platform/browser/pointer';

const view = document.body.appendChild(document.createElement('div'));
view.className = 'view';
view.tabIndex = 0;
view.innerHTML = '<div class="scene"><div data-editing style="width: 200px; height: 60px"><textarea></textarea></div></div>';
globalThis.log = [];
const machine = {
  touch: (kind, id, { x, y }, by, waited) => {
    log.push(\`\${kind} \${x} \${y}\`);
    globalThis.waited = waited;
  },
  key: (kind, { code }) => log.push(\`\${kind} \${code}\`),
  loseKeys: () => log.push('lost'),
};
listenToKeys(view, machine);
onTabbingOut(view, () => log.push('left'));
listenToPointers(view, machine.touch, ({ x, y }) => ({ x: Math.round(x), y: Math.round(y) }));
`;

let browser: Browser;
let page: Page;
before(async () => {
  browser = await openBrowser();
  page = await openCode(browser, code);
});
beforeEach(() => page.evaluate(`log.length = 0; document.querySelector('.view').focus()`));
after(() => browser.close());

const log = () => page.evaluate<string[]>('log');

test('keys count only while the game has the keyboard', async () => {
  await page.keyboard.down('Enter');
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await page.keyboard.down('a');
  await page.keyboard.press('Tab');
  await page.keyboard.press('b');
  // Tab moves on into the text field, and the view loses its keys between the press and the
  // release. The "b" typed there brings no "down", but releases are still told, so that no key can
  // stay down in the game.
  assert.deepEqual(await log(), [
    'down Enter',
    'repeat Enter',
    'up Enter',
    'down KeyA',
    'down Tab',
    'lost',
    'up Tab',
    'up KeyB',
  ]);
  assert.equal(await page.inputValue('textarea'), 'b');
});

test('whoever comes back from the browser itself has the keys again, by the window or by the next key', async () => {
  // The empty string stands for coming back without any event of the window: then the next key has
  // to do it.
  for (const comesBack of [`window.dispatchEvent(new Event('focus'))`, '']) {
    await page.evaluate(`document.activeElement.blur(); log.length = 0; ${comesBack}`);
    // This key only fetches the keyboard back, so it must not show up in the log.
    if (!comesBack) await page.keyboard.press('Escape');
    await page.keyboard.press('c');
    assert.deepEqual(await log(), ['down KeyC', 'up KeyC']);
  }
});

test('Alt alone leaves the keys to the game', async () => {
  await page.evaluate(
    `addEventListener('keyup', (event) => log.push(event.defaultPrevented), { once: true })`,
  );
  await page.keyboard.press('Alt');
  assert.equal((await log()).at(-1), true);
});

test('what joins a held key makes no command of it; what is pressed beside Ctrl or Alt is the browser’s', async () => {
  // Writes down every press that the game has not claimed, so the log shows in one order what went
  // to the game and what was left to the browser.
  await page.evaluate(
    `onkeydown = ({ code, defaultPrevented }) => defaultPrevented || log.push('left ' + code)`,
  );
  // D is down before Ctrl or Alt joins it, so its repeat is still the game's. K comes after, so
  // both its press and its repeat are left to the browser. All three releases reach the game.
  for (const joins of ['ControlLeft', 'AltLeft']) {
    await page.evaluate('log.length = 0');
    for (const key of ['KeyD', joins, 'KeyD', 'KeyK', 'KeyK']) await page.keyboard.down(key);
    for (const key of ['KeyD', 'KeyK', joins]) await page.keyboard.up(key);
    assert.deepEqual(await log(), [
      ...['down KeyD', `left ${joins}`, 'repeat KeyD', 'left KeyK', 'left KeyK'],
      ...['up KeyD', 'up KeyK', `up ${joins}`],
    ]);
  }
  // The page is shared: left in place, the handler would go on writing into the logs of later
  // tests.
  await page.evaluate('onkeydown = null');
});

test('on a Mac, all held keys but Shift and its like come up with Command; elsewhere they stay down', async () => {
  // A Mac's browser doesn't tell of the release of a key that is held with Command, so W has to be
  // let go along with it. The last two entries show this: "up KeyW" follows "up MetaLeft" there,
  // while elsewhere nothing follows it.
  for (const [system, ...last] of [
    ['MacIntel', 'up MetaLeft', 'up KeyW'],
    ['Linux x86_64', 'down KeyW', 'up MetaLeft'],
  ]) {
    // Being configurable lets the second round replace the value of the first.
    await page.evaluate(
      `Object.defineProperty(navigator, 'platform', { value: '${system}', configurable: true })`,
    );
    for (const key of ['ShiftLeft', 'KeyW', 'MetaLeft']) await page.keyboard.down(key);
    await page.keyboard.up('MetaLeft');
    assert.deepEqual((await log()).slice(-2), last);
    // Without these releases, the next round's presses would count as repeats.
    for (const key of ['ShiftLeft', 'KeyW']) await page.keyboard.up(key);
  }
});

test('Tab leads out of the game, Shift and Tab back, and Tab in a text field into it', async () => {
  // Taken out of the Tab order, the field can't catch the Tab that is to lead out of the game.
  await page.evaluate(`document.querySelector('textarea').tabIndex = -1`);
  const hasKeys = () => page.evaluate(`document.activeElement.className === 'view'`);
  // Whether Tab was pressed once or twice on the way out, a single Shift and Tab must lead back.
  for (const slips of [1, 2]) {
    await page.evaluate('log.length = 0');
    for (let tabs = 0; tabs < slips; tabs += 1) await page.keyboard.press('Tab');
    // The news of leaving may come a little after the key, so it is waited for.
    await page.waitForFunction(`log.includes('left')`);
    assert.equal(await hasKeys(), false);
    await page.keyboard.press('Shift+Tab');
    assert.equal(await hasKeys(), true);
  }
  await page.focus('textarea');
  await page.keyboard.press('Tab');
  assert.equal(await hasKeys(), true);
  // A screen reader whose arrows step through the page focuses what they reach.
  await page.evaluate('new Promise((later) => setTimeout(later, 200))');
  await page.evaluate(`for (const element of document.querySelectorAll('[tabindex="0"]')) element.focus()`);
  assert.equal(await hasKeys(), true);
});

test('a pointer belongs to the game until it is lifted or lost, but not in a text field', async () => {
  await page.mouse.move(100, 100);
  await page.mouse.down();
  await page.mouse.move(300, 2000);
  await page.mouse.up();
  await page.mouse.move(200, 200);
  await page.mouse.click(725, 350);
  assert.equal(await page.evaluate('document.activeElement.tagName'), 'TEXTAREA');
  await page.mouse.move(100, 100);
  await page.mouse.down();
  // The made-up event carries the mouse's own pointer id, so it ends the press that has just
  // begun.
  const lost = { pointerId: 1, clientX: 101, clientY: 100 };
  await page.dispatchEvent('.view', 'pointercancel', lost);
  await page.mouse.up();
  // Moving without a button leaves no entry, and the click in the field shows only as "lost",
  // since the field takes the keyboard. After the cancel, lifting the button adds no "end".
  assert.deepEqual(await log(), [
    ...['start 100 100', 'move 300 2000', 'end 300 2000', 'lost'],
    ...['start 100 100', 'cancel 101 100'],
  ]);
});

test('a touch that the page was too busy for tells how long it has waited', async () => {
  // An event gets its time when it's made, so 50 ms of idling before it is sent make it late. No
  // real press stands behind it that could be captured, hence the empty setPointerCapture. The
  // last line hands back what the machine was told.
  const waited = await page.evaluate<number>(`
    const late = new PointerEvent('pointerdown', { pointerId: 1 });
    while (performance.now() < late.timeStamp + 50);
    const view = document.querySelector('.view');
    view.setPointerCapture = () => {};
    view.dispatchEvent(late);
    waited;
  `);
  assert.ok(waited >= 50, `${waited} ms`);
});
