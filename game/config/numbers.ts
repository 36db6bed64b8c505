/** Sums, bounds and lengths of time, for the tables and for all who read them. */

/** In seconds, as tables and messages count time. */
export const [minute, hour, day] = [60, 3600, 86_400];

export function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}

/** Where the bounds cross, as the first and last place of an empty list do, the lower one holds. */
export function clamp(value: number, least: number, most: number): number {
  return Math.max(least, Math.min(value, most));
}
