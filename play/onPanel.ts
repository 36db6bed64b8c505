/** A game that begins at one panel: for tests of a feature, without the way there. */
import { game } from '../game/game';
import { AudioManager } from '../game/Manager/core/AudioManager';
import { GlobalData_SCENE_ENUM, globalData } from '../game/Manager/core/globalData';
import { SceneManager } from '../game/Manager/core/SceneManager';
import { LoginServer } from '../game/net/LoginServer';
import { createEnds, type HeadlessEnds, type HeadlessOptions } from '../platform/headless/ends';
import type { Content, NodeSource } from '../platform/platform';
import { startHeadless } from '../start/headless';
import { createFakeServer, type FakeServer } from './fakeServer';
import { listen } from './heard';
import { createPlayer, type Player } from './player';

export interface PanelOptions extends HeadlessOptions {
  /** What the panel is opened with. */
  data?: unknown;
  scene?: string;
  /** Panels and prefabs that only the test has. */
  content?: Partial<Pick<Content, 'components' | 'prefabs'>>;
  /** Fills models, for instance, when everything stands but the panel. */
  before?(server: FakeServer): void | Promise<void>;
}

export interface PanelPlayer extends Player {
  server: FakeServer;
  ends: HeadlessEnds;
}

/** Opens the panel at "<folder>/<Panel>" for a player who has logged in; with `screenReader: false` by sight. */
export async function onPanel(path: string, options: PanelOptions = {}): Promise<PanelPlayer> {
  const ends = createEnds(options);
  const server = createFakeServer(ends.clock);
  ends.connect = options.connect ?? server.connect;
  const ear = listen(ends);
  const machine = startHeadless(
    ends,
    {},
    {
      components: { ...game.components, ...options.content?.components },
      prefabs: { ...game.prefabs, ...options.content?.prefabs },
      scenes: { ...game.scenes, preLoadScene: rootAlone },
    },
  );
  const player = createPlayer(machine, ends.clock, ear);
  await player.wait(0.1);

  globalData.GlobalData_Translate = 'english';
  globalData.GlobalData_S2C_USER_INFO_RESPONSE = { id: 7, name: 'Ann' };
  LoginServer.registAll();
  AudioManager.getInstance().init('');
  await player.wait(0.1);
  await options.before?.(server);
  const { scene = GlobalData_SCENE_ENUM.GameStartScene, data } = options;
  SceneManager.getInstance().goLoadScene(scene, path, data);
  await player.wait(0.1);
  return { ...player, server, ends };
}

/** The launch scene without the launch. */
const rootAlone: NodeSource = () => {
  const scene = game.scenes.preLoadScene();
  return { ...scene, children: scene.children?.filter(({ name }) => name === 'TTSManager') };
};
