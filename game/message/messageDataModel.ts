/** What others have sent to the player, how much of it he hasn't heard, and the state of his own voice. */
import { platform } from '../../platform/platform';
import { sum } from '../config/numbers';
import { plainName } from '../friend/players';
import * as commonUtils from '../Manager/core/commonUtils';
import { isPhone } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { mailDataModel } from '../mail/mailDataModel';
import type { S2C_CHAT_LIST_RESPONSE } from '../proto/MessageIm_pb';
import { getStringByTag } from '../texts/stringGet';
import {
  addMessages,
  type Channel,
  emptyChannel,
  isPrivateChannel,
  markRead,
  unreadIn,
  worldChannelId,
} from './channels';
import { currentInvitations } from './invitations';
import { allOn, applyMutes, type MicSpeakerState, micSpeakerStates } from './voice/micSpeaker';

/** A private talk as its list shows it. */
export interface Conversation {
  channelId: number;
  channelName: string;
  unReadNums: number;
  latestMessageTime: number;
}

/** A message on its way out: its kind, its channel and its length in milliseconds. */
export interface SendType {
  recordOremoji: number;
  channelType: number;
  duration: number;
}

const notSending = (): SendType => ({ recordOremoji: 0, channelType: 0, duration: 0 });

/** All that belongs to one account. */
const nothingKnown = () => ({
  /** It has no id before the server has told of it. */
  worldChannel: emptyChannel(-1),
  privateChannel: new Map<number, Channel>(),
  sendType: notSending(),
});

export const messageDataModel = {
  ...nothingKnown(),
  worldChannelLimit: 99,
  pirvateChannelLimit: 99,
  MicSpeakerState: allOn as MicSpeakerState,

  /** Somebody else plays from now on. */
  forget(): void {
    Object.assign(model, nothingKnown());
  },

  /** Answers the channel that was filled; nothing for an id that names none. */
  initMessageData({ Id, Channelname, List, Cursor }: S2C_CHAT_LIST_RESPONSE): Channel | undefined {
    const isWorld = Id === worldChannelId;
    if (!isWorld && !isPrivateChannel(Id)) return undefined;
    const channel = model.getChannel(Id);
    if (!isWorld) model.privateChannel.set(Id, channel);
    Object.assign(channel, { channelId: Id, channelName: plainName(Channelname), readCursorLine: Cursor });
    addMessages(channel, List, isWorld ? model.worldChannelLimit : model.pirvateChannelLimit);
    return channel;
  },

  getChannel: (id: number): Channel =>
    id === worldChannelId ? model.worldChannel : model.getPrivateChatById(id),

  /** A talk that hasn't begun is empty, and isn't kept. */
  getPrivateChatById: (id: number): Channel => model.privateChannel.get(id) ?? emptyChannel(id),

  /** The latest first. */
  getPrivateChatList(): Conversation[] {
    return [...model.privateChannel.values()]
      .filter(({ messageList }) => messageList.length > 0)
      .map((channel) => ({
        channelId: channel.channelId,
        channelName: channel.channelName,
        unReadNums: unreadIn(channel),
        latestMessageTime: channel.messageList[0].timeStamp,
      }))
      .sort((one, other) => other.latestMessageTime - one.latestMessageTime);
  },

  /** Both answer the new read cursor, 0 for an empty channel. The server isn't told. */
  setWorldChatReadById: (): number => markRead(model.worldChannel),
  setPrivateChatReadById: (id: number): number => markRead(model.getPrivateChatById(id)),

  getUnReadWorldMessageNums: (): number => unreadIn(model.worldChannel),

  /** Of all private talks together. */
  getUnreadPrivateNumsById(): number {
    return sum([...model.privateChannel.values()].map(unreadIn));
  },

  getSystemMessageNums: (): number => currentInvitations().length,
  checkPrivateMessageRedPoint: (): boolean => model.getUnreadPrivateNumsById() > 0,
  checkSystemMessageRedPoint: (): boolean => model.getSystemMessageNums() > 0,

  /** The world never falls silent, so it doesn't count. */
  checkMessageRedPoint(): boolean {
    return (
      model.checkPrivateMessageRedPoint() ||
      model.checkSystemMessageRedPoint() ||
      mailDataModel.checkMailRedPoint()
    );
  },

  /** In short: "09:05" for today, "12-25 09:05" for any other day. */
  convertTimestamp(seconds: number, short = false): string {
    const whole = commonUtils.dateAndTime(seconds);
    if (!short) return whole;
    const isToday = commonUtils.areTimestampsOnSameDay(seconds, platform.clock.now() / 1000);
    return whole.slice(isToday ? -'hh:mm:ss'.length : -'MM-DD hh:mm:ss'.length, -':ss'.length);
  },

  setSendType(kind: number, channelId: number): void {
    Object.assign(model.sendType, { recordOremoji: kind, channelType: channelId });
  },

  setSendTypeDuration(ms: number): void {
    model.sendType.duration = ms;
  },

  clearSendType(): void {
    model.sendType = notSending();
  },

  /** Goes on to the next state and tells it, in a channel or not. Only phones can talk. */
  switchMicSpeakerState(say = (text: string) => GlobalTTSManager.TTSSpeak(text)): void {
    if (!isPhone()) return;
    const state = micSpeakerStates[model.MicSpeakerState].next;
    model.MicSpeakerState = state;
    applyMutes(state);
    say(getStringByTag(micSpeakerStates[state].text));
    micSpeakerStates[state].cue();
  },
};

const model = messageDataModel;
