/** The rank boards. The period of the raids' board is a day, that of the others a week. */
import { sum } from '../../game/config/numbers';
import { tierOf } from '../../game/config/ranklevelcfg';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import * as Rank from '../../game/proto/MessageRank_pb';
import { type Contender, contenders } from '../accounts/contenders';
import { personOf } from '../accounts/people';
import type { AnswerSchema } from '../connections/messages';
import { type Feature, on } from '../feature';
import type { Player } from '../player';
import type { World } from '../world';

/** What a client asks for. */
interface Wish {
  /** 0 is all servers. */
  areacode: number;
  isLastPeriod: boolean;
}

/** Whom a board looks at, by what it orders them, and what its rows say beside name and region. */
interface Ranking<Fields> {
  among: (world: World, wish: Wish) => Contender[];
  by: (one: Contender) => number;
  says: (one: Contender) => Fields;
}

const longest = 200;

const weekly = (world: World, { isLastPeriod }: Wish) =>
  isLastPeriod ? world.common.boards.lastWeek : contenders(world);
const daily = (world: World, { isLastPeriod }: Wish) => contenders(world, isLastPeriod ? -1 : 0);
/** Trainings have no periods, and a wheel that has ended stays as it is. */
const always = (world: World) => contenders(world);

/** By the type in the request. */
const boards: Record<number, ((player: Player, wish: Wish) => void) | undefined> = {
  1: board(Rank.S2C_DUNGEON_SCORE_RANK_DATA_RESPONSE, {
    among: daily,
    by: ({ raid }) => raid,
    says: ({ raid }) => ({ score: raid }),
  }),
  2: board(Rank.S2C_TRAINING_LEVEL_RANK_DATA_RESPONSE, {
    among: always,
    by: ({ training }) => sum(training),
    says: ({ training }) => ({ training: training.map((lv, place) => ({ tid: place + 1, lv })) }),
  }),
  3: board(Rank.S2C_ARMS_SCORE_RANK_DATA_RESPONSE, {
    among: weekly,
    by: ({ arms }) => sum(arms),
    says: ({ arms }) => ({ arms: arms.map((score, place) => ({ tid: place + 1, score })) }),
  }),
  4: board(Rank.S2C_GD_STAR_RANK_DATA_RESPONSE, {
    among: weekly,
    by: ({ stars }) => stars,
    says: ({ stars, level }) => ({ star: stars, rank: level }),
  }),
  5: board(Rank.S2C_KING_DUM_RANK_DATA_RESPONSE, {
    among: weekly,
    by: ({ merit }) => merit,
    says: ({ merit }) => ({ dum: tierOf(merit).id }),
  }),
  6: board(Rank.S2C_LONG_DATA_RESPONSE, {
    among: always,
    by: ({ wheel }) => wheel,
    says: ({ wheel }) => ({ round: wheel }),
  }),
  7: board(Rank.S2C_TOWER_RANK_DATA_RESPONSE, {
    among: weekly,
    by: ({ floor }) => floor,
    says: ({ floor }) => ({ round: floor }),
  }),
};

export const rank: Feature = {
  requests: [
    on(Rank.C2S_GET_RANK_REQUEST, (player, { type, areacode, backup }) => {
      const send = boards[type];
      if (!send) return ErrorCode.ERROR_PARAM;
      send(player, { areacode, isLastPeriod: backup === 1 });
    }),
  ],

  second({ world }) {
    const kept = world.common.boards;
    if (kept.week === world.clock.monday()) return;
    // In the first week nobody has played before but the invented players.
    kept.lastWeek = contenders(world).filter(({ id }) => kept.week !== 0 || personOf(id));
    kept.week = world.clock.monday();
  },

  battleEnded({ account, world }) {
    const kept = world.common.boards;
    const [yesterday, today] = [world.clock.midnight(-1), world.clock.midnight()];
    const scores = { ...kept.raids[today], [account.id]: account.bestRaidToday };
    kept.raids = { [yesterday]: kept.raids[yesterday] ?? {}, [today]: scores };
  },
};

/** Who has no score is not ranked. */
function board<Message, Fields>(
  schema: AnswerSchema<Message, { list?: NoInfer<Fields>[] }>,
  { among, by, says }: Ranking<Fields>,
) {
  return (player: Player, wish: Wish) => {
    const list = among(player.world, wish)
      .filter((one) => (wish.areacode === 0 || one.region === wish.areacode) && by(one) > 0)
      .sort((one, other) => by(other) - by(one) || one.id - other.id)
      .slice(0, longest)
      .map((one, place) => ({
        userid: one.id,
        name: one.name,
        areacode: one.region,
        index: place + 1,
        ...says(one),
      }));
    player.send(schema, { list });
  };
}
