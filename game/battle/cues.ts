/** The sounds by which a player learns what has come of using a weapon, on the field as in the lanes. */

/** Tells the player that his target is too near or too far for this gun. */
export const weakShot = 100002;

/** He reaches for a throwable or a kit, and has brought none. */
export const nothingCarried = 130000;

/** The cues of the skills that a shot can have, by their id. */
export const skillCues: Record<number, number | undefined> = { 1: 100012, 2: 100013, 3: 100014 };
