/** The scenes in which no battle runs. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { frameOf } from './layout/item';

/**
 * Spread into each node that fills the screen, which copies the two numbers, so no node shares its
 * size with another.
 */
const full = { width: 1920, height: 1080 };

/**
 * The scenes are functions for a reason: `ground` is a `const` further down and has no value yet
 * when this table is made. It is read only when a scene is built, after the module has loaded.
 */
export const scenes: Record<string, NodeSource> = {
  preLoadScene: () => ({ name: 'preLoadScene', children: [root(), launchCanvas()] }),
  HotUpdateScene: () => ({ name: 'HotUpdateScene', children: [hotUpdateCanvas()] }),
  GameLoginScene: () => ({ name: 'GameLoginScene', children: [{ name: 'Canvas', children: [ground()] }] }),
  // The component gets the five parts of the shell as paths of prefabs, not as nodes, so the tree
  // built here holds just the ground and an empty `NodeList`.
  GameStartScene: () => ({
    name: 'GameStartScene',
    children: [
      {
        name: 'Canvas',
        components: {
          GameStartScene: {
            MainTopMenu: { prefab: 'ui/shell/MainTopMenu' },
            MainGuidePage: { prefab: 'ui/shell/MainGuidePage' },
            MainReturnMenu: { prefab: 'ui/shell/MainReturnMenu' },
            MainChangePage: { prefab: 'ui/shell/MainChangePage' },
            MainRangeIcon: { prefab: 'ui/shell/MainRangeIcon' },
          },
        },
        children: [ground(), { name: 'NodeList' }],
      },
    ],
  }),
};

/**
 * A new node for each call, since several scenes have a ground of their own.
 */
const ground = (): NodeData => ({ name: 'ground', ...full, sprite: { surface: 'ground' } });

/** Stands before the canvas: the launch panel speaks through it as soon as it loads. */
function root(): NodeData {
  const note = (name: string, y: number): NodeData => ({
    name,
    x: -350,
    y,
    width: 700,
    label: { size: 16, align: 'left', tone: 'quiet' },
  });
  // The last child is as large as the screen and has an opacity of 0, so it is there without being
  // seen.
  return {
    name: 'TTSManager',
    drawOrder: 18,
    components: { TTSManager: {} },
    children: [
      { name: 'bg', x: 660, y: 265, width: 90, height: 90, sprite: { frame: frameOf('sonic-shout') } },
      note('andid', 320),
      note('persion', 100),
      note('Errorlog', -250),
      { name: 'interactive', ...full, opacity: 0, sprite: { surface: 'dark' } },
    ],
  };
}

function launchCanvas(): NodeData {
  const panel: NodeData = {
    name: 'GameHotUpdatePanel',
    ...full,
    components: { GameHotUpdatePanel: {} },
    children: [
      { name: 'bg0', ...full, sprite: { surface: 'ground' } },
      { name: 'bg1', ...full, sprite: { surface: 'ground' } },
      { name: 'titleLabel', y: -200, label: { size: 36, align: 'center' } },
    ],
  };
  // The component sits on the panel here, and the canvas is bare; in `hotUpdateCanvas` it is the
  // canvas itself that carries it.
  return { name: 'Canvas', children: [panel] };
}

function hotUpdateCanvas(): NodeData {
  // Both labels begin without text and the bar at a share of 0. `addNode` has neither size nor
  // picture and is empty at first.
  return {
    name: 'Canvas',
    components: { HotUpdateScene: {} },
    children: [
      ground(),
      { name: 'versionLabel', y: -320, label: { size: 20, align: 'center', tone: 'quiet' } },
      { name: 'tipsLabel', y: -120, label: { size: 36, align: 'center' } },
      { name: 'updateProgress', y: -200, width: 800, height: 24, progress: { share: 0 } },
      { name: 'addNode' },
    ],
  };
}
