/** What the server refuses: said aloud, and after some errors the player is back at the login. */
import { platform } from '../../platform/platform';
import { ErrorCodecfg } from '../config/ErrorCodecfg';
import { gameParam } from '../config/GameParamscfg';
import * as commonUtils from '../Manager/core/commonUtils';
import { GlobalData_SCENE_ENUM } from '../Manager/core/globalData';
import { gameLog } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { SceneManager } from '../Manager/core/SceneManager';
import { ErrorCode } from '../proto/MessageError_pb';
import { getStringByTag } from '../texts/stringGet';
import { LoginServer } from './LoginServer';
import { userDataHandler } from './userDataHandler';

export interface ServerError {
  errorCode: number;
  params: string[];
}

/** The game goes on without a word. */
export const unspoken: readonly number[] = [
  ErrorCode.ERROR_SUCCESS,
  ErrorCode.ERROR_TABLE,
  ErrorCode.ERROR_BATTLEIN,
  ErrorCode.ERROR_BATTLENOTIN,
];

/** The errors that end the session, each with what the login scene then says. */
const farewells: Record<number, ((error: ServerError) => string) | undefined> = {
  [ErrorCode.ERROR_WAITLOAD]: () => getStringByTag(2010007),
  [ErrorCode.ERROR_PLOM_LOGIN_FAILED]: () => getStringByTag(2010006),
  [ErrorCode.ERROR_LOGINING]: textOf,
  [ErrorCode.ERROR_SERVERBUSY]: textOf,
  [ErrorCode.ERROR_MUTE]: ({ params }) =>
    getStringByTag(2150029, { num1: commonUtils.leftTimeFormat(Number(params[0])) }),
  [ErrorCode.ERROR_NO_REALNAME]: textOf,
  [ErrorCode.ERROR_UNDERAGE]: textOf,
};

/** Whether the error ends the session: the player hears why, and begins the next one himself. */
export const putsOut = (errorCode: number): boolean =>
  errorCode === ErrorCode.ERROR_FORBIDDEN || errorCode in farewells;

export function showServerError(error: ServerError): void {
  const { errorCode } = error;
  // What has put him out still counts when the server refuses something else before it hangs up.
  if (!putsOut(GlobalTTSManager.errorCode)) GlobalTTSManager.errorCode = errorCode;
  gameLog(`server error ${errorCode}`);
  if (unspoken.includes(errorCode)) return;
  const scenes = SceneManager.getInstance();
  const isBan = errorCode === ErrorCode.ERROR_FORBIDDEN;
  const farewell = farewells[errorCode];
  if (putsOut(errorCode)) {
    LoginServer.dismissed = true;
    // The ban may answer each request, and he may still be hearing why.
    if (!scenes.banShown) GlobalTTSManager.TTSSpeak('');
  }
  if (!isBan && errorCode !== ErrorCode.ERROR_MUTE) GlobalTTSManager.TTSShowTipsSpeak(textOf(error), true);
  if (isBan) scenes.goRenetworkFengHao(error);
  else if (farewell)
    scenes.goLoadScene(GlobalData_SCENE_ENUM.GameLoginScene, 'whitepeople/ErrorPanel', farewell(error));
}

/** Errors that this client doesn't know are called by the general one. */
export function textOf({ errorCode }: ServerError): string {
  const text = getStringByTag((ErrorCodecfg[errorCode] ?? ErrorCodecfg[1]).text_id);
  return errorCode === ErrorCode.ERROR_CHANGEAREACD ? text + leftRegionWait() : text;
}

function leftRegionWait(): string {
  if (!userDataHandler.RenameInfo) return '';
  const passed = Math.floor(platform.clock.now() / 1000) - userDataHandler.RenameInfo.changeAreaTime;
  const left = commonUtils.leftTimeFormatCurTime(gameParam('regionWait') - passed);
  return left === -1 ? '' : left;
}
