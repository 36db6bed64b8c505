/** Before and after a battle against the world boss. */
import type { NodeSource } from '../../platform/platform';
import { menu } from '../framework/layout/families';
import * as item from '../lobby/layout/items';
import { invitations, teamRoom } from '../lobby/layout/panels';

/**
 * Builds the nodes of the four panels, each under 'ui/' and the panel's path, and only when its
 * function is called. The node names tie layout to behaviour: demo18 creates the party in the
 * lobby, demo19 and demo20 invite and start in the room, and demo14 shows the bosskillnum of the
 * result. Rename them on both sides.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/battleWorldBoss/WorldBossMainPanel': () =>
    menu(
      [
        item.rule,
        item.prizes,
        { ...item.boards, plain: true, tag: 'lobby_noBoard' },
        item.loadout,
        item.start('demo18'),
      ],
      { heading: 1100017, rows: ['rule', 'rule', 'reward', 'demo15 demo16', 'demo18'] },
    ),
  'ui/battleWorldBoss/WorldBossMatchingTeamPanel': () =>
    teamRoom('spiked-dragon-head', [
      { name: 'demo19', icon: 'love-letter' },
      { name: 'demo20', icon: 'crossed-swords' },
    ]),
  'ui/battleWorldBoss/WorldBossInvitePanel': invitations,
  'ui/battleWorldBoss/WorldBossVictoryPanel': () =>
    menu([
      item.outcome('spiked-dragon-head'),
      { name: 'demo14', icon: 'death-skull', plain: true },
      item.rewards,
    ]),
};
