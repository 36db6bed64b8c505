/** What has been said in the channels of the chat. Messages are kept as they are sent, the oldest first. */
import { Memescfg, memeDuration } from '../../game/config/Memescfg';
import { minute } from '../../game/config/numbers';
import type { CHAT_MESSAGE } from '../../game/proto/MessageIm_pb';
import { type Profile, people } from './people';

export type Message = Omit<CHAT_MESSAGE, '$type'>;

/** A message without its sender and its place. */
export type Saying = Pick<Message, 'Type' | 'Content' | 'Duration' | 'Text'>;

/** An account's side of the chat. */
export interface Talks {
  /** His private talks, by the other player's id. */
  with: Record<number, Message[]>;
  /** The number of the last message that he has heard, by channel. */
  read: Record<number, number>;
}

export const worldChannel = 1;
export const MessageKind = { voice: 1, meme: 2 } as const;

const kept = 99;

const memes = Object.keys(Memescfg);

/** The meme with this number; after the last meme the count begins again. */
export function meme(number: number): Saying {
  return { Type: MessageKind.meme, Content: memes[number % memes.length], Duration: memeDuration, Text: '' };
}

/** Gives the message the channel's next number, and answers it. */
export function append(
  channel: Message[],
  { id, name, region }: Profile,
  saying: Saying,
  at: number,
): Message {
  const Cursor = newestIn(channel) + 1;
  const message = { ...saying, Name: name, Userid: id, Countrycode: region, Timestamp: at, Cursor };
  channel.push(message);
  channel.splice(0, channel.length - kept);
  return message;
}

/** 0 before the first message. */
export function newestIn(channel: readonly Message[]): number {
  return channel.at(-1)?.Cursor ?? 0;
}

/** A new world isn't silent. */
export function firstWorldTalk(now: number): Message[] {
  return memesOf(people.slice(0, 12), now);
}

export function noTalks(): Talks {
  return { with: {}, read: {} };
}

/** He has heard the world's first messages, and one of the three that a friend has sent him. */
export function livelyTalks(now: number): Talks {
  const [friend] = people;
  return {
    with: { [friend.id]: memesOf([friend, friend, friend], now) },
    read: { [worldChannel]: newestIn(firstWorldTalk(now)), [friend.id]: 1 },
  };
}

/** One a minute, up to now. */
function memesOf(senders: readonly Profile[], now: number): Message[] {
  const channel: Message[] = [];
  for (const [place, sender] of senders.entries()) {
    append(channel, sender, meme(place), now - (senders.length - place) * minute);
  }
  return channel;
}
