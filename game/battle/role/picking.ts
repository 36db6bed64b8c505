/** Picking up the loot in reach. */
import { UIManager } from '../../Manager/core/UIManager';
import type { Fighter } from './fighter';

/** A little further than loot announces itself, so that a step back doesn't lose it. */
const reach = 135;

export function playerPickUp({ role, record }: Fighter): void {
  const loot = role._resource;
  const resId = loot?.resourcesId;
  if (!loot?.isValid || resId === undefined || (loot.resDistance ?? 0) > reach) return;
  const pickUp = () => role.outbox._playerPickData.push({ playerId: record.playerId, resId });
  if (loot.quickExit && role.mode.confirmsExit) {
    UIManager.getInstance().openPanel('battleSingleSurvive/SingleSurviveQuickExitPanel', { pickUp });
  } else pickUp();
}
