/** The battles as the server numbers them. The loadout screen knows their lobbies by the same numbers. */
export const BattleType = {
  none: 0,
  loneHero: 1,
  teamRaid: 2,
  survival: 3,
  hegemony: 4,
  worldBoss: 5,
  tower: 6,
} as const;
