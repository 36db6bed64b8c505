/** Measures what players feel, each as a share of the most that it may be: `npm run bench`, or with `-- --json`. */
import { stop } from 'esbuild';
import type { Browser } from 'playwright-core';
import { pageHears } from '../play/driver/onPage';
import { battleFigures, battlePage } from './bench/battle';
import type { Figure } from './bench/figure';
import { firstLoad, firstLoadMark } from './bench/firstLoad';
import { type FullBattle, fields } from './bench/fullBattle';
import { median } from './bench/median';
import { openBrowser, openCode } from './browser';
import { freePorts } from './freePorts';
import { serveGame } from './serve';

/**
 * Chosen once, as the served game and the pages opened below must agree on it.
 */
const port = await freePorts();

try {
  // The share is rounded before it is judged: 1.004 becomes 1 and passes, 1.006 becomes 1.01 and
  // fails.
  const rows = (await measure()).map((figure) => ({
    ...figure,
    measured: round(figure.measured),
    share: round(figure.measured / figure.mark),
  }));
  if (process.argv.includes('--json')) console.log(JSON.stringify(rows, null, 2));
  else console.table(Object.fromEntries(rows.map(({ what, ...row }) => [what, row])));
  // Sets the code without leaving at once, so that `finally` still runs.
  process.exitCode = rows.every(({ share }) => share <= 1) ? 0 : 1;
} finally {
  await stop();
}

async function measure(): Promise<Figure[]> {
  const server = await serveGame(port, {}, battlePage);
  const browser = await openBrowser();
  try {
    // One after another, so that no measurement slows the next.
    const figures = [await loading(), await focusStep(browser), await drawing(browser)];
    // Their music and frames would be measured with the battle.
    for (const context of browser.contexts()) await context.close();
    for (const mode of Object.keys(fields) as FullBattle['mode'][])
      figures.push(...(await battleFigures(browser, `http://127.0.0.1:${port}/`, mode)));
    return figures;
  } finally {
    // Reached after a failure too; otherwise browser and server would keep the process alive.
    await browser.close();
    await server.stop();
  }
}

async function loading(): Promise<Figure> {
  // Both the figure and its mark are divided by 1000, which leaves the share as it is.
  const measured = (await firstLoad()) / 1000;
  return { what: 'fetched before the first words', measured, unit: 'KB', mark: firstLoadMark / 1000 };
}

/** From the key to the call of the voice, which must come within the same task. */
async function focusStep(browser: Browser): Promise<Figure> {
  const page = await browser.newPage();
  await page.goto(`http://127.0.0.1:${port}/`);
  await page.getByText('Play by ear', { exact: true }).click();
  await pageHears(page, 'Lone Hero');
  const steps = await page.evaluate(() => {
    const view = document.querySelector('.view');
    let spoken = 0;
    // Nothing is spoken: the call only notes its time.
    speechSynthesis.speak = () => {
      spoken = performance.now();
    };
    return Array.from({ length: 400 }, (_, step) => {
      // Right and left in turn, so the focus goes to and fro between neighbours however many steps
      // there are.
      const keyCode = step % 2 ? 37 : 39;
      const key = keyCode === 37 ? 'ArrowLeft' : 'ArrowRight';
      // If the voice isn't called before `dispatchEvent` returns, the step counts as endless
      // instead of borrowing the time of the step before.
      spoken = Number.POSITIVE_INFINITY;
      const start = performance.now();
      view?.dispatchEvent(new KeyboardEvent('keydown', { key, keyCode }));
      return spoken - start;
    });
  });
  // The median keeps a few slow steps among the 400 from deciding.
  return { what: 'a step of the focus', measured: median(steps), unit: 'ms', mark: 1 };
}

async function drawing(browser: Browser): Promise<Figure> {
  const tab = await openCode(
    browser,
    `import './start/startPage.css';
    import { compareDrawing } from './tools/bench/drawingSpeed';
    Object.assign(globalThis, { compareDrawing });`,
  );
  // A ratio, not a time, so it depends less on the machine: 1.2 against the mark of 1.5 is a share
  // of 0.8.
  const measured = await tab.evaluate<number>('compareDrawing()');
  return { what: '200 new texts, against the same by hand', measured, unit: 'times', mark: 1.5 };
}

/**
 * Three significant digits, whatever the size: 1234.5 becomes 1230, and 0.01234 becomes 0.0123.
 */
function round(figure: number): number {
  return Number(figure.toPrecision(3));
}
