/** Survival, tower and world boss, which share one kind of battle; and the party that fights the boss. */
import { gameFBDataModel } from '../battle/gameFBDataModel';
import { friendHandler } from '../friend/friendHandler';
import { BattleType } from '../lobby/battleType';
import { InviteType, type Leaver, type Member, Party, type Roster } from '../lobby/party';
import type { BossReport, SurvivalReport, TowerReport } from '../lobby/reports';
import { type BattleStart, battleOver, enterBattle } from '../lobby/startAndEnd';
import { globalData, type SceneName } from '../Manager/core/globalData';
import { receive, request } from '../net/messages';
import {
  C2S_BAMBOO_CREATE_GROUP_REQUEST,
  C2S_BAMBOO_ENTER_BATTLE_REQUEST,
  C2S_BAMBOO_INVITE_REQUEST,
  C2S_BAMBOO_JOIN_GROUP_REQUEST,
  C2S_BAMBOO_LEAVE_GROUP_REQUEST,
  C2S_FISH_GAME_REQUEST,
  C2S_TOWER_REQUEST,
  S2C_BAMBOO_CREATE_GROUP_RESPONSE,
  S2C_BAMBOO_DISMISS_GROUP_RESPONSE,
  S2C_BAMBOO_FIGHT_END_RESPONSE,
  S2C_BAMBOO_INVITE_RESPONSE,
  S2C_BAMBOO_JOIN_GROUP_RESPONSE,
  S2C_BAMBOO_JOIN_GROUP_RESULT_RESPONSE,
  S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE,
  S2C_FISH_GAME_END_RESPONSE,
  S2C_TOWER_RESULT_RESPONSE,
} from '../proto/MessageBattle_pb';
import { S2C_PVEP_START_RESPONSE } from '../proto/MessagePvep_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { survivalLink } from './survivalLink';

interface SurvivalStart extends BattleStart {
  /** The party that fights a world boss, else 0. */
  groupId: number;
}

declare module '../Manager/core/event' {
  interface EventData {
    [S2CMsgDefine.S2C_PVEP_START_RESPONSE]: SurvivalStart;
    [S2CMsgDefine.S2C_FISH_GAME_END_RESPONSE]: SurvivalReport;
    [S2CMsgDefine.S2C_BAMBOO_FIGHT_END_RESPONSE]: BossReport;
    [S2CMsgDefine.S2C_TOWER_RESULT_RESPONSE]: TowerReport;
    /** 0: no party has been made. */
    [S2CMsgDefine.S2C_BAMBOO_CREATE_GROUP_RESPONSE]: { groupId: number };
    [S2CMsgDefine.S2C_BAMBOO_INVITE_RESPONSE]: 0;
    [S2CMsgDefine.S2C_BAMBOO_DISMISS_GROUP_RESPONSE]: 0;
    [S2CMsgDefine.S2C_BAMBOO_JOIN_GROUP_RESULT_RESPONSE]: Roster;
    [S2CMsgDefine.S2C_BAMBOO_JOIN_GROUP_RESPONSE]: Member;
    [S2CMsgDefine.S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE]: Leaver;
  }
}

const bossMap = 40001;
/** The tower's maps are numbered by their floors, from here on. */
const towerMaps = 50000;

class SurvivalHandler extends Party {
  registAll(): void {
    survivalLink.registAll();
    receive(S2C_PVEP_START_RESPONSE, (start) => this.started(start));
    receive(S2C_FISH_GAME_END_RESPONSE, ({ logs, ...figures }) => {
      const logList = logs.map(({ drops, ...entry }) => ({ ...entry, resourcesList: drops }));
      return battleOver({ ...figures, logList });
    });
    receive(S2C_BAMBOO_FIGHT_END_RESPONSE, ({ bossNum }) => battleOver({ bosskillnum: bossNum }));
    receive(S2C_TOWER_RESULT_RESPONSE, battleOver);

    this.endWithSession();
    receive(S2C_BAMBOO_CREATE_GROUP_RESPONSE, ({ groupid }) => {
      this.created(groupid);
      return { groupId: groupid };
    });
    receive(S2C_BAMBOO_INVITE_RESPONSE, ({ groupid, manager }) => {
      this.joinTeamMessageArr = this.joinTeamMessageArr.filter((earlier) => earlier.manager !== manager);
      return this.invited({ grouip: groupid, manager, inviteType: InviteType.worldBoss });
    });
    receive(S2C_BAMBOO_DISMISS_GROUP_RESPONSE, () => this.dismissed());
    receive(S2C_BAMBOO_JOIN_GROUP_RESULT_RESPONSE, (party) => this.joined(party.groupid, party.memberlist));
    receive(S2C_BAMBOO_JOIN_GROUP_RESPONSE, ({ userid, name }) => this.somebodyCame(userid, name));
    receive(S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE, ({ userid }) => this.somebodyLeft(userid));
  }

  /** Starts a survival battle. */
  C2S_FISH_GAME_REQUEST(): void {
    request(C2S_FISH_GAME_REQUEST);
  }

  /** Starts the battle of the floor on which the player stands. */
  C2S_TOWER_REQUEST(): void {
    request(C2S_TOWER_REQUEST);
  }

  C2S_PVEP_REJOIN_REQUEST(): void {
    survivalLink.rejoin();
  }

  C2S_BAMBOO_CREATE_GROUP_REQUEST(): void {
    request(C2S_BAMBOO_CREATE_GROUP_REQUEST);
  }

  C2S_BAMBOO_INVITE_REQUEST(userid: number): void {
    request(C2S_BAMBOO_INVITE_REQUEST, { userid });
  }

  C2S_BAMBOO_JOIN_GROUP_REQUEST(groupid: number): void {
    request(C2S_BAMBOO_JOIN_GROUP_REQUEST, { groupid });
  }

  /** A leader who leaves dissolves the party. */
  C2S_BAMBOO_LEAVE_GROUP_REQUEST(groupid: number): void {
    request(C2S_BAMBOO_LEAVE_GROUP_REQUEST, { groupid });
  }

  /** Any member may start the battle for all. */
  C2S_BAMBOO_ENTER_BATTLE_REQUEST(): void {
    request(C2S_BAMBOO_ENTER_BATTLE_REQUEST);
  }

  /** A floor of the tower counts as survival; only the battle data after a login tells the two apart. */
  private started({ Stime, Mapid, Groupid }: S2C_PVEP_START_RESPONSE): SurvivalStart {
    survivalLink.begin(Stime, Mapid);
    globalData.GlobalGameData_StageType = Mapid === bossMap ? BattleType.worldBoss : BattleType.survival;
    if (Mapid === bossMap) {
      // Without the room's token he isn't talking yet, and joins from the field.
      globalData.GlobalDataTeamid1 = friendHandler.agontoken ? this.groupId : 0;
      gameFBDataModel.masterId = this.groupId || Groupid;
    }
    enterBattle(sceneOf(Mapid));
    return { stime: Stime, mapId: Mapid, groupId: Groupid };
  }
}

export const gameSSPlayerHandler = new SurvivalHandler();

function sceneOf(mapId: number): SceneName {
  if (mapId === bossMap) return 'GameBSPveScene';
  return mapId > towerMaps ? 'GameWJPveScene' : 'GameSSPveScene';
}
