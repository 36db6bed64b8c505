/** Asks for rank boards, and files each answer under the scope that was asked for. */
import { receive, request, type Schema } from '../net/messages';
import { Unanswered } from '../net/unanswered';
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

const areaType = { GLOBAL: 0, AREA: 1 } as const;
type Scope = (typeof areaType)[keyof typeof areaType];

/** No answer names its scope, and a player may leave a board that still loads for its twin. */
const asked = new Map(Object.values(BoardType).map((type) => [type, new Unanswered<Scope>()]));

export const rankHandler = {
  registAll(): void {
    keep(S2C_DUNGEON_SCORE_RANK_DATA_RESPONSE, BoardType.dungeon, rankDataModel.initDungeonRankData);
    keep(S2C_ARMS_SCORE_RANK_DATA_RESPONSE, BoardType.arms, rankDataModel.initArmsRankData);
    keep(S2C_TRAINING_LEVEL_RANK_DATA_RESPONSE, BoardType.training, rankDataModel.initTrainingRankData);
    keep(S2C_GD_STAR_RANK_DATA_RESPONSE, BoardType.stars, rankDataModel.initGdStarRankData);
    keep(S2C_KING_DUM_RANK_DATA_RESPONSE, BoardType.tier, rankDataModel.initKingRankData);
    keep(S2C_LONG_DATA_RESPONSE, BoardType.wheel, rankDataModel.initLongRankData);
    keep(S2C_TOWER_RANK_DATA_RESPONSE, BoardType.tower, rankDataModel.initTowerRankData);
  },

  /** `backup` is the period; for the training boards, the version that the client holds. */
  C2S_GET_RANK_REQUEST(type: BoardType, areacode: number, backup = 0): void {
    asked.get(type)?.add(areacode === allServers ? areaType.GLOBAL : areaType.AREA);
    request(C2S_GET_RANK_REQUEST, { type, areacode, backup });
  },

  /** Whether the answer that has just come is followed by one to a later request. */
  isAwaited(type: BoardType): boolean {
    return asked.get(type)?.isWaiting ?? false;
  },
};

function keep<Answer>(
  schema: Schema<keyof typeof S2CMsgDefine & `${string}_DATA_RESPONSE`, Answer>,
  type: BoardType,
  store: (answer: Answer, isGlobal: boolean) => unknown,
): void {
  asked.get(type)?.regist();
  receive(schema, (answer) => store(answer, asked.get(type)?.take() === areaType.GLOBAL));
}
