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

/** Puts messages in front, the last of them first. Each entry brings the history again: what is held is skipped. */
export function addMessages(channel: Channel, messages: readonly CHAT_MESSAGE[], limit: number): void {
  const held = new Set(channel.messageList.map(({ cursor }) => cursor));
  const fresh = messages.filter(({ Cursor }) => Cursor <= 0 || !held.has(Cursor));
  channel.messageList = [...fresh.map(entryOf).reverse(), ...channel.messageList].slice(0, limit);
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
