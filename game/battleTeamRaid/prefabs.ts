/** Before and after a team raid. */
import type { NodeSource } from '../../platform/platform';
import { menu, page } from '../framework/layout/families';
import * as item from '../lobby/layout/items';
import { invitations, matching, nothing, teamRoom } from '../lobby/layout/panels';

/**
 * The item names are the contract with the panel classes. In the lobby, demo17 is the action that
 * founds a party and demo19 the one that starts the search, while in the room demo19 is the text
 * of the countdown; fire takes the fire power during the search. A name changed only here loses
 * its text or action. The invitation dialog is kept here too, although its path begins with
 * ui/message.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/battleTeamRaid/TeamRaidMainPanel': () =>
    menu(
      [
        item.ruleWithTickets,
        item.prizes,
        item.boards,
        item.loadout,
        { name: 'demo17', icon: 'meeple-army' },
        item.rules,
        item.start('demo19'),
      ],
      { heading: 1100014, rows: ['rule', 'rule', 'reward', 'demo15 demo16 demo17 demo18', 'demo19'] },
    ),
  'ui/battleTeamRaid/BattleTextPanel': () => page('demo13', 'Label', { heading: 2070046 }),
  'ui/battleTeamRaid/TeamRaidMatchingPanel': () =>
    matching('meeple-army', [{ name: 'fire', icon: 'winchester-rifle', plain: true }]),
  'ui/battleTeamRaid/TeamRaidInvitePanel': invitations,
  'ui/battleTeamRaid/TeamRaidMatchingTeamPanel': () =>
    teamRoom('meeple-army', [{ name: 'demo19', icon: 'hourglass', plain: true }]),
  'ui/message/MessageInviteOperationPanel': () =>
    menu(
      [
        { name: 'accept', icon: 'check-mark' },
        { name: 'decline', icon: 'cancel' },
      ],
      { title: 'title' },
    ),
  'ui/battleTeamRaid/TeamRaidReJoinPanel': nothing,
  'ui/battleTeamRaid/TeamRaidVictoryPanel': () =>
    menu([item.outcome('meeple-army'), item.report(4), item.rewards]),
};
