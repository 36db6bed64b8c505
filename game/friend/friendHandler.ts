/** What friends ask of the server. */
import { request } from '../net/messages';
import { C2S_BLACK_FRIEND_REQUEST, C2S_DELETE_FRIEND_REQUEST } from '../proto/MessageIm_pb';

export const friendHandler = {
  registAll(): void {},

  C2S_DELETE_FRIEND_REQUEST(Id: number): void {
    request(C2S_DELETE_FRIEND_REQUEST, { Id });
  },

  C2S_BLACK_FRIEND_REQUEST(Id: number): void {
    request(C2S_BLACK_FRIEND_REQUEST, { Id });
  },
};
