/** What the game asks of the phone that it runs on. On any other system nothing happens, and nothing is answered. */
import { type HostValue, platform } from '../../../platform/platform';
import { globalData } from './globalData';

export function isPhone(): boolean {
  const { system } = platform.profile;
  return system === 'android' || system === 'ios';
}

export function callAndroid(method: string, ...given: HostValue[]): HostValue | undefined {
  if (platform.profile.system !== 'android') return undefined;
  return platform.host.call(globalData.GlobalData_Android, method, ...given);
}

export function callIos(owner: string, method: string, ...given: HostValue[]): HostValue | undefined {
  if (platform.profile.system !== 'ios') return undefined;
  return platform.host.call(owner, method, ...given);
}
