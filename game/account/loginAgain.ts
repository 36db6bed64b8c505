/** Back to the login, for a player who has no role to come back to yet. */
import { platform } from '../../platform/platform';
import { GlobalData_SCENE_ENUM, globalData } from '../Manager/core/globalData';
import { SceneManager } from '../Manager/core/SceneManager';

export function loginAgain(): void {
  const { system } = platform.profile;
  const byHost = globalData.GlobalData_TouchExplor && (system === 'android' || system === 'windows');
  const panel = byHost ? 'account/BlindLoginPanel' : 'account/LoginPanel';
  SceneManager.getInstance().goLoadScene(GlobalData_SCENE_ENUM.GameLoginScene, panel);
}
