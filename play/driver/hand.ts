/** One finger that makes the gestures of the game, on a panel or on one side of a battle. */
import type { Machine } from '../../platform/assemble';
import { createChance } from '../../platform/headless/chance';
import type { Point } from '../../platform/types';
import { frameSeconds, type Wait } from './time';

type Way = 'up' | 'down' | 'left' | 'right';

export interface Hand {
  tap(): Promise<void>;
  doubleTap(): Promise<void>;
  hold(seconds: number): Promise<void>;
  /** A tap, and at once a second one that stays. */
  doubleHold(seconds: number): Promise<void>;
  slide(way: Way): Promise<void>;
  /** Two slides without lifting the finger. */
  stroke(first: Way, second: Way): Promise<void>;
}

const ways: Record<Way, Point> = {
  up: { x: 0, y: 1 },
  down: { x: 0, y: -1 },
  left: { x: -1, y: 0 },
  right: { x: 1, y: 0 },
};

/** Long enough for a slide, and for one half of a stroke. */
const reach = 120;
/** The most by which a finger misses its way, as a share of that. */
const crooked = 0.25;
const tapSeconds = 0.05;
/** Until the game no longer takes a tap for the first half of a double tap. */
const secondTapSeconds = 0.35;

export function createHand(finger: number, place: () => Point, touch: Machine['touch'], wait: Wait): Hand {
  const chance = createChance(finger);

  async function press(seconds: number, at = place()): Promise<void> {
    touch('start', finger, at);
    await wait(seconds);
    touch('end', finger, at);
  }

  async function draw(...strokes: Way[]): Promise<void> {
    const at = { ...place() };
    const slant = (2 * chance() - 1) * crooked;
    touch('start', finger, { ...at });
    for (const way of strokes) {
      for (let step = 0; step < 2; step += 1) {
        await wait(frameSeconds);
        const { x, y } = ways[way];
        at.x += ((x - y * slant) * reach) / 2;
        at.y += ((y + x * slant) * reach) / 2;
        touch('move', finger, { ...at });
      }
    }
    await wait(frameSeconds);
    touch('end', finger, { ...at });
  }

  return {
    async tap() {
      await press(tapSeconds);
      await wait(secondTapSeconds);
    },
    async doubleTap() {
      const at = place();
      await press(tapSeconds, at);
      await wait(tapSeconds);
      await press(tapSeconds, at);
    },
    hold: (seconds) => press(seconds),
    async doubleHold(seconds) {
      const at = place();
      await press(tapSeconds, at);
      await wait(tapSeconds);
      await press(seconds, at);
    },
    slide: (way) => draw(way),
    stroke: (first, second) => draw(first, second),
  };
}
