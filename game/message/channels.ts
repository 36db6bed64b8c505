/** The channels of the chat, and the messages in them. */
import { plainName } from '../friend/players';
import type { CHAT_MESSAGE } from '../proto/MessageIm_pb';

export const worldChannelId = 1;

/** A private channel goes by the other player's id. */
export function isPrivateChannel(id: number): boolean {
  return id >= 10001 && id <= 100000;
}

/** There is no typed text. */
export const MessageKind = { voice: 1, meme: 2 } as const;

export interface ChatEntry {
  /** The sender's name, id and region. */
  name: string;
  id: number;
  countryCode: number;
  /** Seconds. */
  timeStamp: number;
  /** One of `MessageKind`. */
  type: number;
  /** The id of the recording, or of the meme. */
  content: string;
  /** Milliseconds. */
  duration: number;
  /** Its number in the channel. */
  cursor: number;
  /** The words of the recording or the name of the meme; only reports pass it on. */
  text: string;
}

export interface Channel {
  channelId: number;
  channelName: string;
  /** The newest first. */
  messageList: ChatEntry[];
  /** The number of the last message that the player has heard. */
  readCursorLine: number;
}

export function emptyChannel(channelId: number): Channel {
  return { channelId, channelName: '', messageList: [], readCursorLine: 0 };
}

/**
 * Puts messages in front, the last of them first. Each login brings the history again: a message that is held already
 * moves to its place in that history, and isn't held twice.
 */
export function addMessages(channel: Channel, messages: readonly CHAT_MESSAGE[], limit: number): void {
  const pushed = new Set(messages.map(({ Cursor }) => Cursor));
  const others = channel.messageList.filter(({ cursor }) => cursor <= 0 || !pushed.has(cursor));
  channel.messageList = [...messages.map(entryOf).reverse(), ...others].slice(0, limit);
}

export function unreadIn({ messageList: [newest], readCursorLine }: Channel): number {
  return newest ? Math.abs(newest.cursor - readCursorLine) : 0;
}

/** Answers the new read cursor; 0 for an empty channel. */
export function markRead(channel: Channel): number {
  const [newest] = channel.messageList;
  if (newest) channel.readCursorLine = newest.cursor;
  return newest?.cursor ?? 0;
}

function entryOf(message: CHAT_MESSAGE): ChatEntry {
  return {
    name: plainName(message.Name),
    id: message.Userid,
    countryCode: message.Countrycode || 1,
    timeStamp: message.Timestamp,
    type: message.Type,
    content: message.Content,
    duration: message.Duration,
    cursor: message.Cursor,
    text: message.Text,
  };
}
