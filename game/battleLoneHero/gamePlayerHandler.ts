/** What the server says of the Lone Hero, and of battles of any kind: first of all, whether one is running. */
import { platform } from '../../platform/platform';
import { loginAgain } from '../account/loginPanels';
import { Ladder } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { BattleType } from '../lobby/battleType';
import { globalData } from '../Manager/core/globalData';
import { uploadFTPLog } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { LoginServer } from '../net/LoginServer';
import { receive, request } from '../net/messages';
import { putsOut } from '../net/serverErrors';
import { userDataModel } from '../net/userDataModel';
import { S2C_BATTLE_DATA_RESPONSE } from '../proto/MessageAccount_pb';
import {
  C2S_GD_BATTLE_START_REQUEST,
  C2S_GD_REJOIN_REQUEST,
  C2S_GD_SWEEP_REQUEST,
  S2C_GD_FIGHT_END_RESPONSE,
  S2C_GD_STAGE_INFO_RESPONSE,
  S2C_GD_STAGE_LIST_RESPONSE,
} from '../proto/MessageGudan_pb';
import {
  C2S_PVE_BATTLE_INFO_PACK_REQUEST,
  S2C_PVE_BATTLE_INFO_PACK_RESPONSE,
  S2C_PVE_BATTLE_START_RESPONSE,
  S2C_PVE_REJOIN_RESPONSE,
} from '../proto/MessagePve_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { goWherePlayerBelongs, isKnownBattle } from '../reconnect/wayBack';
import { chooseStage, gameGDDataModel } from './gameGDDataModel';
import { mapDataModel, type StageProgress } from './mapDataModel';
import type { BattleModel, Deeds, FightEnd, Pack } from './records';

/**
 * Each entry must match what the handler registered for that message in registAll returns. Start
 * and rejoin share BattleModel, so the lanes can set themselves up from either.
 */
declare module '../Manager/core/event' {
  interface EventData {
    [S2CMsgDefine.S2C_PVE_BATTLE_START_RESPONSE]: BattleModel;
    /** Null when the server hasn't said which stage it is. */
    [S2CMsgDefine.S2C_PVE_REJOIN_RESPONSE]: BattleModel | null;
    [S2CMsgDefine.S2C_PVE_BATTLE_INFO_PACK_RESPONSE]: Pack;
    [S2CMsgDefine.S2C_GD_FIGHT_END_RESPONSE]: FightEnd;
  }
}

interface StageChoice {
  stageId: number;
  /** The difficulty. */
  normal: number;
}

export const gamePlayerHandler = {
  registAll(): void {
    receive(S2C_GD_STAGE_LIST_RESPONSE, mapDataModel.initStageInfo);
    receive(S2C_GD_STAGE_INFO_RESPONSE, noteStage);
    receive(S2C_PVE_BATTLE_START_RESPONSE, startFight);
    // Handed over without its object, which works because the methods of gameGDDataModel name that
    // object instead of using this.
    receive(S2C_PVE_REJOIN_RESPONSE, gameGDDataModel.getGDReJoinData);
    receive(S2C_GD_FIGHT_END_RESPONSE, endFight);
    receive(S2C_PVE_BATTLE_INFO_PACK_RESPONSE, gameGDDataModel.getGDBattleData);
    receive(S2C_BATTLE_DATA_RESPONSE, gamePlayerHandler.S2C_BATTLE_DATA_RESPONSE);
  },

  /** Comes after every entry; only a player who had lost the connection has to be led anywhere. */
  S2C_BATTLE_DATA_RESPONSE({ battletype }: S2C_BATTLE_DATA_RESPONSE): void {
    // Noted on an ordinary entry too, before the return below.
    globalData.GlobalGameData_StageType = battletype;
    if (!globalData.GlobalData_ReConetPanel) return;
    // Lowered before anything else can return: the flag serves one reconnection and must not stay
    // raised for the next entry.
    globalData.GlobalData_ReConetPanel = false;
    // He is hearing why he was put out.
    if (putsOut(GlobalTTSManager.errorCode)) return;
    // Whatever else was refused on the way, he is in, and must hear of the next loss.
    LoginServer.forgetRefusal();
    // With no battle and no name in the user model, the login is begun afresh. Otherwise a battle
    // type that the game doesn't know leads nowhere.
    if (battletype === BattleType.none && !userDataModel.model.name) loginAgain(['android']);
    else if (isKnownBattle(battletype)) goWherePlayerBelongs();
  },

  C2S_GD_BATTLE_START_REQUEST({ stageId, normal }: StageChoice): void {
    // Chosen before the server has agreed: the start answer doesn't go through chooseStage, and
    // setUp in GameBattleController refuses to begin while no stage is set.
    chooseStage(stageId, normal);
    request(C2S_GD_BATTLE_START_REQUEST, { Stageid: stageId, Normal: normal });
  },

  /** Takes a stage's rewards without a fight. */
  C2S_GD_SWEEP_REQUEST({ stageId, normal }: StageChoice): void {
    // Leaves the chosen stage alone, since no battle follows.
    request(C2S_GD_SWEEP_REQUEST, { Stageid: stageId, Normal: normal });
  },

  C2S_GD_REJOIN_REQUEST(): void {
    // Carries no stage: the Params of the answer name it, and getGDReJoinData chooses it from
    // there.
    request(C2S_GD_REJOIN_REQUEST);
  },

  // Sends one bundle of deeds, stamped with the server's time and frame as last heard, not with
  // the device's clock. Deeds in a list share that stamp and are told apart by Index, which counts
  // from 1 in each list by itself: two shots and a reload get 1, 2 and 1.
  C2S_PVE_BATTLE_INFO_PACK_REQUEST(deeds: Deeds): void {
    const { GDBattleStime: Stime, GDBattleFrame: Frame } = gameGDDataModel;
    const stamp = (place: number) => ({ Stime, Frame, Index: place + 1 });
    request(C2S_PVE_BATTLE_INFO_PACK_REQUEST, {
      Ctime: Stime,
      Frame,
      Sum: 1,
      Playermove: deeds.playerMoveInfo.map(({ XLast, x }, place) => ({
        ...stamp(place),
        XLast,
        YLast: 0,
        X: x,
        Y: 0,
      })),
      Playerattack: deeds.playerAttackInfo.map(({ weaponId, playerhp, clipleft }, place) => ({
        ...stamp(place),
        Weaponid: weaponId,
        Skillid: 0,
        Playerhp: playerhp,
        Clipleft: clipleft,
      })),
      Playerreload: deeds.playerreLoadInfo.map(({ weaponId, clipleft }, place) => ({
        ...stamp(place),
        Weaponid: weaponId,
        Clipleft: clipleft,
      })),
      Playerchangearms: deeds.playerChangeArmsInfo.map(({ weaponId }, place) => ({
        ...stamp(place),
        Weaponid: weaponId,
        Clipleft: 0,
      })),
    });
  },
};

function noteStage(message: S2C_GD_STAGE_INFO_RESPONSE): StageProgress {
  const stage = mapDataModel.updateStageInfo(message);
  // A stage without a normal clear feeds neither ladder; from the first clear on, its id feeds
  // both.
  if (stage.normalClearNum > 0) {
    for (const ladder of [Ladder.chapters, Ladder.stages]) taskDataModel.feedLadder(ladder, stage.stageId);
  }
  return stage;
}

/** An error that was taken for the refusal may have led him back to the menus. */
function startFight(message: S2C_PVE_BATTLE_START_RESPONSE): BattleModel {
  if (platform.scenes.root?.name === 'GameStartScene') {
    // Set before the way is asked for, in the same order as in S2C_BATTLE_DATA_RESPONSE. The start
    // request sets the stage but not this type.
    globalData.GlobalGameData_StageType = BattleType.loneHero;
    goWherePlayerBelongs();
  }
  // Runs whichever scene is open, so the clock and the model are filled in both cases.
  return gameGDDataModel.getGDStartData(message);
}

/**
 * Clears the battle type but leaves GDBattleModel, from which GameBattleScene still works out the
 * share of health that is left. The chosen stage is cleared there.
 */
function endFight(message: S2C_GD_FIGHT_END_RESPONSE): FightEnd {
  globalData.GlobalGameData_StageType = 0;
  uploadFTPLog(userDataModel.model.id);
  return gameGDDataModel.getGDOverData(message);
}
