/** What the server says of tasks, achievements and invitations. */
import { receive, request } from '../net/messages';
import { C2S_INVITATION_TASK_LIST_REQUEST, S2C_INVITATION_TASK_LIST_RESPONSE } from '../proto/MessageTask_pb';

export const taskHandler = {
  registAll(): void {
    receive(S2C_INVITATION_TASK_LIST_RESPONSE, (invitations) => invitations);
  },

  C2S_INVITATION_TASK_LIST_REQUEST(): void {
    request(C2S_INVITATION_TASK_LIST_REQUEST);
  },
};
