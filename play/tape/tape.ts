/** Keeps all that the game wants sounded in a play, so that a browser can render it for two ears afterwards. */
import type { Browser } from 'playwright-core';
import type { Hearing, Sounding, SoundOutput } from '../../platform/ends';
import type { Clock } from '../../platform/types';
import { openCode } from '../../tools/browser';
import type { Rendered } from './render';

/** What happens to a voice, and after how many seconds. */
export type Take = { at: number; voice: number } & (
  | { start: Sounding }
  | { move: Hearing }
  | { stop: number }
);

export interface Tape {
  /** For the ends of the game. */
  sound: SoundOutput;
  /** Seconds since the first sound. */
  now(): number;
  /** Everything up to now, and what that has cost all the threads of the browser's pages. */
  render(browser: Browser): Promise<Rendered & { cpuSeconds: number }>;
}

export function createTape(clock: Clock, isWanted: (event: string) => boolean = () => true): Tape {
  const takes: Take[] = [];
  let began: number | undefined;
  const now = () => (clock.now() - (began ?? clock.now())) / 1000;
  return {
    now,
    sound: {
      start(start) {
        if (!isWanted(start.event)) return { move() {}, stop() {} };
        began ??= clock.now();
        const voice = takes.length;
        takes.push({ at: now(), voice, start });
        return {
          move: (move) => takes.push({ at: now(), voice, move }),
          stop: (stop) => takes.push({ at: now(), voice, stop }),
        };
      },
      suspend() {},
      resume() {},
    },
    async render(browser) {
      const tab = await openCode(
        browser,
        `import { prepare } from './play/tape/render'; globalThis.prepare = prepare;`,
      );
      try {
        await tab.evaluate(`void (globalThis.render = prepare(${JSON.stringify(takes)}, ${now()}))`);
        const before = await cpuSecondsOfPages(browser);
        const rendered = await tab.evaluate<Rendered>('render()');
        let cpuSeconds = 0;
        for (const [id, used] of await cpuSecondsOfPages(browser)) cpuSeconds += used - (before.get(id) ?? 0);
        return { ...rendered, cpuSeconds };
      } finally {
        await tab.close();
      }
    },
  };
}

/** By process, for one that ends meanwhile would take its time out of a sum. */
async function cpuSecondsOfPages(browser: Browser): Promise<Map<number, number>> {
  const tools = await browser.newBrowserCDPSession();
  const { processInfo } = await tools.send('SystemInfo.getProcessInfo');
  return new Map(
    processInfo.filter(({ type }) => type === 'renderer').map(({ id, cpuTime }) => [id, cpuTime]),
  );
}
