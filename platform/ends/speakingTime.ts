/** How long a voice needs for a text, in milliseconds: the stand-in wherever no real voice tells it. */
export function speakingTime(text: string, rate = 0.5): number {
  let units = 4;
  for (const sign of text) units += isWide(sign) ? 3 : 1;
  return (units * 60) / (0.5 + rate);
}

/** Signs of which one stands for a syllable or a word, and takes the room of two letters. */
export function isWide(sign: string): boolean {
  return sign >= '\u2e80' && sign <= '\uffef';
}
