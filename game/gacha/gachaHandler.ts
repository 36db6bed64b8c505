/** The two games of chance: the draw and the lucky wheel. The server draws; the client only tells. */
import { Longcfg } from '../config/Longcfg';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { receive, request } from '../net/messages';
import {
  C2S_LONG_REQUEST,
  C2S_LOTTERY_REQUEST,
  type LOTTERY_INFO,
  S2C_LONG_INFO_RESPONSE,
  S2C_LOTTERY_RESPONSE,
} from '../proto/MessageActivity_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

declare module '../Manager/core/event' {
  interface EventData {
    [S2CMsgDefine.S2C_LOTTERY_RESPONSE]: LOTTERY_INFO[];
  }
}

interface WheelState {
  /** 0 while no wheel turns. */
  curLongId: number;
  /** The round whose prizes lie on the wheel, and the round as the server counts it, which may go beyond the last. */
  curCfgRound: number;
  maxRound: number;
  /** The places, from 1, whose prizes are still to be won. */
  indexSet: ReadonlySet<number>;
}

export const gachaHandler = {
  /** The prizes of the last draw, each for itself. */
  gachaResult: [] as LOTTERY_INFO[],
  longResult: { curLongId: 0, curCfgRound: 0, maxRound: 0, indexSet: new Set() } as WheelState,

  registAll(): void {
    receive(S2C_LOTTERY_RESPONSE, ({ list }) => {
      gachaHandler.gachaResult = list;
      return list;
    });
    receive(S2C_LONG_INFO_RESPONSE, ({ longId, round, indexlist }) => {
      if (longId) playWheelCue(gachaHandler.longResult.maxRound, round);
      gachaHandler.longResult = {
        curLongId: longId,
        curCfgRound: Math.min(round, Longcfg[longId]?.max ?? round),
        maxRound: round,
        indexSet: new Set(indexlist.map(({ index }) => index)),
      };
    });
  },

  /** `tid` is the pool, `count` 1 or 10. */
  C2S_LOTTERY_REQUEST(draw: { tid: number; count: number }): void {
    request(C2S_LOTTERY_REQUEST, draw);
  },

  C2S_LONG_REQUEST(): void {
    request(C2S_LONG_REQUEST);
  },
};

/** Neither the first word of a wheel is a prize, nor that it has ended. */
function playWheelCue(roundBefore: number, round: number): void {
  if (roundBefore === 0) return;
  if (round === roundBefore) messageAudioManager.playLongNormalAudio();
  else messageAudioManager.playLongGrandAudio();
}
