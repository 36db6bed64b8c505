/** Asks to enter the game, first on every connection. */
import { platform } from '../../platform/platform';
import { BuildChannel } from '../config/buildChannels';
import { globalData, type LoginRecord } from '../Manager/core/globalData';
import { debuglog, gameLog } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { C2S_ENTRY_GAME_REQUEST, S2C_ENTRY_GAME_RESPONSE } from '../proto/MessageAccount_pb';
import { receive, request } from './messages';

export const loginHandler = {
  registAll(): void {
    // The record returned here goes out on the event bus under the id of the response. Registering
    // again at a later login changes nothing, since network keeps the first callback of an id.
    receive(S2C_ENTRY_GAME_RESPONSE, ({ result }) => {
      debuglog(`entered: ${result}`);
      return { result };
    });
  },

  /** The ticket goes to the server only, in each of its three fields. */
  C2S_ENTRY_GAME_REQUEST({ logintype, loginname, fct, device }: LoginRecord): void {
    const channel = channelText();
    const playmode = globalData.GlobalData_TouchExplor ? 1 : 2;
    // What is shown as sendName is logintype; loginname carries the ticket and stays out of the
    // log.
    gameLog(`--C2S_ENTRY_GAME_REQUEST   sendName:${logintype} ${fct} ${channel} ${playmode}`);
    request(C2S_ENTRY_GAME_REQUEST, {
      logintype,
      loginname,
      appleIdentitytoken: loginname,
      googleToken: loginname,
      fct,
      device,
      channel,
      deviceinfo: GlobalTTSManager.phoneinfo,
      playmode,
    });
  },
};

/** The shop through which the player came. */
function channelText(): string {
  // The system decides before the build does: hotUpdataSele counts only when both checks below
  // fall through, so a google build on macos still gives 'ios'.
  const { system, hotUpdataSele } = platform.profile;
  if (system === 'other') return '';
  if (system === 'ios' || system === 'macos') return 'ios';
  return { [BuildChannel.rustore]: 'rustore', [BuildChannel.google]: 'google' }[hotUpdataSele] ?? 'plom';
}
