/** What the game writes down, and how the log reaches the operators. */
import { platform } from '../../../platform/platform';
import { globalData } from './globalData';
import { GlobalTTSManager } from './root';

/** How the player's log file is named on each server; other servers keep none. */
const androidEndings: Record<number, string> = { 0: '_anTest', 2: '_an', 3: '_ancn' };
const iosNames: Record<number, (id: number) => string> = {
  2: (id) => `velk2/${id}_ios.txt`,
  3: (id) => `velk2cn/${id}_ioscn.txt`,
};

/** Always written: to the console and, where there is one, to the device's log file. */
export function gameLog(value: unknown): void {
  const line = `[log]${timeStamp(new Date(platform.clock.now()))}${textOf(value)}`;
  platform.log(line);
  if (platform.profile.system === 'android') callAndroid('writeLog', deviceLogId(), `${line}\n`);
  if (platform.profile.system === 'ios' && playerId()) {
    platform.host.call('NativeLogger', 'log:fileName:', line, ...iosFile());
  }
}

/** Traces that the remote configuration can silence. */
export function debuglog(value: unknown): void {
  if (String(globalData.GlobalData_Modify.bangamelog) !== '1') gameLog(value);
}

/** Asks the host to upload the player's log; it never says how that went. False where there is no log to upload. */
export function uploadFTPLog(id: number | undefined = playerId()): boolean {
  const { system, serverSelect } = platform.profile;
  if (system === 'android' && serverSelect in androidEndings) {
    callAndroid('UploadFile', id ? `${id}${androidEndings[serverSelect]}` : deviceLogId());
  }
  if (system === 'ios' && playerId()) {
    platform.host.call('NativeLogger', 'uploadLogFile:callback:', ...iosFile());
    if (serverSelect in iosNames) {
      platform.clock.after(5000, () => platform.host.call('NativeLogger', 'clearLogFile:', ...iosFile()));
    }
  }
  return serverSelect in ({ android: androidEndings, ios: iosNames }[system as string] ?? {});
}

/** Uploads the log as the device names it, for when there may be no player yet. */
export function uploadFTPLog1(): void {
  const { system, serverSelect } = platform.profile;
  if (system === 'android' && [2, 3].includes(serverSelect)) callAndroid('UploadFile', deviceLogId());
}

/** Names the device's log after the player, once that is known. */
export function renameLogFile(id: number): void {
  const { system, serverSelect } = platform.profile;
  if (system !== 'android' || !(serverSelect in androidEndings)) return;
  callAndroid('renameLogFile', deviceLogId(), `${id}${androidEndings[serverSelect]}`);
}

/** Counts a step of the player's way into the game. */
export function UpLoadClientDataReporter(eventName: string, data: string): void {
  if (platform.profile.system === 'android') callAndroid('EventClientReporter', eventName, data);
  if (platform.profile.system === 'ios') {
    platform.host.call(
      'EventReporterBridge',
      'reportEvent:eventName:customData:token:deviceId:appId:',
      ...[eventName, data, 'jsonStr', 'token', 'deviceId', 'appId'],
    );
  }
}

function callAndroid(method: string, ...given: string[]): void {
  platform.host.call(globalData.GlobalData_Android, method, ...given);
}

function playerId(): number | undefined {
  return globalData.GlobalData_S2C_USER_INFO_RESPONSE.id;
}

/** Lines are written before the root component has asked the device for its id. */
function deviceLogId(): string {
  return GlobalTTSManager?.androidIdlog ?? '1101';
}

function iosFile(): string[] {
  const name = iosNames[platform.profile.serverSelect]?.(playerId() ?? 0);
  return name ? [name] : [];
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
