/** Kept for a list of the boards; it has no rows. */
export const RankListcfg: Record<number, never> = {};
