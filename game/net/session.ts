/** Clears the way for a new connection. */
import { sendEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { gameLog } from '../Manager/core/log';
import { heartbeatHandler } from './heartbeatHandler';
import { network } from './network';

/** Before every connect: nothing of the last session may reach the new one. */
export function resetAllData(): void {
  gameLog('resetAllData');
  sendEvent('sessionEnded');
  reConetStop();
  heartbeatHandler.startBeat();
}

/** Ends the session; what waited to be sent is dropped with it. */
export function reConetStop(): void {
  gameLog('reConetStop');
  network.drop();
  heartbeatHandler.stoptBeat();
  network.clearsetIntervalUpdate();
  globalData.GlobalData_network_SendArr = [];
}
