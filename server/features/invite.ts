/** Bringing friends along. */
import { InvitationTaskcfg } from '../../game/config/InvitationTaskcfg';
import { InvitationTaskTimecfg } from '../../game/config/InvitationTaskTimecfg';
import {
  C2S_INVITATION_CODE_REQUEST,
  S2C_INVITATION_CODE_RESPONSE,
} from '../../game/proto/MessageAccount_pb';
import {
  C2S_INVITATION_TASK_LIST_REQUEST,
  S2C_INVITATION_TASK_LIST_RESPONSE,
} from '../../game/proto/MessageTask_pb';
import { type Feature, on } from '../feature';

export const invite: Feature = {
  requests: [
    on(C2S_INVITATION_CODE_REQUEST, (player) => {
      player.send(S2C_INVITATION_CODE_RESPONSE, {
        url: `${player.world.http}/invite?id=${player.account.id}`,
      });
    }),
    // Answers even on a day without rewards, for the main menu waits for it.
    on(C2S_INVITATION_TASK_LIST_REQUEST, (player) => {
      const now = player.world.clock.seconds();
      const days = Object.values(InvitationTaskTimecfg);
      const today = days.find((day) => day.start_time < now && now < day.end_time);
      const tiers = Object.values(InvitationTaskcfg).filter((tier) => tier.task_id === today?.id);
      player.send(S2C_INVITATION_TASK_LIST_RESPONSE, {
        invitationnum: player.account.invited,
        taskid: today?.id ?? 0,
        list: tiers.map((tier) => ({ tid: tier.id, isget: 0 })),
      });
    }),
  ],
};
