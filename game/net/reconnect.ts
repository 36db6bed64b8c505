/** Which server the game talks to, and the one silent attempt to have it back. */
import { sendEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { gameLog } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { LoginServer } from './LoginServer';
import { putsOut } from './serverErrors';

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
  // The server wants to be left alone; and its next refusal would cut the words that tell the player why.
  if (!name || putsOut(GlobalTTSManager.errorCode)) return;
  globalData.GlobalData_ReConetPanel = true;
  sendEvent('connectionLost');
  globalData.GlobalDataTeamid1 = 0;
  LoginServer.connectServer();
}
