/*
 * Checks who may read the server's answers, what configuration and pages it gives, and how texts
 * are chosen and escaped. Tests that depend on request headers start a real server on a free port
 * and stop it afterwards; the others visit a test server or call the page functions directly.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { get } from 'node:http';
import { test } from 'node:test';
import { languageCodes } from '../../game/texts/languages';
import { createClock } from '../../platform/headless/clock';
import { startServer } from '../server';
import { startTestServer } from '../testServer';
import { languageFor } from './language';
import { html, page } from './page';
import { wordings } from './wordings';

test('only the game may read what the server says, and ask with headers of its own', async (t) => {
  const server = await startServer({ port: 0, start: 1766700000, clock: createClock() });
  t.after(server.stop);
  // The game's page is expected on the port just below the server's own.
  const gamePage = `http://localhost:${Number(server.address.split(':')[1]) - 1}`;
  const ask = (origin: string, method = 'GET') =>
    fetch(`${server.http}/clock`, { method, headers: { origin } }).then(async (answer) => ({
      allowed: answer.headers.get('access-control-allow-origin'),
      headers: answer.headers.get('access-control-allow-headers'),
      text: await answer.text(),
    }));
  const { allowed, text } = await ask(gamePage);
  assert.equal(allowed, gamePage);
  // The start is given in seconds, while the answer is in milliseconds.
  assert.equal(text, '{"now":1766700000000,"speed":1}');
  assert.equal((await ask(gamePage, 'OPTIONS')).headers, 'c_type, ai, Content-Type');
  assert.deepEqual(await ask('http://example.com', 'POST'), { allowed: null, headers: null, text: '' });
  // This request reaches the server under another host name and must be refused although it
  // carries no origin.
  const [rebound] = await once(get(`${server.http}/clock`, { headers: { host: 'example.com' } }), 'response');
  assert.equal(rebound.resume().statusCode, 403);
  // As a browser asks for a picture on a foreign page, and as the game asks from its own.
  for (const [path, origin, status] of [
    ['/test/exectest', {}, 403],
    ['//x/test/exectest', {}, 403],
    ['/clock', {}, 200],
    ['/test/exectest', { origin: gamePage }, 200],
  ] as const) {
    // The path with two slashes is listed because a URL parser takes x for a host there, which
    // leaves the same path as in the case before it.
    const headers = { 'sec-fetch-site': 'cross-site', ...origin };
    const [answer] = await once(get(server.http + path, { headers }), 'response');
    // Resuming discards the body, so that the connection doesn't wait for a reader, and returns
    // the answer itself.
    assert.equal(answer.resume().statusCode, status, path);
  }
});

test('every build is led to this server by its own configuration', async () => {
  const { server } = await startTestServer({ settings: { loginType: 4 } });
  const read = (path: string) => JSON.parse(String(server.visit(path).body));
  const configuration = read('/velk2_gg/an_velk2_26.json?v=1766700000000');
  assert.deepEqual(configuration, read('/velk2_cn/ios_velk222.json'));
  const { ip7, po7, anver, loginType, zh, iswhite } = configuration;
  // The last of the seven numbered servers stands for all of them, and the 4 shows that the test's
  // setting arrives.
  assert.deepEqual([`${ip7}:${po7}`, anver, loginType, iswhite], [server.address, '14', 4, undefined]);
  assert.match(zh, /^zh\|china\|/);
  // Follows the game's way to the login page: the configuration names an address, whose answer
  // names the page.
  assert.match(String(server.visit(read(configuration.logintesturl).data).body), /<label for="name">/);
  // Names such as toString exist on every plain object, so a careless lookup would find a page for
  // them.
  for (const missing of ['/', '//', '/velk2_gg/', '/toString', '//clock', '/update/../server/main.ts']) {
    assert.equal(server.visit(missing).status, 404, missing);
  }
});

test("a page speaks the browser's language, and tells a screen reader which it is", async (t) => {
  const server = await startServer({ port: 0 });
  t.after(server.stop);
  // Unknown languages are passed over, so "ja, RU;q=0.5" gives Russian. Of a Chinese wish only the
  // second part decides, so zh-Hans-HK stays simplified despite its region.
  for (const [accepted, expected] of [
    ['de-CH,de;q=0.9,en;q=0.8', /lang="de" dir="ltr".*Dein Name/s],
    ['ar', /lang="ar" dir="rtl".*اسمك/s],
    ['ja, RU;q=0.5', /lang="ru"/],
    ['zh-TW', /lang="zh-Hant"/],
    ['zh-Hans-HK', /lang="zh-Hans"/],
    ['ja,constructor,*', /lang="en".*Your name/s],
  ] as const) {
    const answer = await fetch(`${server.http}/login`, { headers: { 'accept-language': accepted } });
    assert.match(await answer.text(), expected);
  }
});

test('the pages have every language of the game, and none drops a name or a price', () => {
  const withPlace = (code: string) =>
    Object.entries(wordings[code]).flatMap(([name, text]) => (text.includes('{}') ? name : []));
  for (const wish of Object.values(languageCodes)) {
    const { code } = languageFor(wish);
    // A language without wordings would fall back to English, whose code its wish doesn't start
    // with.
    assert.ok(wish.startsWith(code), wish);
    // The lists are compared in order, so each language must also keep its texts with a
    // placeholder in the English order.
    assert.deepEqual(withPlace(code), withPlace('en'), wish);
  }
});

test('what players write stays text', () => {
  const name = `<script>alert("&'")</script>`;
  // The name appears four times: in the page's title and heading, and in the paragraph's attribute
  // and text.
  const { body } = page(languageFor(), name, html`<p title="${name}">${name}</p>`);
  assert.equal(
    String(body).match(/&lt;script&gt;alert\(&quot;&amp;&#39;&quot;\)&lt;\/script&gt;/g)?.length,
    4,
  );
});
