/*
 * Plays the game in a real browser, as a child process serves it, and follows a player from the
 * start page's two buttons into the game. The process and the browser are shared by the whole run,
 * while the pages come from `browser.newPage`, which gives each a context of its own, without the
 * storage of the others. What a page is expected to say or sound is read from `window.heard`, so
 * the tests need no ears. Tests that play each name an account of their own, because the server
 * outlives them and one test's player should not turn up in another.
 */
import assert from 'node:assert/strict';
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { after, before, test } from 'node:test';
import type { Browser, Page, Route } from 'playwright-core';
import { pageHears } from '../play/driver/onPage';
import { openBrowser } from '../tools/browser';
import { freePorts } from '../tools/freePorts';

/**
 * The page looks for the game's services one port higher, so the number after this one has to be
 * free too.
 */
const port = await freePorts();
let game: ChildProcess;
/**
 * Stays unset when the game doesn't start, hence the `?.` in `after`.
 */
let browser: Browser;

before(async () => {
  const options = ['tools/run.mjs', 'start', '--fresh', '--no-open', '--port', String(port)];
  // The output is piped because its first piece is the sign that the game is up. Errors go
  // straight to the terminal of the test run.
  game = spawn(process.execPath, options, { stdio: ['ignore', 'pipe', 'inherit'] });
  // Without this, a game that dies early would leave `before` waiting for output that never comes.
  // When `after` kills the game this promise fails as well, but the race has long been settled and
  // has taken charge of it, so nothing is reported.
  const ended = once(game, 'exit').then(() => assert.fail('The game did not start'));
  await Promise.race([once(game.stdout ?? game, 'data'), ended]);
  browser = await openBrowser();
});
after(async () => {
  game.kill();
  await browser?.close();
});

/** In Safari, Tab passes over buttons that have no tabindex of their own. */
const tabAsInSafari = `for (const button of document.querySelectorAll('button:not([tabindex])')) button.tabIndex = -1`;

/** Reaches one of the start page's buttons by keys alone. */
async function choose(name: string, account: string): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 1450, height: 700 } });
  await page.goto(`http://127.0.0.1:${port}/?account=${account}`);
  await page.evaluate(tabAsInSafari);
  // Five presses at most. If the name never gets the focus, Enter goes to whatever has it, and the
  // test fails at its next wait.
  for (let steps = 0; steps < 5; steps += 1) {
    await page.keyboard.press('Tab');
    if ((await page.locator(':focus').getByText(name, { exact: true }).count()) > 0) break;
  }
  await page.keyboard.press('Enter');
  return page;
}

test('a new player gets from the start page into the main menu with keys alone, and after a reload by Enter', async () => {
  const page = await choose('Play by ear', 'test001');
  await pageHears(page, 'Lone Hero');
  await page.keyboard.press('ArrowRight');
  await pageHears(page, 'Team raid');
  // A step has to sound as well as speak, and the sound is an entry of its own among what was
  // heard.
  assert.ok(await page.evaluate(() => window.heard.some(({ sound }) => sound === 'KQ_UI_Select_Right')));
  await page.reload();
  // The address still ends in the chosen way, so the start page focuses that button, but only 100
  // ms after its script has run. An Enter before that would reach nothing.
  await page.locator('button:focus').waitFor();
  await page.keyboard.press('Enter');
  await pageHears(page, 'Lone Hero');
});

test('a press that comes before the page’s script counts', async () => {
  const page = await browser.newPage();
  // Catches the request for the script and holds it: the promise yields the route, and the script
  // moves on only with `continue` below, after the click.
  const script = new Promise<Route>((asked) => void page.route('**/startPage.js', asked));
  // Waiting for the page to load, as `goto` does by itself, would never end while its script is
  // held.
  await page.goto(`http://127.0.0.1:${port}/?account=test004`, { waitUntil: 'commit' });
  await page.getByText('Play by ear', { exact: true }).click();
  await (await script).continue();
  await pageHears(page, 'Lone Hero');
});

test('a browser that is full or may keep nothing plays, and knows what it was told until the page closes', async () => {
  // A full browser can still be read; only writing fails.
  const full = `Storage.prototype.setItem = Cache.prototype.put = () => { throw new Error('full'); };`;
  // Here even looking at `localStorage` throws, before any method of it is called.
  const locked = `const refuse = () => { throw new Error('locked'); };
    for (const name of ['localStorage', 'sessionStorage']) Object.defineProperty(window, name, { get: refuse });
    caches.open = refuse;`;
  for (const script of [full, locked]) {
    const page = await browser.newPage({ viewport: { width: 1450, height: 700 } });
    await page.addInitScript(script);
    await page.goto(`http://127.0.0.1:${port}/?account=test008`);
    await page.getByText('Play by sight', { exact: true }).click();
    // The game offers the account from the address as the last name used. It can only stand here
    // if the storage remembers it although the write to the browser failed.
    await page.getByText('test008', { exact: true }).waitFor();
    await click(page, 'Confirm');
    await page.getByText('Lone Hero').waitFor();
  }
});

test('a browser that can’t speak at all plays, and says that it has no voice', async () => {
  const page = await browser.newPage();
  // With `speechSynthesis` gone, the start page's `?.` skips the whole call, so the missing
  // utterance class isn't touched either.
  await page.addInitScript('delete window.speechSynthesis; delete window.SpeechSynthesisUtterance;');
  await page.goto(`http://127.0.0.1:${port}/?account=test010`);
  await page.getByText('Play by ear', { exact: true }).click();
  // Looked for before the game is heard, as the notice goes away after 15 seconds.
  await page.getByRole('alert').getByText('no voice').waitFor();
  await pageHears(page, 'Lone Hero');
});

test('in Firefox the game’s own words are the first that the voice is asked for', async () => {
  // Only the name changes, not the browser: the start page decides by it whether to send a blank
  // utterance ahead.
  const page = await browser.newPage({ userAgent: 'Gecko/20100101 Firefox/140.0' });
  await page.addInitScript(() => {
    speechSynthesis.speak = ({ text }) => console.log(`asked for "${text}"`);
  });
  // Listens before the page is opened, or the first request could slip by.
  const first = page.waitForEvent('console', (message) => message.text().startsWith('asked'));
  await page.goto(`http://127.0.0.1:${port}/?account=test011`);
  await page.getByText('Play by ear', { exact: true }).click();
  // A letter must follow the quotation mark. The blank that other browsers get would read `asked
  // for " "` and fail here.
  assert.match((await first).text(), /"\w/);
});

test('the game speaks English on a machine that was given no language', async () => {
  const page = await browser.newPage();
  // "C" isn't empty, so it does reach `createView`, which has to fall back to "en".
  await page.addInitScript(() => Object.defineProperty(navigator, 'language', { value: 'C' }));
  await page.goto(`http://127.0.0.1:${port}/?account=test007`);
  await page.getByText('Play by ear', { exact: true }).click();
  await pageHears(page, 'Lone Hero');
});

test('Tab leads out of the game, which says how to come back', async () => {
  const page = await choose('Play by ear', 'test005');
  await pageHears(page, 'Lone Hero');
  await page.keyboard.press('Tab');
  await pageHears(page, 'Press Shift and Tab to come back');
  await page.keyboard.press('Shift+Tab');
  // The step proves that the keys reach the game again, not just that the focus is back.
  await page.keyboard.press('ArrowRight');
  await pageHears(page, 'Team raid');
});

test('whom another window has put out comes back through the login page, which knows his name', async () => {
  // Forced, because Playwright would otherwise wait until the text itself is what receives the
  // click.
  const press = (page: Page, words: string) => page.getByText(words, { exact: true }).click({ force: true });
  const enter = async () => {
    const page = await choose('Play by sight', 'test006');
    await press(page, 'Confirm');
    await page.getByText('Lone Hero').waitFor();
    return page;
  };
  const page = await enter();
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  // The same account enters from a second context, which puts the first page out. From here on
  // only the first page is used.
  await enter();
  // This confirms the message in the first page, which then shows the login page in a frame.
  await press(page, 'Confirm');
  const login = page.frameLocator('iframe');
  assert.equal(await login.getByLabel('Your name').inputValue(), 'test006');
  await login.getByText('Play', { exact: true }).click();
  await page.getByText('Lone Hero').waitFor();
  assert.deepEqual(errors, []);
});

test('on a phone the guide speaks of fingers before any has been used', async () => {
  // A touch screen makes the pointer coarse, and by that the game takes a finger for the last
  // input before there was one.
  const page = await browser.newPage({ isMobile: true, hasTouch: true });
  const enter = async () => {
    await page.goto(`http://127.0.0.1:${port}/?account=test091`);
    await page.getByText('Play by ear', { exact: true }).tap();
  };
  await enter();
  await pageHears(page, 'Your new player');
  // Keys have now been used, so the guide has to speak of Shift. Loading the page anew forgets
  // them, and it speaks of fingers again.
  for (let steps = 0; steps < 5; steps += 1) await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Enter');
  await pageHears(page, 'Hold Shift');
  await enter();
  await pageHears(page, 'Move a finger');
});

test('the start page fits into a phone and into any other window', async () => {
  const page = await browser.newPage();
  await page.goto(`http://127.0.0.1:${port}/`);
  for (const width of [320, 390, 1024, 1280]) {
    await page.setViewportSize({ width, height: 600 });
    // What sticks out sideways: content 1100 pixels wide in a window of 1024 gives 76.
    const tooWide = await page.evaluate(() => {
      const { scrollWidth, clientWidth } = document.documentElement;
      return scrollWidth - clientWidth;
    });
    assert.equal(tooWide, 0, `at ${width}`);
  }
  // The heights below depend on the lettering, so they are measured once the fonts are there.
  await page.evaluate(() => document.fonts.ready);
  for (const window of [
    { width: 1450, height: 700 },
    { width: 780, height: 360 },
  ]) {
    await page.setViewportSize(window);
    // The last button is the lowest, so if its lower edge is in sight, the other one is too.
    const { y, height } = (await page.getByRole('button').last().boundingBox()) ?? assert.fail();
    assert.ok(y + height <= window.height, `both ways are in sight at ${window.width}`);
  }
});

test('the game fills a small window from its first moment on', async () => {
  const page = await browser.newPage({ viewport: { width: 400, height: 300 } });
  await page.goto(`http://127.0.0.1:${port}/?account=test009`);
  await page.getByText('Play by sight', { exact: true }).click();
  // `evaluate` waits for the view to appear and measures at once. A scroll bar of the page would
  // take its width from the 400.
  assert.equal(await page.locator('.view').evaluate((view) => view.clientWidth), 400);
});

test('by sight nothing is spoken, and a click goes where it points', async () => {
  const page = await choose('Play by sight', 'test002');
  await click(page, 'Confirm');
  await click(page, 'Base');
  await page.getByText('Daily tasks').waitFor();
  // Sounds may be in the list, but no entry may carry speech.
  assert.ok(await page.evaluate(() => window.heard.every(({ speech }) => !speech)));
});

/** With the mouse, as the game draws no elements that a page could click by itself. */
async function click(page: Page, text: string): Promise<void> {
  const item = page.getByText(text, { exact: true });
  await item.waitFor();
  const { x, y, width, height } = (await item.boundingBox()) ?? assert.fail(`${text} has no place`);
  // The middle of the text: at x 100 and y 40, 60 wide and 20 high, it is clicked at 130, 50.
  await page.mouse.click(x + width / 2, y + height / 2);
}

test('the payment page says what it is, is worked by keys, and leads back to the diamonds', async () => {
  const page = await choose('Play by sight', 'test003');
  await click(page, 'Confirm');
  await click(page, '2000');
  // Waits before the click, since the new page may open faster than the next line runs.
  const opened = page.context().waitForEvent('page');
  await click(page, '60 X 2');
  const payment = await opened;
  await payment.getByText('no real money moves').waitFor();
  // As hands find it that are quicker than its focus.
  const quick = await browser.newPage();
  // Keeps the page's delayed focus back until the test calls `focusLater`. It holds after a reload
  // too.
  await quick.addInitScript('setTimeout = (focus) => { window.focusLater = focus; }');
  await quick.goto(payment.url());
  await quick.evaluate(tabAsInSafari);
  await quick.keyboard.press('Tab');
  await quick.locator('button:focus', { hasText: 'without buying' }).waitFor();
  // The focus comes late, when a hand has already moved on. It must not pull the player back, or
  // Shift and Tab wouldn't lead from "without buying" to the payment.
  await quick.evaluate('focusLater()');
  await quick.keyboard.press('Shift+Tab');
  await quick.locator('button:focus', { hasText: 'Pay 0.99 USD' }).waitFor();
  // As it finds an Enter key that is still held.
  await quick.reload();
  await quick.keyboard.down('Enter');
  await quick.evaluate('document.forms[0].onsubmit = () => { window.pays = true; }; focusLater()');
  // A second `down` without an `up` between arrives as a repeat of the held key. It meets the
  // button that has just got the focus, and must not pay.
  await quick.keyboard.down('Enter');
  assert.equal(await quick.evaluate('window.pays'), undefined);
  // Whoever magnifies strongly scrolls with a held arrow. Its first press alone scrolls 40 pixels.
  await quick.setViewportSize({ width: 400, height: 200 });
  await quick.evaluate('scrollTo(0, 0)');
  for (let presses = 0; presses < 5; presses += 1) await quick.keyboard.down('ArrowDown');
  // One press gives 40 pixels, so more than 80 needs the repeats to scroll as well. Scrolling may
  // be gradual, hence the wait.
  await quick.waitForFunction('scrollY > 80');
  await payment.locator('button:focus', { hasText: 'Pay 0.99 USD' }).waitFor();
  await payment.keyboard.press('Enter');
  await payment.locator('button:focus', { hasText: 'Back to the game' }).waitFor();
  // The page may be gone before the key is up again.
  await Promise.all([payment.waitForEvent('close'), payment.keyboard.press('Enter').catch(() => {})]);
  // 2000 diamonds and 60 X 2 more make 2120.
  await page.getByText('2120', { exact: true }).waitFor();
});

test('a game that does not arrive, wholly or in part, or that an old browser can’t read, is told to a screen reader', async () => {
  const unreadable = { contentType: 'text/javascript', body: 'a word too many' };
  // The first script is imported by the start page itself, the second comes later, from within the
  // launched game; both failures must end in the same notice. Without an answer the request is
  // broken off, with one the script arrives but can't be parsed.
  for (const [script, answer] of [
    ['androidInBrowser'],
    ['game'],
    ['androidInBrowser', unreadable],
  ] as const) {
    const page = await browser.newPage();
    await page.route(`**/${script}-*.js`, (route) => (answer ? route.fulfill(answer) : route.abort()));
    await page.goto(`http://127.0.0.1:${port}/`);
    await page.getByText('Play by ear', { exact: true }).click();
    await page.getByRole('alert').getByText('try a newer browser').waitFor();
  }
});
