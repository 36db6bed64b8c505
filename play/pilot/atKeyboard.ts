/** Seats a pilot at the keyboard of a real browser. */
import type { Page } from 'playwright-core';
import type { Heard } from '../../platform/heard';
import type { Hand } from '../driver/hand';
import type { Wait } from '../driver/time';
import type { Body } from './Pilot';

const arrows = { up: 'ArrowUp', down: 'ArrowDown', left: 'ArrowLeft', right: 'ArrowRight' };
const letters = { up: 'KeyW', down: 'KeyS', left: 'KeyA', right: 'KeyD' };

/** It has the keys that the battle in lanes needs, and listens whenever the pilot waits. */
export async function atKeyboard(page: Page, pass: Wait, clock: Body['ends']['clock']): Promise<Body> {
  const { keyboard } = page;
  const heard: Heard[] = [];
  const passedOn = await page.evaluateHandle(() => new WeakSet(window.heard));

  async function wait(seconds: number): Promise<void> {
    await pass(seconds);
    const fresh = await passedOn.evaluate((known) =>
      window.heard.filter((one) => !known.has(one) && known.add(one)),
    );
    // The page has a clock of its own.
    heard.push(...fresh.map((one) => ({ ...one, at: clock.now() })));
  }

  const unknown = () => Promise.reject(new Error('The pilot knows no key for this gesture'));
  const hand = (keys: typeof arrows): Hand => ({
    slide: (way) => keyboard.press(keys[way]),
    tap: unknown,
    doubleTap: unknown,
    doubleHold: unknown,
    hold: unknown,
    stroke: unknown,
  });
  const rightZone: Hand = {
    ...hand(arrows),
    async hold(seconds) {
      await keyboard.down('Space');
      await wait(seconds);
      await keyboard.up('Space');
    },
    stroke: (first, second) => keyboard.press(`KeyE+${arrows[first]}+${arrows[second]}`),
  };
  return {
    heard,
    wait,
    ends: { clock },
    leftZone: hand(letters),
    rightZone,
    slide: rightZone.slide,
    doubleTap: () => keyboard.press('Enter'),
    walk: unknown,
  };
}
