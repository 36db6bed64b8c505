/** The player's own messages: name and region, their changes, and how far the guides have led. */
import { platform } from '../../platform/platform';
import { regionalcfg } from '../config/regionalcfg';
import { sendEvent } from '../Manager/core/event';
import { globalData, type PlayerRecord } from '../Manager/core/globalData';
import { gameLog } from '../Manager/core/log';
import { recordIn } from '../Manager/core/records';
import {
  C2S_CHANGE_AREA_REQUEST,
  C2S_CHANGE_SEX_REQUEST,
  C2S_CREATE_ROLE_REQUEST,
  C2S_INVITATION_CODE_REQUEST,
  C2S_LOCATION_REQUEST,
  C2S_RENAME_REQUEST,
  C2S_SET_GUIDE_REQUEST,
  S2C_ERROR_RESPONSE,
  S2C_GUIDE_LIST_RESPONSE,
  S2C_INVITATION_CODE_RESPONSE,
  S2C_LOCATION_RESPONSE,
  S2C_TIME_DATA_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../proto/MessageAccount_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { mayAnswer } from './answers';
import { notWorthTelling, receive, request } from './messages';
import type { ServerError } from './serverErrors';
import { userDataModel } from './userDataModel';

declare module '../Manager/core/event' {
  interface EventData {
    [S2CMsgDefine.S2C_ERROR_RESPONSE]: ServerError;
    /** Receipts are handed in while the player does something else, which this error doesn't refuse. */
    receiptRefused: ServerError;
    [S2CMsgDefine.S2C_USER_INFO_RESPONSE]: PlayerRecord;
    [S2CMsgDefine.S2C_INVITATION_CODE_RESPONSE]: string;
    guideStepDone: number;
  }
}

/** For players whose country isn't known. */
const fallbackRegion = 137;

export const userDataHandler = {
  /** When name and region were last changed, in seconds of the server's clock. */
  RenameInfo: null as { renameTime: number; changeAreaTime: number } | null,

  registAll(): void {
    receive(S2C_ERROR_RESPONSE, (message) => {
      const error = { errorCode: message.errorcode, params: message.params };
      if (mayAnswer(S2CMsgDefine.S2C_ERROR_RESPONSE, message)) return error;
      sendEvent('receiptRefused', error);
      return notWorthTelling;
    });
    receive(S2C_USER_INFO_RESPONSE, (info) => userDataModel.initUserInfo(info));
    receive(S2C_TIME_DATA_RESPONSE, ({ renametime, changeareatime }) => {
      userDataHandler.RenameInfo = { renameTime: renametime, changeAreaTime: changeareatime };
    });
    receive(S2C_INVITATION_CODE_RESPONSE, ({ url }) => url);
    receive(S2C_LOCATION_RESPONSE, ({ data }) => keepLocation(data));
    receive(S2C_GUIDE_LIST_RESPONSE, (guides) => userDataModel.initGuideIdList(guides));
  },

  C2S_CREATE_ROLE_REQUEST({ name, sex }: { name: string; sex: number }): void {
    const { country } = globalData.GlobalCountryCity;
    const region = Object.values(regionalcfg).find(({ des }) => des === country)?.id ?? fallbackRegion;
    gameLog(`C2S_CREATE_ROLE_REQUEST ${name} ${sex} ${region}`);
    request(C2S_CREATE_ROLE_REQUEST, { name, sex, countrycode: region, city: region });
  },

  C2S_RENAME_REQUEST(name: string): void {
    request(C2S_RENAME_REQUEST, { name });
  },

  C2S_CHANGE_SEX_REQUEST(sex: number): void {
    request(C2S_CHANGE_SEX_REQUEST, { sex });
  },

  C2S_CHANGE_AREA_REQUEST(countrycode: number, city: number): void {
    request(C2S_CHANGE_AREA_REQUEST, { countrycode, city });
  },

  /** The server doesn't answer, so the step is noted here. */
  finishGuideStep(id: number): void {
    userDataModel.guideList.push({ id });
    userDataHandler.C2S_SET_GUIDE_REQUEST(id);
  },

  /** Guides are an achievement too, which is reported first. */
  C2S_SET_GUIDE_REQUEST(tid: number): void {
    if (!tid) return;
    sendEvent('guideStepDone', tid);
    request(C2S_SET_GUIDE_REQUEST, { tid });
  },

  C2S_INVITATION_CODE_REQUEST({ fct, device }: { fct: string; device: string }): void {
    request(C2S_INVITATION_CODE_REQUEST, { fct, device });
  },

  C2S_LOCATION_REQUEST(): void {
    request(C2S_LOCATION_REQUEST);
  },
};

/** Stored for good, a failed look-up too: later logins don't ask again, unless the answer can't even be read. */
function keepLocation(answer: string): void {
  const lookUp = recordIn(answer);
  if (!lookUp) return;
  const region = regionIn(lookUp);
  if (region) gameLog(`-----S2C_LOCATION_RESPONSE: ${answer}`);
  globalData.GlobalCountryCity = region
    ? { country: region, city: region, region }
    : { country: '浙江', city: '浙江', region: '330000' };
  platform.storage.set('country1', region ?? '浙江');
  platform.storage.set('city1', region ?? '浙江');
}

function regionIn({ code, data }: Record<string, unknown>): string | null {
  if (Number(code) !== 200 || typeof data !== 'object' || !data || !('region' in data)) return null;
  return data.region ? String(data.region) : null;
}
