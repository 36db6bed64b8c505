/** The game's content as a test wants it. */
import { game } from '../../game/game';
import type { Content, NodeSource } from '../../platform/platform';

/** Panels, prefabs and scenes that only a test has. */
export type Extra = Partial<Pick<Content, 'components' | 'prefabs' | 'scenes'>>;

/** The game's content, with a launch scene that launches nothing. */
export function contentWith({ components, prefabs, scenes }: Extra = {}): Content {
  const preLoadScene: NodeSource = () => {
    const scene = game.scenes.preLoadScene();
    return { ...scene, children: scene.children?.filter(({ name }) => name === 'TTSManager') };
  };
  return {
    ...game,
    components: { ...game.components, ...components },
    prefabs: { ...game.prefabs, ...prefabs },
    scenes: { ...game.scenes, ...scenes, preLoadScene },
  };
}
