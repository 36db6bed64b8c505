/** What the actors, scenes and panels of a field battle share, and which row of which table holds for them. */

export const gameFBDataModel = {
  /** The player whose id names the voice channel of a raid. */
  masterId: 0,
  /** The player is dead, or held still while the server moves him. */
  userIsDie: false,
  userIsAutoMove: false,
  /** He has left the battle by its exit, which the result greets with a sound. */
  userQucikExit: false,
};
