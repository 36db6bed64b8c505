/** Looks back on what a player has heard: all of it, or from the place `since` in his `heard` on. */
import type { Heard } from '../../platform/heard';

interface Listener {
  readonly heard: readonly Heard[];
}

/** A text is the whole of a speech, or the whole name of a sound. */
export function timesHeard({ heard }: Listener, what: string | RegExp, since = 0): number {
  const fits = (text = '') => (typeof what === 'string' ? text === what : what.test(text));
  return heard.slice(since).filter(({ sound, speech }) => fits(sound ?? speech)).length;
}

export function hasHeard(listener: Listener, what: string | RegExp, since = 0): boolean {
  return timesHeard(listener, what, since) > 0;
}

/** All that has been said. */
export function spoken({ heard }: Listener, since = 0): string[] {
  return heard.slice(since).flatMap(({ speech }) => speech || []);
}

export function lastSpoken(listener: Listener): string {
  return spoken(listener).at(-1) ?? '';
}
