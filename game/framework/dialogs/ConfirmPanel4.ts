/** Asks before the player leaves the party that fights a world boss. */
import { bossTeam } from '../../battleWorldBoss/bossTeam';
import { LeavingParty } from '../../lobby/team/leavingParty';

export class ConfirmPanel4 extends LeavingParty {
  protected readonly mode = bossTeam;
}
