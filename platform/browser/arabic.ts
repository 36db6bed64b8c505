/** Keeps an Arabic text in its order, from right to left, whatever names and numbers have been put into it. */

/** Unseen, and counts as an Arabic letter where the page decides on directions. */
const rightToLeft = '\u200f';

/** Where a Latin name ends: the number or the name behind it would be taken for a part of it, and stand before it. */
const behindName = /(?<=[A-Za-z]\d*)(?=[:،]\s|\s[×\d])/g;

export function inArabicOrder(text: string): string {
  if (!/\p{Script=Arabic}/u.test(text)) return text;
  // A text has the direction of its first letter, which may be a name's.
  return rightToLeft + text.replace(/,(?=\s)/g, '،').replace(behindName, rightToLeft);
}
