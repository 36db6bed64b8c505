/** The tower's floors and milestones. Its battles are started like those of the survival mode. */
import { receive, request } from '../net/messages';
import {
  C2S_TOWER_FIRST_INFO_REQUEST,
  C2S_TOWER_REWARD_GET_REQUEST,
  S2C_TOWER_FIRST_INFO_RESPONSE,
  S2C_TOWER_INFO_RESPONSE,
  S2C_TOWER_REWARD_RESPONSE,
} from '../proto/MessageTower_pb';
import { towerDataModel } from './towerDataModel';

export const towerHandler = {
  registAll(): void {
    // Who has climbed a floor may have been the first to.
    receive(S2C_TOWER_INFO_RESPONSE, (info) => {
      const floor = towerDataModel.initTowerData(info);
      towerHandler.C2S_TOWER_FIRST_INFO_REQUEST();
      return floor;
    });
    receive(S2C_TOWER_REWARD_RESPONSE, (claimed) => towerDataModel.updateTowerRewardData(claimed));
    receive(S2C_TOWER_FIRST_INFO_RESPONSE, (clears) => towerDataModel.updateTowerFirstdData(clears));
  },

  C2S_TOWER_FIRST_INFO_REQUEST(): void {
    request(C2S_TOWER_FIRST_INFO_REQUEST);
  },

  C2S_TOWER_REWARD_GET_REQUEST(floor: number): void {
    if (floor) request(C2S_TOWER_REWARD_GET_REQUEST, { Round: floor });
  },
};
