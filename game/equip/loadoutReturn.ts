/** The lists of arms are reached from the base and from every lobby, and lead back the way the player came. */
import { BattleType, lobbies } from '../lobby/battleType';
import { globalData } from '../Manager/core/globalData';

/** None for a player who has come from his base. */
export function lobbyBehind(): string | undefined {
  return lobbies[globalData.GlobalGameData_enterEquipType];
}

/** Where a list leads back to: the summary of a lobby's loadout, or its own hub at the base. */
export function summaryOr(hub: string): string {
  return globalData.GlobalGameData_enterEquipType === BattleType.none ? hub : 'equip/EquipTallyPanel';
}

export function beginAtBase(): void {
  globalData.GlobalGameData_enterEquipType = BattleType.none;
}
