import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { openBrowser, openCode } from '../../tools/browser';

/** Writes down what comes in through the game's doors. */
const code = `
import './platform/browser/drawing/theme.css';
import './platform/browser/drawing/scene.css';
import { listenToKeys } from './platform/browser/keyboard';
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
  const lost = { pointerId: 1, clientX: 101, clientY: 100 };
  await page.dispatchEvent('.view', 'pointercancel', lost);
  await page.mouse.up();
  assert.deepEqual(await log(), [
    ...['start 100 100', 'move 300 2000', 'end 300 2000', 'lost'],
    ...['start 100 100', 'cancel 101 100'],
  ]);
});

test('a touch that the page was too busy for tells how long it has waited', async () => {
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
