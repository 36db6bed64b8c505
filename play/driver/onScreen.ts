/** What stands on the screen. No player asks this: it is for whoever judges what he has been told. */
import { BattleZone } from '../../game/battle/input/battleZone';
import { touch } from '../../game/framework/touch';
import { globalData } from '../../game/Manager/core/globalData';
import { nodeUnder } from '../../platform/input/reach';
import type { SceneNode } from '../../platform/nodes/node';
import {
  Button,
  type Component,
  Label,
  type Node,
  type Platform,
  Sprite,
  Toggle,
} from '../../platform/platform';

/** The scene, its canvas, the place for panels, a panel. */
const panelsDepth = 4;

export function isByEar(): boolean {
  return globalData.GlobalData_TouchExplor;
}

/** All of one kind, the one in front last. */
export function onScreen<Kind extends Component>(
  { scenes }: Platform,
  kind: abstract new (...given: never[]) => Kind,
  depth?: number,
): Kind[] {
  const found: Kind[] = [];
  for (const { components } of shownIn(scenes.root, depth)) {
    for (const one of components) if (one instanceof kind) found.push(one as Kind);
  }
  return found;
}

/** None in a battle, and between two scenes. */
export function panelInFront(platform: Platform): touch | undefined {
  const panels = onScreen<touch>(platform, touch, panelsDepth);
  return panels.filter(({ isCovered }) => !isCovered).at(-1) ?? panels.at(-1);
}

/** Whether the player's thumbs are in a battle, with no panel over it. */
export function isFighting(platform: Platform): boolean {
  return !panelInFront(platform) && onScreen(platform, BattleZone).length > 0;
}

/** Where the player is, as far as it matters for what he could do next. */
export function placeOf(platform: Platform): string {
  const front = panelInFront(platform);
  if (!front) return platform.scenes.root?.name ?? 'nowhere';
  // One panel may show several lists or questions, of which each leads elsewhere.
  const rows = front.pageInfoList.length;
  return rows > 0 ? `${front.node.name} of ${rows}` : front.node.name;
}

/** The buttons that a finger would meet. */
export function buttonsOnScreen({ scenes }: Platform): Button[] {
  const root = scenes.root as SceneNode | null;
  const isOnTop = (node: Node) => root !== null && nodeUnder(root, node.toWorld({ x: 0, y: 0 })) === node;
  return shownIn(root)
    .flatMap((node) => node.component(Button) ?? [])
    .filter(({ node }) => isOnTop(node));
}

/** Left, lower, right and upper edge of what is seen under that name. */
export function edgesOf({ scenes }: Platform, name: string): number[] | undefined {
  const node = shownIn(scenes.root).find((one) => one.name === name);
  if (!node) return undefined;
  const corners = [-0.5, 0.5].map((side) => node.toWorld({ x: side * node.width, y: side * node.height }));
  return corners.flatMap(({ x, y }) => [Math.round(x), Math.round(y)]);
}

/** All that can be seen, as one text: when it changes, the picture has changed. */
export function picture({ scenes }: Platform): string {
  const looks = shownIn(scenes.root).map((node) => {
    const { name, id, x, y, opacity } = node;
    const look = [name, Math.round(x), Math.round(y), opacity];
    // The same note may come again, and the same scene.
    if (name === 'GameShowTips' || node === scenes.root) look.push(id);
    const { text } = node.component(Label) ?? {};
    const { frame } = node.component(Sprite) ?? {};
    const { checked } = node.component(Toggle) ?? {};
    return [...look, text, frame?.name, checked].join();
  });
  return looks.join('\n');
}

function shownIn(node: Node | null, depth = Number.POSITIVE_INFINITY, shown: Node[] = []): Node[] {
  if (!node?.active || node.opacity === 0) return shown;
  shown.push(node);
  if (depth > 1) for (const child of node.children) shownIn(child, depth - 1, shown);
  return shown;
}
