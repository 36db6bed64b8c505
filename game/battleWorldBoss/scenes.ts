/*
 * Ties the scene named by WorldBossMainPanel to the worldBoss mode.
 */
import { battleScene } from '../battle/layout/battleScene';
import { worldBoss } from './mode';

export const scenes = battleScene('GameBSPveScene', 'GamePVPVEBattle', { mode: worldBoss, hasTeam: true });
