/** Plays as somebody does who sees the screen and presses what is on it. */
import type { Machine } from '../../platform/assemble';
import { createChance } from '../../platform/headless/chance';
import { Button, Label, type Node } from '../../platform/platform';
import { frameSeconds, type Wait } from './time';

export interface Sight {
  /** Presses the button that shows this text, or has it beside it; then the next, when he has had a look. */
  press(...texts: string[]): Promise<void>;
  /** Presses it twice, as many do on a desktop, wherever on the button his pointer happens to be. */
  doubleClick(text: string): Promise<void>;
  /** For what has no words: presses whatever stands at this path of the scene. */
  pressAt(path: string): Promise<void>;
}

const lookSeconds = 0.2;
/** From the end of one click to the next. */
const doubleClickSeconds = { from: 0.05, to: 0.25 };
const chance = createChance(5);

export function createSight({ platform, touch }: Machine, wait: Wait): Sight {
  async function click(node: Node, at = node.toWorld({ x: 0, y: 0 })): Promise<void> {
    touch('start', 1, at);
    await wait(frameSeconds);
    touch('end', 1, at);
    await wait(frameSeconds);
  }

  function buttonWith(text: string): Node {
    const { root } = platform.scenes;
    const button = root && findButton(root, text);
    if (!button) throw new Error(`No button shows "${text}"`);
    return button;
  }

  return {
    async press(...texts) {
      for (const [place, text] of texts.entries()) {
        if (place > 0) await wait(lookSeconds);
        await click(buttonWith(text));
      }
    },

    async doubleClick(text) {
      const button = buttonWith(text);
      const { width, height } = button;
      const at = button.toWorld({ x: (chance() - 0.5) * width, y: (chance() - 0.5) * height });
      await click(button, at);
      const { from, to } = doubleClickSeconds;
      await wait(from + chance() * (to - from));
      await click(button, at);
    },

    async pressAt(path) {
      const node = platform.scenes.root?.find(path);
      if (!node) throw new Error(`Nothing stands at ${path}`);
      await click(node);
    },
  };
}

/** The last one in the tree lies above the others. */
function findButton(node: Node, text: string): Node | null {
  if (!node.active) return null;
  for (const child of [...node.children].reverse()) {
    const found = findButton(child, text);
    if (found) return found;
  }
  const texts = [node, ...node.children].map((one) => (one.active && one.component(Label)?.text) || '');
  if (!texts.some((shown) => shown.includes(text))) return null;
  return [node, ...node.children].find((one) => one.component(Button)?.interactable) ?? null;
}
