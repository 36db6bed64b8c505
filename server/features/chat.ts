/** The world's channel and private talks. */
import { Memescfg, memeDuration } from '../../game/config/Memescfg';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_CHAT_READ_REQUEST,
  C2S_CHAT_REPORT_MESSAGE_REQUEST,
  C2S_CHAT_SEND_MESSAGE_REQUEST,
  S2C_CHAT_LIST_RESPONSE,
} from '../../game/proto/MessageIm_pb';
import type { Profile } from '../accounts/people';
import { accountOf, profileOf } from '../accounts/profiles';
import { append, type Message, MessageKind, newestIn, type Saying, worldChannel } from '../accounts/talks';
import { type Feature, on } from '../feature';
import { type Player, reach } from '../player';
import { clipId } from '../voice/clipStore';
import type { World } from '../world';
import { isBlocked } from './friends';

const longest = { text: 200, recordingMs: 31_000 };
/** In one channel nobody says more than so many things in so many seconds. */
const pace = { messages: 5, seconds: 5 };

export const chat: Feature = {
  requests: [
    on(C2S_CHAT_SEND_MESSAGE_REQUEST, (player, { Id, Type, Content, Duration, Text }) => {
      const { world, account } = player;
      const sender = profileOf(world, account.id);
      const saying = checked({ Type, Content, Duration, Text });
      const isPrivate = Id !== worldChannel;
      if (!sender || !saying || Id === account.id) return ErrorCode.ERROR_PARAM;
      if (isPrivate && !profileOf(world, Id)) return ErrorCode.ERROR_PARAM;
      if (isPrivate && isBlocked(world, account.id, Id)) return ErrorCode.ERROR_INBLACKLIST;
      if (isHasty(player, Id)) return ErrorCode.ERROR_FAILED;
      say(world, sender, Id, saying);
    }),

    on(C2S_CHAT_READ_REQUEST, (player, { Id, Cursor }) => {
      const { read } = player.account.talks;
      const heard = Math.min(Cursor, newestIn(messagesIn(player, Id)));
      if (heard > (read[Id] ?? 0)) read[Id] = heard;
    }),

    // What was said is nobody's business who reads the server's notes.
    on(C2S_CHAT_REPORT_MESSAGE_REQUEST, ({ world, account }, { Userid }) => {
      world.note(`player ${account.id} reports a message of player ${Userid}`);
    }),
  ],

  /** All of it at every entry: a client that has merely lost its connection skips what it holds. */
  entry(player) {
    for (const channel of [worldChannel, ...Object.keys(player.account.talks.with).map(Number)]) {
      tell(player, channel, messagesIn(player, channel));
    }
  },
};

/** To the world, or to the player of that id. The sender gets it back like everybody else. */
export function say(world: World, sender: Profile, to: number, saying: Saying): void {
  const now = world.clock.seconds();
  if (to === worldChannel) {
    const message = append(world.common.worldTalk, sender, saying, now);
    for (const player of world.online.values()) tell(player, worldChannel, [message]);
    return;
  }
  // Each side names the talk by the other.
  for (const [own, other] of [
    [sender.id, to],
    [to, sender.id],
  ]) {
    const account = accountOf(world, own);
    if (!account) continue;
    account.talks.with[other] ??= [];
    tell(reach(world, account), other, [append(account.talks.with[other], sender, saying, now)]);
  }
}

function tell(player: Player, Id: number, List: Message[]): void {
  const { read } = player.account.talks;
  // What he has said himself is no news to him, nor is what came before it.
  const newest = List.at(-1);
  if (newest?.Userid === player.account.id) read[Id] = newest.Cursor;
  const Channelname = Id === worldChannel ? 'World' : profileOf(player.world, Id)?.name;
  player.send(S2C_CHAT_LIST_RESPONSE, { Id, Channelname, List, Cursor: read[Id] });
}

function messagesIn({ world, account }: Player, channel: number): Message[] {
  return channel === worldChannel ? world.common.worldTalk : (account.talks.with[channel] ?? []);
}

/** Null for what no honest client sends: other clients would have to make sense of it. */
function checked({ Type, Content, Duration, Text }: Saying): Saying | null {
  const said = { Type, Content, Text: Text.slice(0, longest.text) };
  if (Type === MessageKind.meme)
    return Object.hasOwn(Memescfg, Content) ? { ...said, Duration: memeDuration } : null;
  if (Type !== MessageKind.voice || !clipId.test(Content) || Duration <= 0) return null;
  return { ...said, Duration: Math.min(Duration, longest.recordingMs) };
}

function isHasty(player: Player, channel: number): boolean {
  const now = player.world.clock.seconds();
  const isLately = ({ Userid, Timestamp }: Message) =>
    Userid === player.account.id && Math.abs(now - Timestamp) < pace.seconds;
  return messagesIn(player, channel).filter(isLately).length >= pace.messages;
}
