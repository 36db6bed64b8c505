/** The three ranges. Each bears the number of the guns that hit hard in it. */
export const Range = { long: 1, medium: 2, short: 3 } as const;
export type Range = (typeof Range)[keyof typeof Range];

/** Up to which distance each one reaches. */
export const reachOf: Record<Range, number> = { [Range.long]: 200, [Range.medium]: 140, [Range.short]: 60 };

/** Null beyond the long one. */
export function rangeAt(distance: number): Range | null {
  return [Range.short, Range.medium, Range.long].find((range) => distance <= reachOf[range]) ?? null;
}

/**
 * Who has been told of one range is told of the next when it is entered. Of two that were entered at once only the
 * first is told now; null when there is nothing new.
 */
export function nextRangeEntered(told: Range, distance: number): Range | null {
  const next = told === Range.long ? Range.medium : Range.short;
  return next !== told && distance <= reachOf[next] ? next : null;
}
