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
  /** Everything up to now. */
  render(browser: Browser): Promise<Rendered>;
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
        `import { render } from './play/tape/render'; globalThis.render = render;`,
      );
      return tab.evaluate<Rendered>(`render(${JSON.stringify(takes)}, ${now()})`).finally(() => tab.close());
    },
  };
}
