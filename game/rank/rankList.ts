/** One kind of board as the client holds it: for all servers, and for the player's region. */
import { userDataModel } from '../net/userDataModel';

/** Who stands where, on any board. */
export interface Standing {
  userId: number;
  name: string;
  /** A key of the region table. */
  areaCode: number;
  /** From 1; the player's own record has -1 when he isn't on the board. */
  position: number;
}

export interface BoardData<Scores> {
  list: (Standing & Scores)[];
  /** The player himself, ranked or not; null before the first answer. */
  userRank: (Standing & Scores) | null;
}

/** What the server's rows have in common. */
interface Row {
  userid: number;
  name: string;
  areacode: number;
  index: number;
}

const unranked = -1;

/** `scoresOf` reads a row of the server; `ownScores` tells the same of the player, from what the client knows. */
export function rankList<Sent extends Row, Scores>(scoresOf: (row: Sent) => Scores, ownScores: () => Scores) {
  const empty = (): BoardData<Scores> => ({ list: [], userRank: null });
  const held = { all: empty(), area: empty() };
  return {
    all: () => ({ ...held.all }),
    area: () => ({ ...held.area }),
    store(answer: { list: Sent[] }, isGlobal: boolean): BoardData<Scores> {
      const list = answer.list.map((row) => ({ ...standingOf(row), ...scoresOf(row) }));
      const data = { list, userRank: { ...ownStanding(list), ...ownScores() } };
      held[isGlobal ? 'all' : 'area'] = data;
      return { ...data };
    },
  };
}

/** The region in which the player is ranked. */
export function ownArea(): number {
  const { city, countrycode } = userDataModel.model;
  return city || countrycode || 0;
}

function standingOf({ userid, name, areacode, index }: Row): Standing {
  return { userId: userid, name, areaCode: areacode, position: index };
}

/** His place is where he stands in the list, whatever number the server has written there. */
function ownStanding(list: readonly Standing[]): Standing {
  const { id: userId = 0, name } = userDataModel.model;
  const place = list.map((row) => row.userId).lastIndexOf(userId) + 1;
  return { userId, name, areaCode: ownArea(), position: place || unranked };
}
