/** What the server says of the Lone Hero's stages, and of running battles: first of all, whether there is one. */
import { loginAgain } from '../account/loginPanels';
import { globalData } from '../Manager/core/globalData';
import { receive } from '../net/messages';
import { S2C_BATTLE_DATA_RESPONSE } from '../proto/MessageAccount_pb';
import { S2C_GD_STAGE_INFO_RESPONSE, S2C_GD_STAGE_LIST_RESPONSE } from '../proto/MessageGudan_pb';
import { goWherePlayerBelongs } from '../reconnect/wayBack';
import { mapDataModel } from './mapDataModel';

export const gamePlayerHandler = {
  registAll(): void {
    receive(S2C_GD_STAGE_LIST_RESPONSE, (stages) => mapDataModel.initStageInfo(stages));
    receive(S2C_GD_STAGE_INFO_RESPONSE, (stage) => mapDataModel.updateStageInfo(stage));
    receive(S2C_BATTLE_DATA_RESPONSE, gamePlayerHandler.S2C_BATTLE_DATA_RESPONSE);
  },

  /** Comes after every entry; only a player who had lost the connection has to be led anywhere. */
  S2C_BATTLE_DATA_RESPONSE({ battletype }: S2C_BATTLE_DATA_RESPONSE): void {
    globalData.GlobalGameData_StageType = battletype;
    if (!globalData.GlobalData_ReConetPanel) return;
    globalData.GlobalData_ReConetPanel = false;
    if (battletype === 0 && !globalData.GlobalData_S2C_USER_INFO_RESPONSE.name) loginAgain();
    else goWherePlayerBelongs();
  },
};
