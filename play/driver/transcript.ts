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

/** The list as a failed test prints it. */
export function transcriptOf(heard: readonly Heard[]): string {
  const last = heard.slice(-40);
  const start = last[0]?.at ?? 0;
  const lines = last.map(({ at, speech, sound, side }) => {
    const what = speech === undefined ? `${sound}${side === 'here' ? '' : ` (${side})`}` : `"${speech}"`;
    return `  ${((at - start) / 1000).toFixed(2).padStart(7)} s  ${what.replaceAll('\n', ' ')}`;
  });
  return lines.join('\n') || '  nothing';
}

/** The loops that go on at this moment. */
export function stillSounding({ heard }: Listener): string[] {
  return heard.flatMap(({ sound = '', lasting }) => (lasting ? sound : []));
}
