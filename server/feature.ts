/** A feature answers requests, and tells a player what he needs to know when he enters and when a day begins. */
import type { ErrorCode } from '../game/proto/MessageError_pb';
import { C2SMsgDefine } from '../game/proto/MessageTypeDefine_pb';
import type { BattleResult } from './battle/result';
import type { RequestSchema } from './connections/messages';
import type { Player } from './player';

export interface Feature {
  requests?: Answer[];
  /** The feature's part of what a client is sent after it has entered. */
  entry?(player: Player): void;
  /** What has changed at midnight. */
  day?(player: Player): void;
  /** A battle on the field is over for him. His rewards are paid, and the end message is still to come. */
  battleEnded?(player: Player, result: BattleResult): void;
  /** What ends by the clock: asked every second while he is there, and before he enters. */
  second?(player: Player): void;
}

interface Answer {
  id: number;
  /** Reads the whole request first: one that can't be read changes nothing. */
  read(body: Uint8Array): (player: Player) => void;
}

/** What the rule returns is why it refuses; a refused request gets no other answer. */
export function on<Message>(
  schema: RequestSchema<Message>,
  rule: (player: Player, message: Message) => ErrorCode | undefined,
): Answer {
  return {
    id: C2SMsgDefine[schema.$type],
    read(body) {
      const request = schema.decode(body);
      return (player) => {
        const refusal = rule(player, request);
        if (refusal) player.refuse(refusal);
      };
    },
  };
}
