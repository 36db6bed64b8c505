/** Asks for rank boards, and files each answer under the scope that was asked for. */
import { platform } from '../../platform/platform';
import { patience } from '../framework/waiting';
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

const areaType = { GLOBAL: 0, AREA: 1 } as const;
type Scope = (typeof areaType)[keyof typeof areaType];

interface Awaited {
  scope: Scope;
  /** How many answers haven't come. */
  answers: number;
  /** When those that aren't given up yet were asked for. An answer takes the newest, so that a lost one grows old. */
  askedAt: number[];
}

/**
 * No answer names its scope, so it is filed under the one that was asked for last. A player who leaves a board that
 * still loads for its twin gets two answers, and the second replaces the first.
 */
const awaited = new Map<BoardType, Awaited>();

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
    const scope = areacode === allServers ? areaType.GLOBAL : areaType.AREA;
    const { answers = 0, askedAt = [] } = awaited.get(type) ?? {};
    const now = platform.clock.now();
    const recent = askedAt.filter((time) => now < time + patience * 1000);
    awaited.set(type, { scope, answers: answers + 1, askedAt: [...recent, now] });
    request(C2S_GET_RANK_REQUEST, { type, areacode, backup });
  },

  /** Whether the answer that has just come may be for a board that was asked for shortly before the last one. */
  isInDoubt(type: BoardType): boolean {
    return Boolean(awaited.get(type)?.askedAt.length);
  },
};

function keep<Answer>(
  schema: Schema<keyof typeof S2CMsgDefine & `${string}_DATA_RESPONSE`, Answer>,
  type: BoardType,
  store: (answer: Answer, isGlobal: boolean) => unknown,
): void {
  receive(schema, (answer) => store(answer, takeScope(type) === areaType.GLOBAL));
}

/** A board that nobody has asked for counts as regional. */
function takeScope(type: BoardType): Scope {
  const asked = awaited.get(type);
  if (!asked?.answers) return areaType.AREA;
  asked.answers -= 1;
  asked.askedAt.pop();
  return asked.scope;
}
