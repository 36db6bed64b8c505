/** What the game asks the device once, when it starts. */
import { platform } from '../../../platform/platform';
import { BuildChannel } from '../../config/buildChannels';
import * as commonUtils from './commonUtils';
import { globalData } from './globalData';
import { gameLog } from './log';
import { callAndroid, callIos } from './phone';
import { GlobalTTSManager } from './root';

/**
 * Filled by `readDevice`, though not equally by each system: Android leaves `iosVersionCode`
 * alone, iOS leaves `androidIdlog` and `androidVersionCode`, and a desktop sets only
 * `androidVersionCode` and `_lancode`. On iOS `androidId` holds the answer of `getIOSId`.
 */
export interface DeviceFacts {
  androidId: string;
  androidIdlog: string;
  androidVersionCode: string;
  iosVersionCode: string;
  _lancode: string;
  _country: string;
  /** Goes to the server with the entry request. */
  phoneinfo: string;
}

/** Two kinds of build live in apps of their own. */
export function hostClassPath(channel: number): string {
  const { china, chinaTest, google } = BuildChannel;
  if (channel === china || channel === chinaTest) return 'com/plom/velk2ching/AppActivity';
  return channel === google ? 'com/plom/velkgo/AppActivity' : 'com/plom/velk2/AppActivity';
}

/** Also decides, for the whole start, between blind and sighted mode: by the device's screen reader. */
export function readDevice(facts: DeviceFacts): void {
  const { system } = platform.profile;
  if (system === 'android') readAndroid(facts);
  if (system === 'ios') readIos(facts);
  // A desktop has no host to ask, so fixed values stand in. The mode flag is not touched here and
  // keeps the value it had.
  if (system === 'windows' || system === 'macos') {
    facts.androidVersionCode = '14';
    facts._lancode = platform.profile.lan || 'zh';
    GlobalTTSManager.note('andid', 'web');
  }
}

function readAndroid(facts: DeviceFacts): void {
  const ask = (method: string) => {
    const answer = callAndroid(method);
    gameLog(`${method}: ${answer}`);
    return answer;
  };
  facts.androidId = String(ask('getAndroidId') ?? '');
  facts.androidIdlog = String(ask('getAndroidIdLog') ?? '');
  // Only a real `true` turns on the mode for the blind; no answer, or the text "true", means
  // sighted.
  globalData.GlobalData_TouchExplor = ask('isTouchExplorationEnabled1') === true;
  facts.androidVersionCode = String(ask('getVersionCode') ?? '');
  facts._lancode = String(ask('getLanguageCode') ?? '');
  facts._country = String(ask('getLanguageCountry') ?? '');
  const phone = ask('getPhoneinfo') ?? '';
  // Must come after the language, the country and the mode flag are set, since `summary` reads
  // them from `facts` and `globalData`.
  facts.phoneinfo = `${phone}${summary(facts, facts.androidVersionCode)}|安卓唯一ID:${facts.androidId}`;
  GlobalTTSManager.note('andid', `deviceid:${facts.androidId}`);
}

/**
 * The order matters: the mode flag and the language have to be known before the column is chosen
 * and the description is put together.
 */
function readIos(facts: DeviceFacts): void {
  const ask = (method: string) => callIos('IOSTTSBridge', method);
  globalData.GlobalData_TouchExplor = ask('IOSChectVoiceOverValue') === true;
  ask('initMSpeechSynthesizer');
  facts.androidId = String(ask('getIOSId') ?? '');
  facts._country = String(ask('getLanguageCountry') ?? '');
  facts._lancode = String(ask('getLanguageCode') ?? '');
  facts.iosVersionCode = String(ask('getVersionCode1') ?? '');
  const phone = ask('getPhoneInfo') ?? '';
  // Reads the language from `GlobalTTSManager`, not from `facts`, so the code stored above counts
  // only if `facts` is that same object. 'pt-BR', for example, gives 'portugal'. It also starts
  // fetching that column's texts without waiting for them.
  const column = commonUtils.initIOSLanguName();
  facts.phoneinfo = `${phone}${summary(facts, facts.iosVersionCode)}|苹果唯一ID:${facts.androidId}|游戏言:${column}`;
  callIos('IOS_LoginPay', 'IOSInitPay', 'ios');
  callIos('GVoiceWrapper', 'InitGVoice');
  callIos('AgoraWrapper', 'InitializeAndJoinChannel');
}

/** "contry" is what the server's statistics look for. */
function summary(facts: DeviceFacts, version: string): string {
  // Yields, for example, "lan:en|contry:GB|vcode:14|touchexplor:true". The version is passed in
  // because Android and iOS keep theirs in different fields.
  const reader = globalData.GlobalData_TouchExplor;
  return `lan:${facts._lancode}|contry:${facts._country}|vcode:${version}|touchexplor:${reader}`;
}
