/** Lies over the room, which goes on hearing who comes and goes. */
import { InvitePanel } from '../lobby/team/invitePanel';
import { bossTeam } from './bossTeam';

export class WorldBossInvitePanel extends InvitePanel {
  protected readonly mode = bossTeam;

  back(): void {
    this.dismiss();
  }

  protected sent(): void {
    this.dismiss();
  }
}
