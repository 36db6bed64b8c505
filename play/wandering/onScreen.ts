/** What stands on the screen. Players never ask this: it judges whether they have been told. */
import { touch } from '../../game/framework/touch';
import { nodeUnder } from '../../platform/input/reach';
import type { SceneNode } from '../../platform/nodes/node';
import { Button, Label, type Node, type Platform, Sprite, Toggle } from '../../platform/platform';

/** None between two scenes. */
export function panelInFront({ scenes }: Platform): touch | undefined {
  const panels = shownIn(scenes.root).flatMap(({ components }) => components.filter(isPanel));
  return panels.at(-1);
}

function isPanel(component: unknown): component is touch {
  return component instanceof touch;
}

/** The buttons that a finger would meet. */
export function buttonsOnScreen({ scenes }: Platform): Button[] {
  const root = scenes.root as SceneNode | null;
  const isOnTop = (node: Node) => root !== null && nodeUnder(root, node.toWorld({ x: 0, y: 0 })) === node;
  return shownIn(root)
    .flatMap((node) => node.component(Button) ?? [])
    .filter(({ node }) => isOnTop(node));
}

/** All that can be seen, as one text: when it changes, the picture has changed. */
export function picture({ scenes }: Platform): string {
  const looks = shownIn(scenes.root).map((node) => {
    const { name, id, x, y, opacity } = node;
    const look = [name, Math.round(x), Math.round(y), opacity];
    // The same note may come again.
    if (name === 'GameShowTips') look.push(id);
    const { text } = node.component(Label) ?? {};
    const { frame } = node.component(Sprite) ?? {};
    const { checked } = node.component(Toggle) ?? {};
    return [...look, text, frame?.name, checked].join();
  });
  return looks.join('\n');
}

function shownIn(node: Node | null): Node[] {
  if (!node?.active || node.opacity === 0) return [];
  return [node, ...node.children.flatMap(shownIn)];
}
