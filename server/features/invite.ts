/** Bringing friends along. */
import { InvitationTaskcfg, type InvitationTaskRow } from '../../game/config/InvitationTaskcfg';
import { invitationDayAt } from '../../game/config/InvitationTaskTimecfg';
import {
  C2S_INVITATION_CODE_REQUEST,
  S2C_INVITATION_CODE_RESPONSE,
} from '../../game/proto/MessageAccount_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_INVITATION_TASK_GET_REQUEST,
  C2S_INVITATION_TASK_LIST_REQUEST,
  S2C_INVITATION_TASK_LIST_RESPONSE,
} from '../../game/proto/MessageTask_pb';
import { largestNumber } from '../connections/messages';
import { type Feature, on } from '../feature';
import { claim } from '../goods/claim';
import type { Player } from '../player';

/**
 * A client names a tier only by its tid. Which tiers exist, and how many friends count towards
 * them, is worked out anew from the world's clock at each request.
 */
export const invite: Feature = {
  requests: [
    on(C2S_INVITATION_CODE_REQUEST, (player) => {
      player.send(S2C_INVITATION_CODE_RESPONSE, {
        url: `${player.world.http}/invite?id=${player.account.id}`,
      });
    }),

    // Answers even on a day without rewards, for the main menu waits for it.
    on(C2S_INVITATION_TASK_LIST_REQUEST, sendTiers),

    on(C2S_INVITATION_TASK_GET_REQUEST, (player, { tid }) => {
      // The search covers today's tiers alone, so a tid that belongs to another day is refused
      // even if the player had earned it then.
      const tier = tiersOf(today(player)).find(({ id }) => id === tid);
      if (!tier) player.refuse(ErrorCode.ERROR_INVITATION_TIME);
      else if (
        claim(player, player.account.claimed.invitations, tier, invited(player) >= tier.invitation_num)
      )
        return;
      // Reached after a refusal and when claim returns something falsy. A truthy result has left
      // the handler before this.
      sendTiers(player);
    }),
  ],
};

/** Each day's rewards are for those who have come on that day. */
export function setInvited(player: Player, count: number): void {
  // count is the new total, not an increase. The whole record is replaced, so the number of any
  // earlier day goes with it: 3 after 2 on day 5 leaves { 5: 3 }.
  player.account.invited = { [today(player)]: Math.min(count, largestNumber) };
}

export function invited(player: Player): number {
  // A number stored under another day isn't found, so the count starts at 0 on a new day without a
  // reset.
  return player.account.invited[today(player)] ?? 0;
}

function sendTiers(player: Player): undefined {
  const { invitations } = player.account.claimed;
  player.send(S2C_INVITATION_TASK_LIST_RESPONSE, {
    invitationnum: invited(player),
    taskid: today(player),
    list: tiersOf(today(player)).map(({ id }) => ({ tid: id, isget: Number(invitations.includes(id)) })),
  });
}

/** 0 on a day without rewards. */
function today({ world }: Player): number {
  return invitationDayAt(world.clock.seconds())?.id ?? 0;
}

function tiersOf(day: number): InvitationTaskRow[] {
  return Object.values(InvitationTaskcfg).filter(({ task_id }) => task_id === day);
}
