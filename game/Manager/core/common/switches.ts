/** What the operator's configuration and the build turn on. */
import { platform } from '../../../../platform/platform';
import type { EventRow } from '../../../config/shops/weeks';
import { globalData } from '../globalData';
import { GlobalTTSManager } from '../root';

export function isSwitchedOn(key: string): boolean {
  return String(globalData.GlobalData_Modify[key]) === '1';
}

/** The row of an event, if this server holds the event: those that recur count only where its configuration says so. */
export function ifHeld<Row extends EventRow>(row: Row | undefined): Row | undefined {
  return row?.recurs && !isSwitchedOn('recurringEvents') ? undefined : row;
}

const account_login = 1;

/** Whether an account's name is enough to log in; else it takes a ticket. */
export function isLoginByName(): boolean {
  return platform.profile.page ? GlobalTTSManager.LoginSelect === account_login : isSwitchedOn('loginType');
}
