/** Which server the game talks to, and the one silent attempt to have it back. */
import { agora_leaveChannel } from '../../message/agora';
import { LoginServer } from '../../net/LoginServer';
import { commonUtils } from './commonUtils';
import { globalData } from './globalData';
import { gameLog } from './log';
import { GlobalTTSManager } from './root';

/** The server asked to be left alone: it is busy, loading, or the account plays elsewhere. */
const hopeless = [57, 6, 2];

/** Takes the address of the server that this build belongs to; a server without address changes nothing. */
export function linkServer(): void {
  const slot = GlobalTTSManager.serverSelect + 1;
  const host = globalData.GlobalDataAllIPPort[`ip${slot}`];
  if (host) globalData.GlobalData_websocketURL = `${host}:${globalData.GlobalDataAllIPPort[`po${slot}`]}`;
  else gameLog(`server ${slot} has no address`);
  gameLog(`server ${slot}: ${globalData.GlobalData_websocketURL}`);
}

/** Only for a player with a role; the next battle data then leads back to the running battle or the menu. */
export function reconnect(): void {
  const { name } = globalData.GlobalData_S2C_USER_INFO_RESPONSE;
  gameLog(`reconnect ${name}`);
  if (!name || hopeless.includes(GlobalTTSManager.errorCode)) return;
  globalData.GlobalData_ReConetPanel = true;
  commonUtils.reConetStop();
  agora_leaveChannel();
  globalData.GlobalDataTeamid1 = 0;
  LoginServer.connectServer();
}
