/*
 * Checks that what an update brings wins over what the game was built with, and that a broken
 * update doesn't take the game away. The first test goes a player's way through the offer and the
 * restart, then puts scripts of its own into the browser's cache in place of the update's. The
 * second calls the functions for pictures and sounds directly, with files that exist only in
 * memory. Both share one browser; the server, set to have an update, is needed by the first.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { build, stop } from 'esbuild';
import type { Browser } from 'playwright-core';
import { pageHears } from '../play/driver/onPage';
import type { GameServer } from '../server/server';
import { openBrowser, openCode } from '../tools/browser';
import { freePorts } from '../tools/freePorts';
import { pages } from '../tools/pages';
import { serveGame } from '../tools/serve';

let browser: Browser;
let server: GameServer;
let address: string;

before(async () => {
  const port = await freePorts();
  address = `http://127.0.0.1:${port}/`;
  server = await serveGame(port, { settings: { update: true } });
  browser = await openBrowser();
});
after(async () => {
  await browser?.close();
  await server?.stop();
  // esbuild keeps a process of its own running, which has to end with the tests.
  await stop();
});

test('after an update the game says other words, and a script of the update takes its place if it can run', async () => {
  const page = await browser.newPage({ locale: 'en-US' });
  const start = () => page.getByText('Play by ear', { exact: true }).click();
  await page.goto(address);
  await start();
  await pageHears(page, 'A new version is here');
  await page.keyboard.press('Enter');
  // Taking the offer leads back to the start page, and the click waits for its button.
  await start();
  await pageHears(page, 'Now newer than ever');

  const startWith = async (script: string) => {
    // This is where the game reads `game.js` of the update. `JSON.stringify` turns the script into
    // a literal, so its quotes and line breaks survive within the evaluated text.
    await page.evaluate(`caches.open('android/files').then((files) =>
      files.put('/device/remote-asset/1.1.0/game.js', new Response(${JSON.stringify(script)})))`);
    await page.reload();
    await start();
  };
  await startWith('export const start = (byEar) => (document.body.textContent = "Newer by ear: " + byEar)');
  await page.getByText('Newer by ear: true').waitFor();

  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  // Three moments of failure: while the script is parsed, when its `start` runs, and in a real
  // bundle whose game part throws as it is imported. Each time the game before it must go on.
  for (const [script, error] of [
    ['export a syntax of tomorrow', 'SyntaxError'],
    ['export const start = () => document.body.replaceChildren(missing)', 'missing is not defined'],
    [await gameWith('notYetKnown()'), 'notYetKnown is not defined'],
  ]) {
    await startWith(script);
    await page.getByText('Lone Hero', { exact: true }).waitFor();
    // Errors pile up over the rounds, so each round needs a message that the earlier ones don't
    // contain.
    assert.match(errors.join(), new RegExp(error), 'developers see why');
  }
  // Sets `heard` first and fails then, so it counts as already running. The older game must not
  // start beside it, and only the notice is left.
  await startWith('export const start = () => [(window.heard = []), missing]');
  await page.getByRole('alert').getByText('could not be loaded').waitFor();
});

/** As an update brings it, but with these contents in place of what follows the launch. */
async function gameWith(contents: string): Promise<string> {
  // Without splitting everything lands in one script, as the cache holds just one. The plugin
  // swaps the source of `game/game.ts` for the given contents.
  const { outputFiles } = await build({
    ...pages,
    entryPoints: ['start/androidInBrowser.ts'],
    splitting: false,
    sourcemap: false,
    write: false,
    plugins: [
      { name: 'rest', setup: ({ onLoad }) => onLoad({ filter: /game.game\.ts$/ }, () => ({ contents })) },
    ],
  });
  return outputFiles[0]?.text ?? assert.fail();
}

test('pictures and sounds of an update come before the built ones, and leave the others alone', async () => {
  const page = await openCode(
    browser,
    `import { sounds } from './game/sounds/recipes';
    import { createSoundList } from './platform/audio/soundList';
    import { withNewerPictures, withNewerSounds } from './start/updatedContent';
    const updated = { 'sounds/recipes.txt': 'KQ_UI_\\n  Deny s100:999', 'image/icons/house.png': 'pixels' };
    const files = { read: async (path) => (updated[path] ? new TextEncoder().encode(updated[path]) : null) };
    const draw = withNewerPictures(files, async () => 'built');
    const lists = [sounds, await withNewerSounds(files, sounds)].map(createSoundList);
    const differs = (event) => new Set(lists.map((list) => JSON.stringify(list.find(event, () => {})))).size > 1;
    globalThis.isNewer = [
      (await draw('image/icons#house')) !== 'built', (await draw('image/icons#shop')) !== 'built',
      differs('KQ_UI_Deny'), differs('KQ_UI_Message'),
    ];`,
  );
  // In order: the house has a newer picture, the shop keeps the built one, Deny has a newer
  // recipe, and Message is the same in both lists.
  assert.deepEqual(await page.evaluate('isNewer'), [true, false, true, false]);
});
