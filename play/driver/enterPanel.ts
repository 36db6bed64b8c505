/** The way to one panel without the way there: the game believes that its player has logged in. */
import { AudioManager } from '../../game/Manager/core/AudioManager';
import { GlobalData_SCENE_ENUM, globalData, type SceneName } from '../../game/Manager/core/globalData';
import { SceneManager } from '../../game/Manager/core/SceneManager';
import { LoginServer } from '../../game/net/LoginServer';
import type { Wait } from './time';

export interface Entry {
  /** What the panel is opened with. */
  data?: unknown;
  scene?: SceneName;
  /** Who logs in, where there is a server that knows him. */
  account?: string;
  /** Fills models, for instance, when everything stands but the panel. */
  before?(): void | Promise<void>;
}

/** Call it when the game has started; `wait` lets it run for some seconds. */
export async function enterPanel(
  path: string,
  { scene = GlobalData_SCENE_ENUM.GameStartScene, data, account = '', before }: Entry,
  wait: Wait,
): Promise<void> {
  await wait(0.1);
  globalData.GlobalData_Translate = 'english';
  globalData.GlobalData_Modify = { loginType: 1, recurringEvents: account ? 1 : 0 };
  globalData.GlobalData_S2C_USER_INFO_RESPONSE = { id: 7, name: 'Ann' };
  LoginServer.loginInfo = { ticket: account, device: account };
  LoginServer.registAll();
  AudioManager.getInstance().init('');
  await wait(0.1);
  await before?.();
  SceneManager.getInstance().goLoadScene(scene, path, data);
  await wait(0.1);
}
