/** What the device reports back, and who hears it. */
import { platform } from '../../../platform/platform';
import type { GameHotUpdatePanel } from '../../hot/GameHotUpdatePanel';
import { txGvoice } from '../../message/txGvoice';
import { getStringByTag } from '../../texts/stringGet';
import { AudioManager } from './AudioManager';
import { sendEvent } from './event';
import { globalData, type PendingSound } from './globalData';
import { gameLog } from './log';
import { recordIn } from './records';
import { GlobalTTSManager } from './root';
import { speechEnded } from './speech/speech';
import { UIManager } from './UIManager';

/** Reports of the audio engine, of the iOS host, and of its voice service. */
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

  Host_ApplePay() {
    gameLog('an Apple purchase has been reported');
  },

  OnUploadReccordFileComplete: (fileId: string) => txGvoice.gvoice_OnUploadReccordFileComplete(fileId),
  OnDownloadRecordFileComplete: (path: string) => txGvoice.OnDownloadRecordFileComplete(path),
  OnPlayRecordFilComplete: (text: string) => txGvoice.OnPlayRecordFilComplete(text),
  OnSpeechToTextFilComplete: (text: string) => txGvoice.OnSpeechToTextFilComplete(text),
};

/** It is there only while the game starts. */
const launchPanel = () =>
  platform.scenes.root
    ?.find('Canvas/GameHotUpdatePanel')
    ?.component<GameHotUpdatePanel>('GameHotUpdatePanel');

/** What the Android host reports, by kind; kinds that aren't here change nothing. */
const androidReports: Record<string, (argument: string) => void> = {
  downloadApkprogress: (progress) => launchPanel()?.downloadFileLanguagePress(progress),
  downloadJsonOver(text) {
    const configuration = reported(text);
    if (!configuration) return;
    globalData.GlobalData_Modify = configuration;
    launchPanel()?.android_downloadJsonOverObj1();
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

  OnUploadReccordFileComplete: HostCallbacks.OnUploadReccordFileComplete,
  OnDownloadRecordFileComplete: HostCallbacks.OnDownloadRecordFileComplete,
  OnPlayRecordFilComplete: HostCallbacks.OnPlayRecordFilComplete,
  OnSpeechToTextFilComplete: HostCallbacks.OnSpeechToTextFilComplete,
};

/** Opens the doors through which the host calls. */
export function hearHost(): void {
  Object.assign(platform.host.reports, HostCallbacks, { Android_HostCallback, Android_GooglePurchaseDone });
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

function speechWithIdEnded(id: string): void {
  speechEnded((speech) => speech.ttsid === Number.parseInt(id, 10));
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
