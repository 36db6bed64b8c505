/** What the device reports back, and who hears it. */
import { platform } from '../../../platform/platform';
import { getStringByTag } from '../../texts/stringGet';
import { AudioManager } from './AudioManager';
import { leaveReceipt } from './appReceipts';
import { sendEvent } from './event';
import { globalData, type PendingSound } from './globalData';
import { gameLog } from './log';
import { recordIn } from './records';
import { GlobalTTSManager } from './root';
import { speechWithIdEnded } from './speech/phoneEnds';
import { UIManager } from './UIManager';

declare module './event' {
  interface EventData {
    /** How far the host has come with the download of a new app. */
    downloadApkprogress: string;
    downloadJsonOver: unknown;
    applePurchase: unknown;
    onggProductBuyComplete: { args1: string } | { signedData: string; signature: string };
    /** The product's id. */
    onggProductBuyFail: { args1: unknown };
    rustoreSuccess: { args1: string };
    // Of these two: the result code of the payment.
    wxPaySuccess: { args1: string };
    AlipayPaySuccess: { args1: string };
  }
}

/** Reports of the audio engine and of the iOS host. */
export const HostCallbacks = {
  /** The callback is called at each marker and once at the end. */
  RegisterPostEventList(eventName: string, gameObjectId: number, funId: number, func: PendingSound['func']) {
    const eventID = AudioManager.getInstance().getIDFromString(eventName);
    globalData.GlobalData_postEventList.set(funId, { eventName, eventID, gameObjectId, funId, func });
  },

  HostAK_EndOfEvent(id: string | number) {
    const sound = globalData.GlobalData_postEventList.get(Number(id));
    if (!sound) return;
    sound.func(sound.eventName, sound.gameObjectId, sound.eventID, sound.funId, 'EndOfEvent');
    globalData.GlobalData_postEventList.delete(sound.funId);
  },

  HostAK_Marker(notice: string) {
    const [name, id, label] = notice.split('|');
    const sound = globalData.GlobalData_postEventList.get(Number(id));
    sound?.func(name, sound.gameObjectId, sound.eventID, sound.funId, label);
  },

  Host_TTS_Finish(notice: string) {
    speechWithIdEnded(notice.split('|')[1]);
  },

  /** The receipt is the proof of a purchase, and logs are uploaded: it must never get into one. */
  Host_ApplePay(receipt: string) {
    gameLog('an Apple purchase has been reported');
    leaveReceipt(receipt);
    sendEvent('applePurchase');
  },

  // The iOS host calls these by name, although nothing comes of them.
  Host_TTS_START() {},
  Host_TTS_Progress() {},
  Host_TTS_Changed() {},
  Host_AppleLogin_Success() {},
};

type Reports = Record<string, (argument: string) => void>;

/** What the Android host reports, by kind; kinds that aren't here change nothing. */
const androidReports: Reports = {
  downloadApkprogress: (progress) => sendEvent('downloadApkprogress', progress),
  downloadJsonOver(text) {
    const configuration = reported(text);
    if (!configuration) return;
    globalData.GlobalData_Modify = configuration;
    sendEvent('downloadJsonOver');
  },
  checkTouchExplorationState: (state) => gameLog(`the phone's screen reader: ${state}`),
  onSpeakCompleted: speechWithIdEnded,
  onBackPressed() {
    GlobalTTSManager.TTSSpeak('');
    UIManager.getInstance().openPanel('exitgame/exitPanel', 'data');
  },

  BuySuccess: (args1) => sendEvent('onggProductBuyComplete', { args1 }),
  ProductBuyFailed: purchaseFailed,
  ProductBuyCancled: purchaseFailed,
  restoreSuccess: (args1) => sendEvent('rustoreSuccess', { args1 }),
  restoreFail: () => GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(900002)),
  WXPayRespErrorCode(args1) {
    if (args1 === '0') sendEvent('wxPaySuccess', { args1 });
  },
  AlipayResult: (args1) => sendEvent('AlipayPaySuccess', { args1 }),
};

/** Opens the doors through which the host calls. */
export function hearHost(): void {
  Object.assign(platform.host.reports, HostCallbacks, { Android_HostCallback, Android_GooglePurchaseDone });
}

/** For a feature with reports of its own, which both phones give under the same names. */
export function takeHostCallbacks(reports: Reports): void {
  Object.assign(platform.host.reports, reports);
  Object.assign(androidReports, reports);
}

function Android_HostCallback(type: string, argument: string): void {
  if (Object.hasOwn(androidReports, type)) androidReports[type](argument);
}

function Android_GooglePurchaseDone(signedData: unknown, signature: unknown): void {
  sendEvent('onggProductBuyComplete', {
    signedData: JSON.stringify(signedData),
    signature: JSON.stringify(signature),
  });
}

function purchaseFailed(text: string): void {
  const purchase = reported(text);
  if (purchase) sendEvent('onggProductBuyFail', { args1: purchase.productId });
}

/** Null, and a line in the log, for a text that holds no record. */
function reported(text: string): Record<string, unknown> | null {
  const record = recordIn(text);
  if (!record) gameLog(`the host reports an unreadable record, ${text.length} characters`);
  return record;
}
