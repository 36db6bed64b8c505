/** The way to one panel without the way there: the game believes that its player has logged in. */
import { game } from '../game/game';
import { AudioManager } from '../game/Manager/core/AudioManager';
import { GlobalData_SCENE_ENUM, globalData } from '../game/Manager/core/globalData';
import { SceneManager } from '../game/Manager/core/SceneManager';
import { LoginServer } from '../game/net/LoginServer';
import type { Content, NodeSource } from '../platform/platform';

export interface Entry {
  /** What the panel is opened with. */
  data?: unknown;
  scene?: string;
  /** Fills models, for instance, when everything stands but the panel. */
  before?(): void | Promise<void>;
}

/** Panels and prefabs that only a test has. */
export type Extra = Partial<Pick<Content, 'components' | 'prefabs'>>;

/** The game's content, with a launch scene that launches nothing. */
export function contentWith({ components, prefabs }: Extra = {}): Content {
  const preLoadScene: NodeSource = () => {
    const scene = game.scenes.preLoadScene();
    return { ...scene, children: scene.children?.filter(({ name }) => name === 'TTSManager') };
  };
  return {
    ...game,
    components: { ...game.components, ...components },
    prefabs: { ...game.prefabs, ...prefabs },
    scenes: { ...game.scenes, preLoadScene },
  };
}

/** Call it when the game has started; `wait` lets it run for some seconds. */
export async function enterPanel(
  path: string,
  { scene = GlobalData_SCENE_ENUM.GameStartScene, data, before }: Entry,
  wait: (seconds: number) => Promise<void>,
): Promise<void> {
  await wait(0.1);
  globalData.GlobalData_Translate = 'english';
  globalData.GlobalData_S2C_USER_INFO_RESPONSE = { id: 7, name: 'Ann' };
  LoginServer.registAll();
  AudioManager.getInstance().init('');
  await wait(0.1);
  await before?.();
  SceneManager.getInstance().goLoadScene(scene, path, data);
  await wait(0.1);
}
