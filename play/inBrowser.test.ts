/*
 * Runs one panel of the game in a real browser and works it with a real mouse. The page gets its
 * code as text and connects the game to a fake server and a clock that moves only on demand. It
 * leaves two functions on its global object: `hasHeard` searches what has been played or spoken,
 * and `wait` moves the clock on. The test outside calls both through `evaluate` and sends the
 * gestures between them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openBrowser, openCode } from '../tools/browser';

/**
 * `hasHeard` remembers the place behind its last find, so a sound counts once and a failed search
 * loses nothing. `wait` moves the clock in steps of 20 ms and lets the browser draw a frame after
 * each. Browsers have no `setImmediate`, hence the replacement.
 */
const page = `
import { startGame } from './game/game';
import { assemble } from './platform/assemble';
import { createEnds } from './platform/browser/ends';
import { run } from './platform/browser/run';
import { contentWith } from './play/driver/content';
import { enterPanel } from './play/driver/enterPanel';
import { createFakeServer } from './play/driver/fakeServer';
import { createClock } from './platform/headless/clock';
import { listen } from './platform/heard';
import { kitchen } from './play/testPanels';
import { phone } from './start/builds';
import './start/startPage.css';

const view = document.body.appendChild(document.createElement('div'));
view.className = 'view';
view.tabIndex = 0;
// It stands still during a gesture, which on a busy machine would take too long to be one.
const clock = createClock();
globalThis.setImmediate = (run) => setTimeout(run);
const sound = { start: () => ({ move() {}, stop() {} }), suspend() {}, resume() {} };
const drawingOf = async () => null;
const player = { build: 'test', screenReader: true, login: 'test001', onVoice() {} };
const ends = await createEnds({ view, clock, sound, drawingOf, ...player });
ends.connect = createFakeServer(clock).connect;
const { heard, isSure } = listen(ends);
let next = 0;
globalThis.hasHeard = (what) => {
  const place = heard.findIndex((one, place) => place >= next && isSure(one) && JSON.stringify(one).includes(what));
  if (place >= 0) next = place + 1;
  return place >= 0;
};
run(assemble(phone, ends, contentWith(kitchen)), view);
startGame();
const wait = async (seconds) => {
  for (let ms = 0; ms < seconds * 1000; ms += 20) await clock.move(20).then(() => new Promise(requestAnimationFrame));
};
globalThis.wait = wait;
await enterPanel('test/KitchenPanel', { data: 'Ann' }, wait);
`;

/** Each call listens on from where the one before ended. */
async function hears(tab: Page, what: string): Promise<void> {
  // `JSON.stringify` makes the text a valid literal within the evaluated code, even with quotes in
  // it. Each miss moves the page's clock by 0.1, so the search gives up after about 5 seconds of
  // game time.
  for (let waited = 0; !(await tab.evaluate(`hasHeard(${JSON.stringify(what)})`)); waited += 0.1) {
    assert.ok(waited < 5, `Not heard: ${what}`);
    await tab.evaluate('wait(0.1)');
  }
}

test('the same panel is walked and used with a real pointer in a real browser', async () => {
  const browser = await openBrowser();
  try {
    const tab = await openCode(browser, page);
    await hears(tab, 'Bread for Ann');
    // A swipe of 120 pixels to the right, in four moves of 30. The clock does not move until the
    // button is up again.
    await tab.mouse.move(700, 350);
    await tab.mouse.down();
    await tab.mouse.move(820, 350, { steps: 4 });
    await tab.mouse.up();
    await hears(tab, 'KQ_UI_Select_Right');
    await hears(tab, 'Soup');
    await tab.mouse.dblclick(700, 350);
    await hears(tab, 'The soup is hot');
  } finally {
    // Closes the browser after a failed check too; otherwise its process would be left behind.
    await browser.close();
  }
});
