/** Where a player belongs who has just come in: into the battle that is still running, or to the main menu. */
import { globalData, type SceneName } from '../Manager/core/globalData';
import { SceneManager } from '../Manager/core/SceneManager';

/** By the number of the running battle; a battle's panel asks the server to let the player in again. */
const places: readonly (readonly [scene: SceneName, panel: string])[] = [
  ['GameStartScene', 'main/GameMainPanel'],
  ['GameGDBattleScene', 'battleLoneHero/LoneHeroReJoinPanel'],
  ['GameFBPveScene', 'battleTeamRaid/TeamRaidReJoinPanel'],
  ['GameSSPveScene', 'battleSingleSurvive/SingleSurviveReJoinPanel'],
  ['GameBWPveScene', 'battleHegemony/HegemonyReJoinPanel'],
  ['GameBSPveScene', 'battleSingleSurvive/SingleSurviveReJoinPanel'],
  ['GameWJPveScene', 'battleSingleSurvive/SingleSurviveReJoinPanel'],
];

/** A newer server may have a battle that this client can't enter. */
export function isKnownBattle(type: number): boolean {
  return type in places;
}

export function goWherePlayerBelongs(): void {
  const place = places[globalData.GlobalGameData_StageType] ?? places[0];
  SceneManager.getInstance().goLoadScene(...place);
}
