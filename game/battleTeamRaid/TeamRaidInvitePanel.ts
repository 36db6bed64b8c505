/** The leader of a new raid party chooses whom to invite, and then waits for them in the room. */
import { InvitePanel } from '../lobby/team/invitePanel';
import { raidTeam } from './raidTeam';

export class TeamRaidInvitePanel extends InvitePanel {
  protected readonly mode = raidTeam;

  /** The party exists already; the lobby comes when the server has dissolved it. */
  back(): void {
    this.askServer(() => raidTeam.leave(raidTeam.party.createGroupId));
  }

  protected sent(): void {
    this.go(raidTeam.panels.room);
  }
}
