/** The show during a draw: a light that races round the prizes and slows down. Where it stops means nothing. */
import { type Component, platform, type Timer } from '../../platform/platform';

/** In seconds: the whole show, and the shortest and the longest step. */
const totalDuration = 6;
const [minSpeed, maxSpeed] = [0.06, 0.25];

/** Calls `step` for each place that the light moves to, counted from 0, then `ended`. Cancelled, it does neither. */
export function runHighlight(owner: Component, step: (place: number) => void, ended: () => void): Timer {
  const began = platform.clock.now();
  let interval = minSpeed;
  let place = 0;
  let nextStep: Timer | null = null;
  const frames = owner.every(0, () => {
    const progress = (platform.clock.now() - began) / 1000 / totalDuration;
    if (progress >= 1) {
      frames.cancel();
      ended();
      return;
    }
    interval = slowed(interval, progress);
    nextStep ??= owner.after(interval, () => {
      nextStep = null;
      step(place++);
    });
  });
  return {
    cancel() {
      frames.cancel();
      nextStep?.cancel();
    },
  };
}

function slowed(interval: number, progress: number): number {
  if (progress < 0.4) return minSpeed;
  const jitter = 0.95 + 0.1 * platform.random();
  return Math.min(maxSpeed, interval + (progress < 0.7 ? 0.01 : 0.08) * jitter);
}
