/** Who is still in a battle for hegemony, and how often the player has killed with each weapon. */

export const kills = {
  /** Players left; the start message tells how many there are. */
  BWBattlePlayerNum: 0,
  /** By weapon, as the server counts. */
  playerKillNumber: {} as Record<number, number>,
};
