/** Turns a login into a session: registers all handlers, connects and enters the game. */
import { platform } from '../../platform/platform';
import { isLoginByName } from '../Manager/core/common/switches';
import { registEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { gameLog, uploadFTPLog1 } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { SceneManager } from '../Manager/core/SceneManager';
import { ErrorCode } from '../proto/MessageError_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { registAllHandlers } from './handlers';
import { heartbeatHandler } from './heartbeatHandler';
import { loginHandler } from './loginHandler';
import { network } from './network';
import { resetAllData } from './session';

export const LoginServer = {
  /** Filled by the login panels. The ticket is the key to the player's account: never log or show it. */
  loginInfo: { ticket: '', device: '' },
  /** The server has said why it ends this session, so a closed connection is no news. */
  dismissed: false,
  /** When the server last let the player in. */
  enteredAt: 0,
  /** How many connections in a row were lost as soon as the server had let the player in. */
  lostAtOnce: 0,

  /** For each login; the handlers keep what they registered at the first one. */
  registAll(): void {
    // Whoever logs in anew must hear it when that fails, too; and the login itself leads him on.
    globalData.GlobalData_GameReConPanelType = false;
    globalData.GlobalData_ReConetPanel = false;
    LoginServer.lostAtOnce = 0;
    registEvent(S2CMsgDefine.S2C_ENTRY_GAME_RESPONSE, LoginServer, LoginServer.entered);
    registEvent(S2CMsgDefine.S2C_USER_INFO_RESPONSE, LoginServer, LoginServer.forgetRefusal);
    registAllHandlers();
    LoginServer.connectServer();
  },

  connectServer(): void {
    const address = globalData.GlobalData_websocketURL;
    gameLog(`connecting to ${address}`);
    resetAllData();
    LoginServer.forgetRefusal();
    network.connect(address, LoginServer.enter, LoginServer.lost, LoginServer.refused);
  },

  enter(): void {
    globalData.GlobalData_GameReConPanelType = false;
    const { ticket, device } = LoginServer.loginInfo;
    globalData.GlobalData_Loginobj = {
      logintype: isLoginByName() ? 1 : 4,
      loginname: ticket,
      fct: platformCode(),
      device,
    };
    loginHandler.C2S_ENTRY_GAME_REQUEST(globalData.GlobalData_Loginobj);
  },

  /** The second loss without an entry, or the fifth right after one: from here the player reconnects by hand. */
  lost(): void {
    gameLog(`no connection to ${globalData.GlobalData_websocketURL}`);
    uploadFTPLog1();
    // The player is hearing why he was put out.
    if (!LoginServer.dismissed) SceneManager.getInstance().goRenetworkFengHao();
  },

  /** Without a word the login panel would wait for ever. */
  refused(): void {
    if (LoginServer.dismissed) return;
    GlobalTTSManager.TTSSpeak('');
    SceneManager.getInstance().goRenetworkFengHao();
  },

  /** The server's clock is wanted at once, not with the next beat. */
  entered(): void {
    globalData.GlobalData_reconnnum = 0;
    LoginServer.enteredAt = platform.clock.now();
    heartbeatHandler.C2S_HEARTBEAT_REQUEST();
  },

  /** For each new connection, and once the server has let the player in after all. A ban is for good. */
  forgetRefusal(): void {
    if (SceneManager.getInstance().banShown) return;
    LoginServer.dismissed = false;
    GlobalTTSManager.errorCode = ErrorCode.ERROR_SUCCESS;
  },

  /** Calls back only when the page has come. */
  async XMLHttpGetRequest(url: string, callback: (found: true, text: string) => void): Promise<void> {
    const { status, body } = await platform.get(url);
    if (typeof status === 'number' && status >= 200 && status <= 207) callback(true, body);
  },
};

function platformCode(): number {
  return { android: 1, ios: 2, windows: 3, macos: 0, other: 0 }[platform.profile.system];
}
