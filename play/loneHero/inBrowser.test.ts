/*
 * Serves the game, opens it in a browser and plays from the start page to a victory, pressing keys
 * and going by what has been heard. Server, page and test share one clock, which wait moves on.
 * The page's text is read just to find the starting button and to check the result.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { stop } from 'esbuild';
import { createClock } from '../../platform/headless/clock';
import { openBrowser } from '../../tools/browser';
import { freePorts } from '../../tools/freePorts';
import { serveGame } from '../../tools/serve';
import { holdTime } from '../driver/pageTime';
import { atKeyboard } from '../pilot/atKeyboard';
import { LanePilot } from '../pilot/LanePilot';

const port = await freePorts();
const clock = createClock();
const server = await serveGame(port, { clock });
const browser = await openBrowser();
after(() => Promise.all([browser.close(), server.stop(), stop()]));

test('in a real browser, keys and ears alone lead from the start page to a victory', async () => {
  const page = await browser.newPage({ viewport: { width: 1450, height: 700 } });
  // A listener cannot fail the test by throwing, so errors of the page are gathered here and
  // checked at the end.
  const faults: Error[] = [];
  page.on('pageerror', (fault) => faults.push(fault));
  const wait = await holdTime(page, server, clock);
  await page.goto(`http://127.0.0.1:${port}/?account=test051`, { timeout: 0 });
  while ((await page.locator(':focus').getByText('Play by ear', { exact: true }).count()) === 0) {
    await page.keyboard.press('Tab');
  }
  const way = [
    ['Enter', 'Lone Hero'],
    ['Enter', 'Star score'],
    ['ArrowRight', 'Chapters'],
    ['Enter', 'Chapter 1'],
    ['Enter', 'Stage 1'],
    ['Enter', 'A black fog'],
    ['ArrowRight', 'Enemies'],
    ['ArrowRight', 'Normal battle'],
  ];
  for (const [key, speech] of way) {
    await page.keyboard.press(key);
    const limit = clock.now() + 30_000;
    // The whole of window.heard is searched, not just what followed the key. A speech that had
    // come before would let its step pass at once.
    while (
      !(await page.evaluate((text) => window.heard?.some((one) => one.speech?.startsWith(text)), speech))
    ) {
      assert.ok(clock.now() < limit, `Not heard: ${speech}`);
      await wait(0.1);
    }
  }
  const pilot = new LanePilot(await atKeyboard(page, wait, clock));
  await page.keyboard.press('Enter');
  assert.equal(await pilot.fightToTheEnd(), 'Victory');
  assert.equal(await page.getByText(/^Enemies defeated:\s[1-9]/).count(), 1);
  assert.deepEqual(faults, []);
});
