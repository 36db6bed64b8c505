/** Picking up the loot in reach. */
import { UIManager } from '../../Manager/core/UIManager';
import { gameFBDataModel } from '../gameFBDataModel';
import type { Fighter } from './fighter';

/** A little further than loot announces itself, so that a step back doesn't lose it. */
const reach = 135;
const exitQuestion = 'battleSingleSurvive/SingleSurviveQuickExitPanel';

export function playerPickUp({ role, record }: Fighter): void {
  const loot = role._resource;
  const resId = loot?.resourcesId;
  if (!loot?.isValid || resId === undefined || (loot.resDistance ?? 0) > reach) return;
  const pickUp = () => role.outbox._playerPickData.push({ playerId: record.playerId, resId });
  if (loot.quickExit && role.mode.confirmsExit) UIManager.getInstance().openPanel(exitQuestion, { pickUp });
  else pickUp();
}

/** Who falls at the exit gets up far from it: he hasn't got out, whatever he has answered or would answer now. */
export function missExit(): void {
  gameFBDataModel.userQucikExit = false;
  UIManager.getInstance().closeRemovePanel(exitQuestion);
}
