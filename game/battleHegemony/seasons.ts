/** The season that runs, and how the player has done in earlier ones. The server tells both unasked. */
import type {
  S2C_SEASON_HISTORY_RESPONSE,
  S2C_SEASON_INFO_RESPONSE,
  SeasonInfo,
} from '../proto/MessageSeason_pb';

/** Times are seconds of the server's clock. */
export interface Season {
  /** The kind of season; no time, and neither is the next. */
  stime: number;
  /** The number of the season. */
  ctime: number;
  /** The number of the week in it. */
  total: number;
  startTime: number;
  endTime: number;
  weekendtime: number;
}

export type PastSeason = ReturnType<typeof pastSeason>;

export interface SeasonHistory {
  /** The kind of season. */
  stime: number;
  historicalData: PastSeason[];
}

export const seasons = {
  seasonsData: null as Season | null,
  historicalSeasonsData: null as SeasonHistory | null,

  updateSeasonData(season: S2C_SEASON_INFO_RESPONSE): Season {
    this.seasonsData = {
      stime: season.Type,
      ctime: season.Seasonid,
      total: season.Weekid,
      startTime: season.Begintime,
      endTime: season.Endtime,
      weekendtime: season.Weekendtime,
    };
    return this.seasonsData;
  },

  historicalSeasonData({ Type, Seasoninfos }: S2C_SEASON_HISTORY_RESPONSE): SeasonHistory {
    this.historicalSeasonsData = { stime: Type, historicalData: Seasoninfos.map(pastSeason) };
    return this.historicalSeasonsData;
  },
};

function pastSeason(season: SeasonInfo) {
  return {
    seasonid: season.Seasonid,
    /** The highest tier reached, by its id. */
    dumHigh: season.Dumhigh,
    /** The best place on the board. */
    dumRank: season.Dumrank,
    win: season.Win,
    all: season.All,
    kill: season.Kill,
    dead: season.Dead,
    /** The most of each in one battle: kills, merit won, merit lost. */
    killOne: season.Killone,
    gainHigh: season.Gainhigh,
    costHigh: season.Costhigh,
    killContinue: season.Killcontinue,
  };
}

/** To the hundredth. Whoever has never died has all his kills. */
export function killsPerDeath({ kill, dead }: Pick<PastSeason, 'kill' | 'dead'>): number {
  return Math.round((kill * 100) / (dead || 1)) / 100;
}
