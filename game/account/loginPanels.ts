/** The way to log in that suits the build, the phone and the player. */
import { type BuildProfile, platform } from '../../platform/platform';
import * as commonUtils from '../Manager/core/commonUtils';
import { GlobalData_SCENE_ENUM, globalData } from '../Manager/core/globalData';
import { SceneManager } from '../Manager/core/SceneManager';

export function firstLoginPanel(): string {
  const { system } = platform.profile;
  const isBlind = globalData.GlobalData_TouchExplor;
  const byName = commonUtils.isLoginByName();
  if (isBlind && system === 'android') return 'account/BlindLoginPanel';
  if (isBlind && system === 'ios') return byName ? 'account/LoginPanel' : 'account/IosGuidePanel1';
  return byName ? 'account/AccountLoginPanel' : 'account/LoginPanel';
}

/** Back to the login, for a player who has no role to come back to yet. */
export function loginAgain(hostsThatLogIn: readonly BuildProfile['system'][]): void {
  const byHost = globalData.GlobalData_TouchExplor && hostsThatLogIn.includes(platform.profile.system);
  const panel = byHost ? 'account/BlindLoginPanel' : 'account/LoginPanel';
  SceneManager.getInstance().goLoadScene(GlobalData_SCENE_ENUM.GameLoginScene, panel);
}
