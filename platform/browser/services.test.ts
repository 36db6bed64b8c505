/*
 * Tries opening pages and copying texts in a real browser, which both tests share. `open` loads
 * code that makes the two functions globals, and the tests call them by evaluating strings there.
 * Refusals are brought about by replacing `window.open` and `navigator.clipboard` within the page.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Browser } from 'playwright-core';
import { openBrowser, openCode } from '../../tools/browser';

let browser: Browser;
before(async () => {
  browser = await openBrowser();
});
after(() => browser.close());

const open = () =>
  openCode(
    browser,
    `import { copy, openPage } from './platform/browser/services'; Object.assign(globalThis, { copy, openPage });`,
  );

test('a page opens without a way back into the game, and a refusal is reported', async () => {
  const game = await open();
  const openPage = (address: string) => game.evaluate<boolean>(`openPage('${address}')`);
  // The wait begins before the call, or the pop-up could come unnoticed.
  const opened = game.waitForEvent('popup');
  assert.equal(await openPage('http://localhost/'), true);
  assert.equal(await (await opened).evaluate('window.opener'), null);
  assert.equal(await openPage('javascript:alert()'), false);
  await game.evaluate('window.open = () => null');
  assert.equal(await openPage('http://localhost/'), false);
});

test('where a browser copies only during a press, the next one copies, unless the player has been away', async () => {
  const game = await open();
  await game.evaluate(`
    globalThis.copied = [];
    const writeText = async (text) => {
      if (!/^(key|pointer)/.test(window.event?.type)) throw new DOMException('No press', 'NotAllowedError');
      copied.push(text);
    };
    Object.defineProperty(navigator, 'clipboard', { value: { writeText }, configurable: true });
  `);
  // With `void`, evaluate doesn't wait for the copy, which can't settle before the press that the
  // test has yet to make. `answer` fetches the promise later.
  const asks = (text: string) => game.evaluate(`void (globalThis.answer = copy('${text}'))`);
  const answer = () => game.evaluate('answer');

  await asks('a link');
  await game.keyboard.press('a');
  assert.equal(await answer(), true);
  await asks('another link');
  await game.mouse.click(9, 9);
  await asks('an old link');
  // Leaving ends the wait as a press does, but the replaced clipboard then sees a `blur` event and
  // refuses the second try, too.
  await game.evaluate(`dispatchEvent(new Event('blur'))`);
  assert.equal(await answer(), false);
  await game.keyboard.press('a');
  assert.deepEqual(await game.evaluate('copied'), ['a link', 'another link']);

  await game.evaluate(`Object.defineProperty(navigator, 'clipboard', { value: undefined })`);
  assert.equal(await game.evaluate(`copy('a link')`), false);
});
