/** The way to log in that suits the build, the phone and the player. */
import { platform } from '../../platform/platform';
import { isSwitchedOn } from '../hot/configuration';
import { GlobalData_SCENE_ENUM, globalData } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import { SceneManager } from '../Manager/core/SceneManager';

export function firstLoginPanel(): string {
  const { system } = platform.profile;
  const isBlind = globalData.GlobalData_TouchExplor;
  const byName = isLoginByName();
  if (isBlind && system === 'android') return 'account/BlindLoginPanel';
  if (isBlind && system === 'ios') return byName ? 'account/LoginPanel' : 'account/IosGuidePanel1';
  return byName ? 'account/AccountLoginPanel' : 'account/LoginPanel';
}

/** Whether an account's name is enough to log in; else it takes a ticket. */
export function isLoginByName(): boolean {
  return platform.profile.page ? GlobalTTSManager.LoginSelect === 1 : isSwitchedOn('loginType');
}

/** Back to the login, for a player who has no role to come back to yet. */
export function loginAgain(): void {
  const { system } = platform.profile;
  const byHost = globalData.GlobalData_TouchExplor && (system === 'android' || system === 'windows');
  const panel = byHost ? 'account/BlindLoginPanel' : 'account/LoginPanel';
  SceneManager.getInstance().goLoadScene(GlobalData_SCENE_ENUM.GameLoginScene, panel);
}
