/** What friends ask of the server. */

import { RedPointManager } from '../Manager/core/RedPointManager';
import { request } from '../net/messages';
import {
  C2S_BLACK_FRIEND_REQUEST,
  C2S_DELETE_FRIEND_REQUEST,
  C2S_FRIEND_APPLY_LIST_REQUEST,
  C2S_FRIEND_LIST_REQUEST,
} from '../proto/MessageIm_pb';
import { friendDataModel } from './friendDataModel';

export const friendHandler = {
  registAll(): void {
    RedPointManager.getInstance().useRule('FRIEND_INVITE', () => friendDataModel.checkNewInvite());
  },

  /** 1 friends, 2 blocked players, 3 those met last. */
  C2S_FRIEND_LIST_REQUEST(Type: number): void {
    request(C2S_FRIEND_LIST_REQUEST, { Type });
  },

  /** Requests for friendship: 1 received, 2 sent. */
  C2S_FRIEND_APPLY_LIST_REQUEST(Type: number): void {
    request(C2S_FRIEND_APPLY_LIST_REQUEST, { Type });
  },

  C2S_DELETE_FRIEND_REQUEST(Id: number): void {
    request(C2S_DELETE_FRIEND_REQUEST, { Id });
  },

  C2S_BLACK_FRIEND_REQUEST(Id: number): void {
    request(C2S_BLACK_FRIEND_REQUEST, { Id });
  },
};
