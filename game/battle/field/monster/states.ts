/** What a monster is doing; the same number travels as the role of its moves. */
export const states = {
  /** About to patrol. */
  ready: 0,
  waiting: 1,
  patrolling: 2,
  alerted: 3,
  searching: 4,
  pursuing: 5,
  /** Left behind by the player; the next batch lets it go. */
  asleep: 7,
  /** Not driven by this client. */
  unclaimed: 9,
  dead: 99,
} as const;

export type State = (typeof states)[keyof typeof states];
