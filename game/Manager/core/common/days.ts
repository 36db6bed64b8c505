/** Whether two times, in seconds, fall on the same calendar day where the player is. */
export function areTimestampsOnSameDay(first: number, second: number): boolean {
  return new Date(first * 1000).toDateString() === new Date(second * 1000).toDateString();
}
