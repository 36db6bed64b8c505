/**
 * In a page: a stopwatch that counts the CPU time of the page's thread, so that other programs on the machine hardly
 * change a figure. A page can't read that time, but the browser's trace tells it for every mark.
 */
export type Mark = 'start' | 'stop' | 'lap';

let isOn = false;

export function mark(name: Mark): void {
  if (isOn) performance.mark(name);
}

/** Only what happens meanwhile is marked. */
export async function withStopwatch(meanwhile: () => Promise<void> | void): Promise<void> {
  isOn = true;
  await meanwhile();
  isOn = false;
  performance.clearMarks();
}
