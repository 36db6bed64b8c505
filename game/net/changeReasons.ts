/** Why the player's holdings have changed, as the server numbers it. The reasons of each battle stand with that battle. */

/** What comes and goes by itself, such as energy: it answers no request, and nobody tells of it. */
export const unaskedChange = 7;

/** Gains that are told at once, on whichever panel. */
export const announcedChanges: readonly number[] = [1, 5];
