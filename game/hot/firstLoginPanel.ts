/** The way to log in that suits the build, the phone and the player. */
import { platform } from '../../platform/platform';
import { globalData } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import { isSwitchedOn } from './configuration';

export function firstLoginPanel(): string {
  const { system, page } = platform.profile;
  const isBlind = globalData.GlobalData_TouchExplor;
  const byName = page ? GlobalTTSManager.LoginSelect === 1 : isSwitchedOn('loginType');
  if (isBlind && system === 'android') return 'account/BlindLoginPanel';
  if (isBlind && system === 'ios') return byName ? 'account/LoginPanel' : 'account/IosGuidePanel1';
  return byName ? 'account/AccountLoginPanel' : 'account/LoginPanel';
}
