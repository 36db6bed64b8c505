/** The eight kinds of training. Messages and tables count them from 1, the look-ups and the panels from 0. */

export type TrainingType = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;
export type KindIndex = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7;

/** The three that are felt in battle. */
export const [STRENGTH, AGILITY, FOCUS] = [0, 1, 2] as const;

export const allKinds: readonly KindIndex[] = [0, 1, 2, 3, 4, 5, 6, 7];

export function typeOf(kind: KindIndex): TrainingType {
  return (kind + 1) as TrainingType;
}
