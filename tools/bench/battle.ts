/** What a full battle costs. */
import type { Browser, Page } from 'playwright-core';
import { createClock } from '../../platform/headless/clock';
import { onBattle } from '../../play/onBattle';
import { createTape } from '../../play/tape/tape';
import type { Figure } from './figure';
import { batchMs, batchOf, type FullBattle, fields, snapshotOf } from './fullBattle';
import { lapsOf } from './laps';
import { median } from './median';

/** To be served beside the game's own pages. */
export const battlePage = 'tools/bench/battlePage.ts';

/**
 * At 60 frames a second a frame lasts about 16.67 ms, so a median lap of 1.5 ms is told as 9 % of
 * a frame.
 */
const frameMs = 1000 / 60;
const monsters = 60;

/**
 * All figures but the sound's come from one page, and the order of the calls counts battles for
 * the memory row. The warm-up and the first laps make two. Twice the monsters, the path search and
 * the shots make five, and fifteen more make twenty.
 */
export async function battleFigures(
  browser: Browser,
  address: string,
  mode: FullBattle['mode'],
): Promise<Figure[]> {
  const battle = { mode, monsters };
  const page = await open(browser, address);
  // The call travels as source text, such as
  // `measure.battles(...[{"mode":"raid","monsters":60},15])`, so what is given must survive JSON.
  const measure = <Result>(what: string, ...given: unknown[]) =>
    page.evaluate<Result>(`measure.${what}(...${JSON.stringify(given)})`);
  const laps = (what: string, of: FullBattle) => lapsOf(browser, page, () => measure(what, of));
  // In the first battle the browser still compiles and the sounds are made: the rows would not be comparable.
  await measure('frames', battle);
  const frames = await laps('frames', battle);
  // With a count of 0 no battle is fought, but the page still rests for three seconds, as it does
  // before the later reading.
  await measure('battles', battle, 0);
  const afterTwo = await memoryOf(page);
  const doubled = await laps('frames', { mode, monsters: 2 * monsters });
  const search = median(await laps('pathSearch', battle));
  const shot = await measure<number>('shot', battle);
  await measure('battles', battle, 15);
  const afterTwenty = await memoryOf(page);
  await page.close();
  // Sorts a copy, so `frames` keeps its order. Of 480 laps it takes index 475, which leaves four
  // slower ones. `lapsOf` throws when there are no laps, so the index always exists.
  const slow = [...frames].sort((one, other) => one - other)[Math.floor(frames.length * 0.99)];
  const ofFrame = (ms: number) => ({ measured: (100 * ms) / frameMs, unit: 'CPU, % of a frame' });
  return [
    { what: 'a frame of a full battle', ...ofFrame(median(frames)), mark: 10 },
    { what: '99 of 100 such frames', ...ofFrame(slow), mark: 50 },
    {
      what: 'twice the monsters, against it',
      measured: median(doubled) / median(frames),
      unit: 'CPU, times',
      mark: 2.2,
    },
    { what: 'the longest path search', measured: search / frameMs, unit: 'CPU, frames', mark: 2 },
    { what: 'from the key to the own shot', measured: shot / batchMs, unit: 'batches', mark: 3 },
    {
      what: 'rendering its sound',
      measured: 100 * (await soundShare(browser, battle)),
      unit: 'CPU, % of real time',
      mark: 40,
    },
    {
      what: 'memory after 20 battles, against 2',
      measured: afterTwenty / afterTwo,
      unit: 'times',
      mark: 1.1,
    },
  ].map((figure) => ({ ...figure, what: `${fields[mode].name}: ${figure.what}` }));
}

async function open(browser: Browser, address: string): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
  const body =
    '<!doctype html><link rel="stylesheet" href="startPage.css"><body><script type="module" src="battlePage.js"></script>';
  // The route must stand before `goto`, as it answers this address itself. The page's relative
  // links then lead to the files beside it.
  await page.route(`${address}bench`, (route) => route.fulfill({ contentType: 'text/html', body }));
  await page.goto(`${address}bench`);
  // `battlePage.ts` sets this global in its last statement, after all that it awaits, so the first
  // call finds the game ready.
  await page.waitForFunction('globalThis.measure');
  return page;
}

async function soundShare(browser: Browser, full: FullBattle): Promise<number> {
  const clock = createClock();
  const tape = createTape(clock);
  const battle = await onBattle(full.mode, snapshotOf(full), { clock, sound: tape.sound });
  const seconds = 10;
  // Not awaited yet: the loop below has to tell the batches while he walks and shoots.
  const fighting = Promise.all([battle.walk(45, seconds), battle.rightZone.hold(seconds)]);
  // With 83 ms a batch the last one is 120, for 121 * 83 is already 10,043 ms.
  for (let batch = 1, echoed = 0; batch * batchMs < seconds * 1000; batch += 1) {
    await battle.wait(4 / 60);
    // `echoed` counts what has been answered, so each message returns once: with 7 answered and 9
    // sent, the slice holds the last two.
    const sent = battle.batches().slice(echoed);
    echoed += sent.length;
    await battle.tell(batchOf(full, batch, sent));
  }
  await fighting;
  return (await tape.render(browser)).cpuSeconds / tape.now();
}

/**
 * Garbage is collected first, so the bytes are those still held and not what happens to await
 * collection.
 */
async function memoryOf(page: Page): Promise<number> {
  const tools = await page.context().newCDPSession(page);
  await tools.send('HeapProfiler.collectGarbage');
  return (await tools.send('Runtime.getHeapUsage')).usedSize;
}
