/** Reads a page's stopwatch. */
import type { Browser, Page } from 'playwright-core';
import type { Mark } from './stopwatch';

interface Traced {
  name: Mark;
  /** Microseconds by the wall clock, and of the thread's CPU time. */
  ts: number;
  tts: number;
}

/** The milliseconds between all starts and stops of each lap. */
export async function lapsOf(browser: Browser, page: Page, work: () => Promise<unknown>): Promise<number[]> {
  await browser.startTracing(page, { categories: ['-*', 'blink.user_timing'] });
  await work();
  const { traceEvents }: { traceEvents: Traced[] } = JSON.parse(String(await browser.stopTracing()));
  const laps: number[] = [];
  let started: number | undefined;
  let spent = 0;
  for (const { name, tts } of traceEvents.sort((one, other) => one.ts - other.ts)) {
    if (name === 'start') started = tts;
    if (started === undefined || (name !== 'stop' && name !== 'lap')) continue;
    spent += (tts - started) / 1000;
    started = undefined;
    if (name === 'stop') continue;
    laps.push(spent);
    spent = 0;
  }
  if (laps.length === 0 || laps.some(Number.isNaN)) throw new Error('The browser has told no CPU time');
  return laps;
}
