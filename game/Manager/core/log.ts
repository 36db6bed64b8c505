/** What the game writes down, and how the log reaches the operators. */
import { type BuildProfile, platform } from '../../../platform/platform';
import { globalData } from './globalData';
import { callAndroid, callIos } from './phone';
import { GlobalTTSManager } from './root';

/** What a player's log file is called, by system and server; the others keep none. */
const fileNames: Partial<Record<BuildProfile['system'], Record<number, (id: number) => string>>> = {
  android: { 0: (id) => `${id}_anTest`, 2: (id) => `${id}_an`, 3: (id) => `${id}_ancn` },
  ios: { 2: (id) => `velk2/${id}_ios.txt`, 3: (id) => `velk2cn/${id}_ioscn.txt` },
};

/** Always written: to the console and, where there is one, to the log file. */
export function gameLog(value: unknown): void {
  const line = `[log]${timeStamp(new Date(platform.clock.now()))}${textOf(value)}`;
  platform.log(line);
  callAndroid('writeLog', deviceLogId(), `${line}\n`);
  const file = fileOf(playerId());
  if (file) callLogger('log:fileName:', line, file);
}

/** Traces that the remote configuration can silence. */
export function debuglog(value: unknown): void {
  if (String(globalData.GlobalData_Modify.bangamelog) !== '1') gameLog(value);
}

/** Asks the host to upload the player's log; it never says how that went. False where there is no log to upload. */
export function uploadFTPLog(id = playerId()): boolean {
  const file = fileOf(id);
  if (!file) {
    uploadFTPLog1();
    return false;
  }
  callAndroid('UploadFile', file);
  callLogger('uploadLogFile:callback:', file);
  platform.clock.after(5000, () => callLogger('clearLogFile:', file));
  return true;
}

/** Uploads the log as the device names it, for when there may be no player yet. */
export function uploadFTPLog1(): void {
  if ([2, 3].includes(platform.profile.serverSelect)) callAndroid('UploadFile', deviceLogId());
}

/** Names the device's log after the player, once that is known. */
export function renameLogFile(id = playerId()): void {
  const file = fileOf(id);
  if (file) callAndroid('renameLogFile', deviceLogId(), file);
}

/** Counts a step on the way into the game, apart for players by ear and by sight. */
export function countStep(step: number, panel: string): void {
  const mode = globalData.GlobalData_TouchExplor ? 'MR' : 'ZC';
  UpLoadClientDataReporter(`${mode}_${step}`, `${mode}_${panel}`);
}

export function UpLoadClientDataReporter(eventName: string, data: string): void {
  callAndroid('EventClientReporter', eventName, data);
  callIos(
    'EventReporterBridge',
    'reportEvent:eventName:customData:token:deviceId:appId:',
    ...[eventName, data, 'jsonStr', 'token', 'deviceId', 'appId'],
  );
}

function callLogger(method: string, ...given: string[]): void {
  callIos('NativeLogger', method, ...given);
}

function playerId(): number | undefined {
  return globalData.GlobalData_S2C_USER_INFO_RESPONSE.id;
}

/** Lines are written before the root component has asked the device for its id. */
function deviceLogId(): string {
  return GlobalTTSManager?.androidIdlog ?? '1101';
}

function fileOf(id: number | undefined): string | undefined {
  const { system, serverSelect } = platform.profile;
  return id ? fileNames[system]?.[serverSelect]?.(id) : undefined;
}

function textOf(value: unknown): string {
  if (typeof value === 'string') return value;
  try {
    return JSON.stringify(value) ?? String(value);
  } catch {
    return String(value);
  }
}

function timeStamp(time: Date): string {
  const two = (value: number) => String(value).padStart(2, '0');
  const clock = [time.getHours(), time.getMinutes(), time.getSeconds(), time.getMilliseconds()];
  return `[${time.getFullYear()}年${time.getMonth() + 1}月${time.getDate()}日${clock.map(two).join(':')}]`;
}
