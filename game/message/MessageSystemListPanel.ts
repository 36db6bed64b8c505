/** The invitations to a team that wait for an answer. */
import { type Texts, touch } from '../framework/touch';
import { plainName } from '../friend/players';
import { InviteType, type TeamInvitation } from '../lobby/party';
import { spaced } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { currentInvitations } from './invitations';

export class MessageSystemListPanel extends touch<TeamInvitation> {
  argsPanelData(): void {
    // Asks for the invitations anew at each opening, so one that was answered and forgotten in the
    // next panel needn't be removed here.
    this.showRowsOrLeave(currentInvitations(), describe, 2060041);
  }

  onRow(invitation: TeamInvitation): void {
    this.go('message/MessageInviteOperationPanel', invitation);
  }

  back = 'message/MessagePanel';
}

/**
 * The raid has its own sentence, and every other type gets the world boss's. The panel that asks
 * for the answer uses the same two as its title. The group's number beside the name tells apart
 * two invitations from the same player.
 */
function describe({ manager, grouip, inviteType }: TeamInvitation): Texts {
  const name = plainName(manager);
  const invites = inviteType === InviteType.teamRaid ? 2060033 : 2060045;
  return { Label1: spaced(name, grouip), Label2: getStringByTag(invites, { num1: name }) };
}
