/** The hegemony from the search for opponents to its end, and its seasons. */
import { BattleType } from '../lobby/battleType';
import type { HegemonyReport } from '../lobby/reports';
import { type BattleStart, battleOver, enterBattle } from '../lobby/startAndEnd';
import { globalData } from '../Manager/core/globalData';
import { receive, request } from '../net/messages';
import {
  C2S_SOLDIER_KING_MATCH_CANCEL_REQUEST,
  C2S_SOLDIER_KING_MATCH_START_REQUEST,
  S2C_SOLDIER_KING_FINISH_RESPONSE,
  S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE,
} from '../proto/MessageBattle_pb';
import { S2C_PVP_START_RESPONSE } from '../proto/MessagePvp_pb';
import { S2C_SEASON_HISTORY_RESPONSE, S2C_SEASON_INFO_RESPONSE } from '../proto/MessageSeason_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { gameBWDataModel } from './gameBWDataModel';
import { hegemonyLink } from './hegemonyLink';
import { kills } from './kills';
import type { Season, SeasonHistory } from './seasons';

/**
 * What started makes of the server's start message: the fields that battles share, and the player
 * count that kills counts down from.
 */
interface HegemonyStart extends BattleStart {
  /** How many players are still in. */
  playerSize: number;
}

/**
 * Types for what listeners get under each message id. They match what the handlers in registAll
 * return, so a handler and its entry here must change together.
 */
declare module '../Manager/core/event' {
  interface EventData {
    /** 0: the wait has ended without a battle. */
    [S2CMsgDefine.S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE]: number;
    [S2CMsgDefine.S2C_PVP_START_RESPONSE]: HegemonyStart;
    [S2CMsgDefine.S2C_SOLDIER_KING_FINISH_RESPONSE]: HegemonyReport;
    [S2CMsgDefine.S2C_SEASON_INFO_RESPONSE]: Season;
    [S2CMsgDefine.S2C_SEASON_HISTORY_RESPONSE]: SeasonHistory;
  }
}

export const gameBWPlayerHandler = {
  registAll(): void {
    hegemonyLink.registAll();
    // Only the bare number goes on to listeners. A battle that has been found announces itself
    // with S2C_PVP_START_RESPONSE.
    receive(S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE, ({ result }) => result);
    receive(S2C_PVP_START_RESPONSE, started);
    receive(S2C_SOLDIER_KING_FINISH_RESPONSE, finished);
    // The arrow keeps the receiver: updateSeasonData writes through this, so handing over the bare
    // method would lose it. Because seasons is spread into gameBWDataModel, the data lands on
    // gameBWDataModel and not on seasons itself. The same holds for the history below.
    receive(S2C_SEASON_INFO_RESPONSE, (season) => gameBWDataModel.updateSeasonData(season));
    receive(S2C_SEASON_HISTORY_RESPONSE, (history) => gameBWDataModel.historicalSeasonData(history));
  },

  C2S_SOLDIER_KING_MATCH_START_REQUEST(): void {
    request(C2S_SOLDIER_KING_MATCH_START_REQUEST);
  },

  C2S_SOLDIER_KING_MATCH_CANCEL_REQUEST(): void {
    request(C2S_SOLDIER_KING_MATCH_CANCEL_REQUEST);
  },

  C2S_PVP_REJOIN_REQUEST(): void {
    hegemonyLink.rejoin();
  },
};

/**
 * The link, the player count and the stage type are set before the scene is entered, so that the
 * battle finds them in place. The count must be fresh here, since kills.countOut takes one off it
 * for each player who is out for good.
 */
function started({ Stime, Mapid, Playersize }: S2C_PVP_START_RESPONSE): HegemonyStart {
  hegemonyLink.begin(Stime, Mapid);
  kills.BWBattlePlayerNum = Playersize;
  globalData.GlobalGameData_StageType = BattleType.hegemony;
  enterBattle('GameBWPveScene');
  return { stime: Stime, mapId: Mapid, playerSize: Playersize };
}

/**
 * Gives the server's fields the names of a HegemonyReport and copies three fields of each log
 * entry. What battleOver answers is what listeners get, among them the mode, which ties this
 * message to the victory panel.
 */
function finished(end: S2C_SOLDIER_KING_FINISH_RESPONSE): HegemonyReport {
  return battleOver({
    zhanxun: end.zx,
    killnum: end.killsum,
    attScore: end.attsum,
    time: end.time,
    result: end.result,
    logList: end.logs.map(({ type, name, score }) => ({ type, name, score })),
  });
}
