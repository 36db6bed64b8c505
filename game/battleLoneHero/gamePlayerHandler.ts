/** What the server says of running battles: first of all, whether there is one. */
import { loginAgain } from '../account/loginAgain';
import { globalData } from '../Manager/core/globalData';
import { receive } from '../net/messages';
import { S2C_BATTLE_DATA_RESPONSE } from '../proto/MessageAccount_pb';
import { goWherePlayerBelongs } from '../reconnect/wayBack';

export const gamePlayerHandler = {
  registAll(): void {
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
