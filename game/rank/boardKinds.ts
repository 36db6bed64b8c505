/** What differs between the seven kinds of board: where their rows come from, and what a row tells. */
import { levelcfg } from '../config/levelcfg';
import { tierById } from '../config/ranklevelcfg';
import { tierEmblem, titleEmblem } from '../pictures/ofRows';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { rankDataModel as model } from './rankDataModel';
import { BoardType } from './rankHandler';
import type { BoardData, Standing } from './rankList';

/** What a row tells beside place, name and region. */
interface Figures {
  /** In the order in which they are spoken and shown. */
  values: (string | number | undefined)[];
  /** A picture, and the stars beside it. */
  emblem?: string;
  stars?: number;
}

export type BoardRow = Standing & Figures;

export interface BoardKind {
  type: BoardType;
  /** The message with which its rows come. */
  answer: number;
  /** The texts of the player's own row, of his row when he isn't ranked, and of anybody else's. */
  texts: [own: number, unranked: number, other: number];
  /** True where the text of the unranked leaves "num1" free, as if it had a place. */
  unrankedSkipsPlace?: boolean;
  rows(isGlobal: boolean): BoardData<Figures>;
}

export const boardKinds = {
  dungeon: {
    type: BoardType.dungeon,
    answer: S2CMsgDefine.S2C_DUNGEON_SCORE_RANK_DATA_RESPONSE,
    texts: [2060034, 2060035, 2060036],
    rows: read(model.getDungeonData, model.getDungeonDataArea, ({ score }) => ({ values: [score] })),
  },
  training: {
    type: BoardType.training,
    answer: S2CMsgDefine.S2C_TRAINING_LEVEL_RANK_DATA_RESPONSE,
    texts: [2030024, 2030025, 2030026],
    unrankedSkipsPlace: true,
    rows: read(model.getTrainingData, model.getTrainingDataArea, ({ totalLv, lv1, lv2, lv3 }) => ({
      values: [totalLv, lv1, lv2, lv3],
    })),
  },
  arms: {
    type: BoardType.arms,
    answer: S2CMsgDefine.S2C_ARMS_SCORE_RANK_DATA_RESPONSE,
    texts: [2080001, 2080002, 2080003],
    unrankedSkipsPlace: true,
    rows: read(model.getArmsData, model.getArmsDataArea, (row) => ({
      values: [row.totalScore, row.rangedScore, row.midRangeScore, row.meleeScore, row.armorScore],
    })),
  },
  stars: {
    type: BoardType.stars,
    answer: S2CMsgDefine.S2C_GD_STAR_RANK_DATA_RESPONSE,
    texts: [1500006, 1500008, 1500007],
    unrankedSkipsPlace: true,
    rows: read(model.getGdStarData, model.getGdStarDataArea, ({ star, rank }) => ({
      values: [star, getStringByTag(levelcfg[rank]?.name)],
      emblem: levelcfg[rank] && titleEmblem(levelcfg[rank]),
    })),
  },
  tier: {
    type: BoardType.tier,
    answer: S2CMsgDefine.S2C_KING_DUM_RANK_DATA_RESPONSE,
    texts: [2600045, 2600047, 2600046],
    rows: read(model.getkingData, model.getkingDataArea, ({ dum }) => {
      const tier = tierById(dum);
      return { values: [getStringByTag(tier.name)], emblem: tierEmblem(tier), stars: tier.star };
    }),
  },
  wheel: {
    type: BoardType.wheel,
    answer: S2CMsgDefine.S2C_LONG_DATA_RESPONSE,
    texts: [2060049, 2060050, 2060051],
    rows: read(model.getlongData, model.getlongDataArea, ({ round }) => ({ values: [round] })),
  },
  tower: {
    type: BoardType.tower,
    answer: S2CMsgDefine.S2C_TOWER_RANK_DATA_RESPONSE,
    texts: [2060046, 2060047, 2060048],
    rows: read(model.getTowerData, model.getTowerDataArea, ({ round }) => ({ values: [round] })),
  },
} satisfies Record<string, BoardKind>;

function read<Scores>(
  ofAll: () => BoardData<Scores>,
  ofArea: () => BoardData<Scores>,
  figuresOf: (scores: Scores) => Figures,
): BoardKind['rows'] {
  const told = (record: Standing & Scores) => ({ ...record, ...figuresOf(record) });
  return (isGlobal) => {
    const { list, userRank } = isGlobal ? ofAll() : ofArea();
    return { list: list.map(told), userRank: userRank && told(userRank) };
  };
}
