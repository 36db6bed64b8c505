/** How high the player has climbed, who has cleared each floor first, and which milestones he has claimed. */
import { type FloorRow, Towercfg } from '../config/Towercfg';
import { type MilestoneRow, TowerFirstRewardcfg } from '../config/TowerFirstRewardcfg';
import { plainName } from '../friend/players';
import type {
  S2C_TOWER_FIRST_INFO_RESPONSE,
  S2C_TOWER_INFO_RESPONSE,
  S2C_TOWER_REWARD_RESPONSE,
} from '../proto/MessageTower_pb';

export interface FirstClear {
  round: number;
  name: string;
}

export interface Milestone extends MilestoneRow {
  /** Until somebody has cleared the floor, nobody can claim it. */
  firstPlayerInfo?: FirstClear;
  /** The floor once it has been claimed, else 0. */
  isGetReward: number;
}

export const towerDataModel = {
  /** The floor of the player's next battle; 0 until the server has told it. */
  userRound: 0,
  /** Floors are cleared in order, so this has no gaps. */
  towerFirstPlayerInfo: [] as FirstClear[],
  /** The claimed milestones, each under its own floor. */
  userGetTowerReward: {} as Record<number, number>,

  initTowerData({ Round }: S2C_TOWER_INFO_RESPONSE): number {
    towerDataModel.userRound = Round;
    return Round;
  },

  updateTowerRewardData({ List }: S2C_TOWER_REWARD_RESPONSE): Record<number, number> {
    towerDataModel.userGetTowerReward = Object.fromEntries(List.map(({ Round }) => [Round, Round]));
    return towerDataModel.userGetTowerReward;
  },

  updateTowerFirstdData({ List }: S2C_TOWER_FIRST_INFO_RESPONSE): FirstClear[] {
    const clears = List.map(({ Round, Name }) => ({ round: Round, name: plainName(Name) }));
    towerDataModel.towerFirstPlayerInfo = clears.sort((one, other) => one.round - other.round);
    return clears;
  },

  /** Who has first cleared the player's floor. */
  getTowerFirstPlayerInfo(): FirstClear | undefined {
    return firstClearOf(towerDataModel.userRound);
  },

  /** The player's floor; there is none above the top. */
  getTowerFirstRewardInfo(): FloorRow | undefined {
    return Towercfg[towerDataModel.userRound];
  },

  /** All milestones from the bottom up, the claimed ones last. */
  getFirstRewardInfo(): Milestone[] {
    return Object.values(TowerFirstRewardcfg)
      .map((row) => ({
        ...row,
        firstPlayerInfo: firstClearOf(row.id),
        isGetReward: towerDataModel.userGetTowerReward[row.id] ?? 0,
      }))
      .sort((one, other) => one.isGetReward - other.isGetReward || one.id - other.id);
  },
};

function firstClearOf(floor: number): FirstClear | undefined {
  return towerDataModel.towerFirstPlayerInfo[floor - 1];
}
