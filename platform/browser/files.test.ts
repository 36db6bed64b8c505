/*
 * Runs the browser's file store in a real page, for only there are a cache and a fetch to be
 * tried. The code is bundled once and puts openFiles among the page's globals, where the strings
 * given to evaluate find it. Small servers on this machine play the download server, each with its
 * own way of answering. All tests share one page, so what one of them changes there is still
 * changed for the next.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { after, before, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { openBrowser, openCode } from '../../tools/browser';

const code = `
import { openFiles } from './platform/browser/files';
Object.assign(globalThis, { openFiles });
`;

let browser: Browser;
let page: Page;
before(async () => {
  browser = await openBrowser('--disable-features=LocalNetworkAccessChecks');
  page = await openCode(browser, code);
});
after(() => browser.close());

test('a file that is named like a picture never takes the place of the code', async () => {
  // The store is opened a second time before reading, so the bytes come from the cache and not
  // from the first one's memory. Each name would lead to "new/game.js" if it went into an address
  // as it is: "#" and "?" end the path, and "x/%2e%2e/" steps back out of "x".
  const code = await page.evaluate(`(async () => {
    const { downloads } = await openFiles('test');
    await downloads.write('new/game.js', new TextEncoder().encode('signed'));
    for (const name of ['game.js#.png', 'game.js?.png', 'x/%2e%2e/game.js']) {
      await downloads.write('new/' + name, new TextEncoder().encode(name));
    }
    const { files } = await openFiles('test');
    return new TextDecoder().decode(await files.read('new/game.js') ?? undefined);
  })()`);
  assert.equal(code, 'signed');
});

test('what has been written can be read, also where the browser keeps nothing', async () => {
  // Deleting the entry behind the store's back plays a browser that claims to keep a file and
  // doesn't. The same store must then do the reading, for only its own memory still has the bytes.
  const text = await page.evaluate(`(async () => {
    const { files, downloads } = await openFiles('private');
    await downloads.write('list', new TextEncoder().encode('there'));
    await caches.open('private/files').then((cache) => cache.delete('/list'));
    return new TextDecoder().decode(await files.read('list') ?? undefined);
  })()`);
  assert.equal(text, 'there');
});

test('a download that breaks off or stalls has failed, and says so', async (t) => {
  // Four bytes are promised each time. "/whole" sends them, "/half" sends two and hangs up,
  // "/stalled" sends two and stays open, and "/silent" never answers at all.
  const server = createServer(({ url }, answer) => {
    if (url === '/silent') return;
    answer.writeHead(200, { 'Access-Control-Allow-Origin': '*', 'Content-Length': 4 });
    if (url === '/whole') answer.end('1234');
    else answer.write('12', () => url === '/half' && answer.socket?.end());
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  t.after(() => server.close());
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const lengthOf = (path: string) =>
    page.evaluate(`openFiles('test').then(async ({ downloads }) =>
      (await downloads.fetch('${address}${path}'))?.length ?? 'failed')`);
  assert.deepEqual([await lengthOf('/whole'), await lengthOf('/half')], [4, 'failed']);
  // From here on the page's timers run a hundred times as fast, so a wait of 20000 ms would take
  // 200. It comes after the first two downloads, which need no such haste.
  await page.evaluate('{ const after = setTimeout; setTimeout = (run, ms) => after(run, ms / 100); }');
  assert.deepEqual([await lengthOf('/silent'), await lengthOf('/stalled')], ['failed', 'failed']);
});

test('a file that has changed on its server is fetched anew, however long the old one may be kept', async (t) => {
  let version = 'old';
  const server = createServer((_asked, answer) => {
    // With no word on how long it may be kept, a browser guesses from the age of the file: one
    // unchanged for so long may be kept for weeks.
    const lasting = { 'Last-Modified': 'Mon, 01 Jan 2024 00:00:00 GMT', 'Access-Control-Allow-Origin': '*' };
    answer.writeHead(200, lasting).end(version);
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  t.after(() => server.close());
  // While requests can be routed, the browser keeps no answers.
  await page.unrouteAll();
  const fetched = () =>
    page.evaluate(`openFiles('test').then(async ({ downloads }) => new TextDecoder().decode(
      await downloads.fetch('http://127.0.0.1:${(server.address() as AddressInfo).port}/words.txt')))`);
  assert.equal(await fetched(), 'old');
  version = 'new';
  assert.equal(await fetched(), 'new');
});
