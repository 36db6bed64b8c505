/** The battles as the server numbers them.  */
export const BattleType = {
  none: 0,
  loneHero: 1,
  teamRaid: 2,
  survival: 3,
  hegemony: 4,
  worldBoss: 5,
  tower: 6,
} as const;

/** The panel from which each is entered. */
export const lobbies: Record<number, string | undefined> = {
  [BattleType.loneHero]: 'battleLoneHero/LoneHeroMainPanel',
  [BattleType.teamRaid]: 'battleTeamRaid/TeamRaidMainPanel',
  [BattleType.survival]: 'battleSingleSurvive/SingleSurviveMainPanel',
  [BattleType.hegemony]: 'battleHegemony/HegemonyMainPanel',
  [BattleType.worldBoss]: 'battleWorldBoss/WorldBossMainPanel',
  [BattleType.tower]: 'battleTower/BattleTowerMainPanel',
};
