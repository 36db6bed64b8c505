/** What the server refuses: said aloud, and after some errors the player is back at the login. */
import { platform } from '../../../platform/platform';
import { ErrorCodecfg } from '../../config/ErrorCodecfg';
import { GameParamscfg } from '../../config/GameParamscfg';
import { LoginServer } from '../../net/LoginServer';
import { userDataHandler } from '../../net/userDataHandler';
import { getStringByTag } from '../../texts/stringGet';
import { commonUtils } from './commonUtils';
import { GlobalData_SCENE_ENUM } from './globalData';
import { gameLog } from './log';
import { GlobalTTSManager } from './root';
import { SceneManager } from './SceneManager';

/**
 * `params` holds texts, so numbers in it must be converted before use, as the error 60 does with
 * its first one.
 */
export interface ServerError {
  errorCode: number;
  params: string[];
}

const banned = 3;
const regionWait = 33;
const muted = 60;
/**
 * These get no spoken tip. A code that is missing here but has a farewell, such as 6, is both
 * spoken and shown at the login.
 */
const unspoken = [banned, 12, 34, 39, muted];

/** The errors that end the session, each with what the login scene then says. */
const farewells: Record<number, (error: ServerError) => string> = {
  2: () => getStringByTag(2010007),
  5: () => getStringByTag(2010006),
  6: textOf,
  57: textOf,
  [muted]: ({ params }) => getStringByTag(2150029, { num1: commonUtils.leftTimeFormat(Number(params[0])) }),
  65: textOf,
  66: textOf,
};

/**
 * The code is recorded before anything else because `reconnect` consults it. A 0 thereby clears an
 * earlier error and does nothing more, but a recorded 3 is never overwritten here.
 */
export function showServerError(error: ServerError): void {
  const { errorCode } = error;
  if (GlobalTTSManager.errorCode !== banned) GlobalTTSManager.errorCode = errorCode;
  gameLog(`server error ${errorCode}`);
  if (errorCode === 0) return;
  if (!unspoken.includes(errorCode)) GlobalTTSManager.TTSShowTipsSpeak(textOf(error), true);
  const scenes = SceneManager.getInstance();
  if (errorCode === banned) {
    LoginServer.dismissed = true;
    scenes.goRenetworkFengHao(error);
  }
  // The ban has no entry among the farewells, so it can't load a second scene here.
  if (errorCode in farewells) {
    LoginServer.dismissed = true;
    const farewell = farewells[errorCode](error);
    scenes.goLoadScene(GlobalData_SCENE_ENUM.GameLoginScene, 'whitepeople/ErrorPanel', farewell);
  }
}

/** Errors that this client doesn't know are called by the general one. */
function textOf({ errorCode }: ServerError): string {
  // A code without a row, say 999 if the table lacks it, takes the text of row 1.
  const text = getStringByTag((ErrorCodecfg[errorCode] ?? ErrorCodecfg[1]).text_id);
  return errorCode === regionWait ? text + leftRegionWait() : text;
}

function leftRegionWait(): string {
  if (!userDataHandler.RenameInfo) return '';
  // The clock gives milliseconds, while the time of the change is in seconds. With a wait of 3600
  // and 600 seconds passed, 3000 are left to format.
  const passed = Math.floor(platform.clock.now() / 1000) - userDataHandler.RenameInfo.changeAreaTime;
  const left = commonUtils.leftTimeFormatCurTime(GameParamscfg[12].params - passed);
  // The formatter's -1 stands for no time to tell, and the message then goes out without an
  // addition.
  return left === -1 ? '' : left;
}
