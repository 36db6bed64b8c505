/** Friends and their gifts, the report of a message, and the token that opens a voice channel. */
import { registEvent } from '../Manager/core/event';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { receive, request } from '../net/messages';
import { whenAnotherEnters } from '../net/whenAnotherEnters';
import {
  C2S_ADD_FRIEND_REQUEST,
  C2S_AGREE_FRIEND_REQUEST,
  C2S_BLACK_FRIEND_REQUEST,
  C2S_CHAT_REPORT_MESSAGE_REQUEST,
  C2S_DELETE_FRIEND_REQUEST,
  C2S_FRIEND_APPLY_LIST_REQUEST,
  C2S_FRIEND_INFO_REQUEST,
  C2S_FRIEND_LIST_REQUEST,
  C2S_RECV_ENERGY_REQUEST,
  C2S_SEND_ENERGY_LIST_REQUEST,
  C2S_SEND_ENERGY_REQUEST,
  C2S_SHENGWANG_TOKEN_REQUEST,
  C2S_UNBLACK_FRIEND_REQUEST,
  S2C_ADD_FRIEND_RESPONSE,
  S2C_AGREE_FRIEND_RESPONSE,
  S2C_FRIEND_APPLY_LIST_RESPONSE,
  S2C_FRIEND_APPLY_NOTIFY_RESPONSE,
  S2C_FRIEND_INFO_RESPONSE,
  S2C_FRIEND_LIST_RESPONSE,
  S2C_SEND_ENERGY_COUNT_RESPONSE,
  S2C_SEND_ENERGY_LIST_RESPONSE,
  S2C_SEND_ENERGY_RESPONSE,
  S2C_SHENGWANG_TOKEN_RESPONSE,
} from '../proto/MessageIm_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { ApplyList, friendDataModel } from './friendDataModel';
import { type PlayerProfile, profileOf, type Report } from './players';

declare module '../Manager/core/event' {
  interface EventData {
    [S2CMsgDefine.S2C_FRIEND_INFO_RESPONSE]: PlayerProfile;
    // Of these three: which list has come.
    [S2CMsgDefine.S2C_FRIEND_LIST_RESPONSE]: number;
    [S2CMsgDefine.S2C_FRIEND_APPLY_LIST_RESPONSE]: number;
    [S2CMsgDefine.S2C_SEND_ENERGY_LIST_RESPONSE]: number;
    [S2CMsgDefine.S2C_SHENGWANG_TOKEN_RESPONSE]: string;
  }
}

export const Agree = { accept: 1, refuse: 2 } as const;

export const friendHandler = {
  /**
   * The latest token for a voice channel, for a battle that loads more slowly than it comes. Never log it. Empty while it
   * is awaited, and missing where none has been asked for.
   */
  agontoken: undefined as string | undefined,

  registAll(): void {
    RedPointManager.getInstance().useRule('FRIEND_INVITE', friendDataModel.checkNewInvite);
    whenAnotherEnters(friendHandler, () => friendDataModel.forget());
    // Whoever comes back needs a new one: the channel was left with the connection.
    registEvent('sessionEnded', friendHandler, () => {
      friendHandler.agontoken = undefined;
    });
    receive(S2C_FRIEND_LIST_RESPONSE, ({ List, Type }) => {
      friendDataModel.initFriendList(List, Type);
      return Type;
    });
    receive(S2C_FRIEND_INFO_RESPONSE, profileOf);
    receive(S2C_ADD_FRIEND_RESPONSE, ({ Id }) => Id);
    receive(S2C_FRIEND_APPLY_LIST_RESPONSE, (answer) => {
      const list = friendDataModel.initFriendApplyList(answer);
      if (answer.Type === ApplyList.received) friendDataModel.applyNums = list.length;
      return answer.Type;
    });
    receive(S2C_AGREE_FRIEND_RESPONSE, (answer) => answer);
    receive(S2C_SEND_ENERGY_RESPONSE, (answer) => answer);
    receive(S2C_SEND_ENERGY_LIST_RESPONSE, ({ Type, List }) => {
      const inMs = List.map((gift) => ({
        ...gift,
        Sendtime: gift.Sendtime * 1000,
        Recvtime: gift.Recvtime * 1000,
      }));
      friendDataModel.initEnergyList({ Type, List: inMs });
      return Type;
    });
    receive(S2C_SEND_ENERGY_COUNT_RESPONSE, ({ Sendenergynum, Recvenergynum }) => {
      friendDataModel.setEnergyCounts(Sendenergynum, Recvenergynum);
      return friendDataModel.getEnergyCounts();
    });
    receive(S2C_FRIEND_APPLY_NOTIFY_RESPONSE, () => {
      messageAudioManager.playSystemChatAudio();
      friendDataModel.increaseApplyNums();
    });
    receive(S2C_SHENGWANG_TOKEN_RESPONSE, ({ Token }) => {
      // One that comes after he has left its team opens nothing.
      if (friendHandler.agontoken !== undefined) friendHandler.agontoken = Token;
      return Token;
    });
  },

  C2S_SHENGWANG_TOKEN_REQUEST(Channelname: string): void {
    friendHandler.agontoken = '';
    request(C2S_SHENGWANG_TOKEN_REQUEST, { Channelname });
  },

  /** One of `FriendList`. */
  C2S_FRIEND_LIST_REQUEST: (Type: number): void => request(C2S_FRIEND_LIST_REQUEST, { Type }),
  C2S_FRIEND_INFO_REQUEST: (Id: number): void => request(C2S_FRIEND_INFO_REQUEST, { Id }),
  C2S_ADD_FRIEND_REQUEST: (Id: number): void => request(C2S_ADD_FRIEND_REQUEST, { Id }),
  /** One of `ApplyList`. */
  C2S_FRIEND_APPLY_LIST_REQUEST: (Type: number): void => request(C2S_FRIEND_APPLY_LIST_REQUEST, { Type }),
  C2S_AGREE_FRIEND_REQUEST: (Id: number, Agree: number): void =>
    request(C2S_AGREE_FRIEND_REQUEST, { Id, Agree }),

  // These three get no answer: whoever sends one changes the model's lists himself.
  C2S_DELETE_FRIEND_REQUEST: (Id: number): void => request(C2S_DELETE_FRIEND_REQUEST, { Id }),
  C2S_BLACK_FRIEND_REQUEST: (Id: number): void => request(C2S_BLACK_FRIEND_REQUEST, { Id }),
  C2S_UNBLACK_FRIEND_REQUEST: (Id: number): void => request(C2S_UNBLACK_FRIEND_REQUEST, { Id }),

  /** One of `GiftList`. */
  C2S_SEND_ENERGY_LIST_REQUEST: (Type: number): void => request(C2S_SEND_ENERGY_LIST_REQUEST, { Type }),
  C2S_SEND_ENERGY_REQUEST: (Id: number): void => request(C2S_SEND_ENERGY_REQUEST, { Id }),
  /** Collects the gift of this friend; the energy comes as any other gain. */
  C2S_RECV_ENERGY_REQUEST: (Id: number): void => request(C2S_RECV_ENERGY_REQUEST, { Id }),

  C2S_CHAT_REPORT_MESSAGE_REQUEST({ id, content, text, userId }: Report): void {
    request(C2S_CHAT_REPORT_MESSAGE_REQUEST, { Id: id, Content: content, Text: text, Userid: userId });
  },
};
