/** The tokens of live voice channels. */
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { C2S_SHENGWANG_TOKEN_REQUEST, S2C_SHENGWANG_TOKEN_RESPONSE } from '../../game/proto/MessageIm_pb';
import { type Feature, on } from '../feature';

/**
 * Answers a request for a channel's token with one issued for that account and channel, and hands
 * the recurring check for strangers to the world's voice service.
 */
const longestName = 64;

export const voice: Feature = {
  requests: [
    on(C2S_SHENGWANG_TOKEN_REQUEST, (player, { Channelname }) => {
      // A missing or empty name is refused here, and so is one of 65 characters.
      if (!Channelname || Channelname.length > longestName) return ErrorCode.ERROR_PARAM;
      const Token = player.world.voice.issueToken(player.account.id, Channelname);
      if (!Token) return ErrorCode.ERROR_NOTINGROUP;
      player.send(S2C_SHENGWANG_TOKEN_RESPONSE, { Token });
    }),
  ],

  second: ({ world }) => world.voice.dismissStrangers(),
};
