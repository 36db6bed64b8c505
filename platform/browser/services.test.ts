import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openBrowser, openCode } from '../../tools/browser';

test('a page opens without a way back into the game, and a refusal is reported', async () => {
  const browser = await openBrowser();
  try {
    const game = await openCode(
      browser,
      `import { openPage } from './platform/browser/services'; Object.assign(globalThis, { openPage });`,
    );
    const open = (address: string) => game.evaluate<boolean>(`openPage('${address}')`);
    const opened = game.waitForEvent('popup');
    assert.equal(await open('http://localhost/'), true);
    assert.equal(await (await opened).evaluate('window.opener'), null);
    assert.equal(await open('javascript:alert()'), false);
    await game.evaluate('window.open = () => null');
    assert.equal(await open('http://localhost/'), false);
  } finally {
    await browser.close();
  }
});
