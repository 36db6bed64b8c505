/** What the operator's configuration and the build turn on. */
import { platform } from '../../../../platform/platform';
import { globalData } from '../globalData';
import { GlobalTTSManager } from '../root';

export function isSwitchedOn(key: string): boolean {
  return String(globalData.GlobalData_Modify[key]) === '1';
}

const account_login = 1;

/** Whether an account's name is enough to log in; else it takes a ticket. */
export function isLoginByName(): boolean {
  return platform.profile.page ? GlobalTTSManager.LoginSelect === account_login : isSwitchedOn('loginType');
}
