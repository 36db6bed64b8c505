/** Asks for rank boards, and files each answer under the scope that was asked for. */
import { receive, request, type Schema } from '../net/messages';
import {
  C2S_GET_RANK_REQUEST,
  S2C_ARMS_SCORE_RANK_DATA_RESPONSE,
  S2C_DUNGEON_SCORE_RANK_DATA_RESPONSE,
  S2C_GD_STAR_RANK_DATA_RESPONSE,
  S2C_KING_DUM_RANK_DATA_RESPONSE,
  S2C_LONG_DATA_RESPONSE,
  S2C_TOWER_RANK_DATA_RESPONSE,
  S2C_TRAINING_LEVEL_RANK_DATA_RESPONSE,
} from '../proto/MessageRank_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { rankDataModel } from './rankDataModel';

/** The boards, as a request names them. */
export const BoardType = { dungeon: 1, training: 2, arms: 3, stars: 4, tier: 5, wheel: 6, tower: 7 } as const;
export type BoardType = (typeof BoardType)[keyof typeof BoardType];

export const Period = { current: 0, previous: 1 } as const;
export const allServers = 0;

/** Whether the last request was for all servers. No answer names its scope, so it is filed under that one. */
let isGlobal = false;

export const rankHandler = {
  registAll(): void {
    keep(S2C_DUNGEON_SCORE_RANK_DATA_RESPONSE, rankDataModel.initDungeonRankData);
    keep(S2C_ARMS_SCORE_RANK_DATA_RESPONSE, rankDataModel.initArmsRankData);
    keep(S2C_TRAINING_LEVEL_RANK_DATA_RESPONSE, rankDataModel.initTrainingRankData);
    keep(S2C_GD_STAR_RANK_DATA_RESPONSE, rankDataModel.initGdStarRankData);
    keep(S2C_KING_DUM_RANK_DATA_RESPONSE, rankDataModel.initKingRankData);
    keep(S2C_LONG_DATA_RESPONSE, rankDataModel.initLongRankData);
    keep(S2C_TOWER_RANK_DATA_RESPONSE, rankDataModel.initTowerRankData);
  },

  /** `backup` is the period; for the training boards, the version that the client holds. */
  C2S_GET_RANK_REQUEST(type: BoardType, areacode: number, backup = 0): void {
    isGlobal = areacode === allServers;
    request(C2S_GET_RANK_REQUEST, { type, areacode, backup });
  },
};

function keep<Answer>(
  schema: Schema<keyof typeof S2CMsgDefine & `${string}_DATA_RESPONSE`, Answer>,
  store: (answer: Answer, isGlobal: boolean) => unknown,
): void {
  receive(schema, (answer) => store(answer, isGlobal));
}
