/** Calendar days, as they fall where the player is. */

/** Whether two times, in seconds, fall on the same calendar day where the player is. */
export function areTimestampsOnSameDay(first: number, second: number): boolean {
  return new Date(first * 1000).toDateString() === new Date(second * 1000).toDateString();
}

/** Milliseconds of the midnight with which the day of a time began, where the player is. */
export function startOfDay(ms: number): number {
  return new Date(ms).setHours(0, 0, 0, 0);
}

/** "2025-12-26 09:05:00", where the player is. */
export function dateAndTime(seconds: number): string {
  const at = new Date(seconds * 1000);
  const padded = (...numbers: number[]) => numbers.map((number) => String(number).padStart(2, '0'));
  const date = padded(at.getFullYear(), at.getMonth() + 1, at.getDate());
  return `${date.join('-')} ${padded(at.getHours(), at.getMinutes(), at.getSeconds()).join(':')}`;
}
