/** Opens the battle menu. */
import { UIManager } from '../../Manager/core/UIManager';
import type { Fighter } from './fighter';

export function playerOpenBattleMenu({ role, record, actor, playerHPNumber }: Fighter): void {
  // Quitting only queues the id; it leaves with the outbox's next batch.
  const quit = () => role.outbox._playerQuickData.push(record.playerId);
  // Health and place are read once, at opening; a mode without a menu adds nothing.
  UIManager.getInstance().openPanel('battleSingleSurvive/GameMapBattleMenuPanel', {
    hp: playerHPNumber,
    pos: { x: actor.node.x, y: actor.node.y },
    ...role.mode.menu?.(role.roster, quit),
  });
}
