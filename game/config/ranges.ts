/** The three ranges of every battle. Each bears the number of the guns that hit hard in it. */
export const Range = { long: 1, medium: 2, short: 3 } as const;
export type Range = (typeof Range)[keyof typeof Range];

/** Up to which distance each one reaches. */
export const reachOf: Record<Range, number> = { [Range.long]: 200, [Range.medium]: 140, [Range.short]: 60 };

/** Null beyond the long range. */
export function rangeAt(distance: number): Range | null {
  return [Range.short, Range.medium, Range.long].find((range) => distance <= reachOf[range]) ?? null;
}

/** What the tables say of the guns of one range. */
export function bandOf(range: Range): { hurt_min: number; hurt_max: number; distance: number } {
  const hurt_min = range === Range.short ? 0 : reachOf[range === Range.long ? Range.medium : Range.short] + 1;
  return { hurt_min, hurt_max: reachOf[range], distance: reachOf[range] };
}
