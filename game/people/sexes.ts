/** The two sexes, as the server numbers them. */
export const Sex = { male: 1, female: 2 } as const;
export type Sex = (typeof Sex)[keyof typeof Sex];

/** The text tag of each. */
export const sexNames: Record<number, number> = { [Sex.male]: 1300007, [Sex.female]: 1300008 };
