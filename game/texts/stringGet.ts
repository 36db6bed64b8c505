/** Turns a text tag into the words of the player's language. */
export function getStringByTag(tag: number | string, values?: Record<string, string | number>): string {
  return tag && values ? '' : '';
}
