/** Keys while the game has the keyboard, and a finger for machines without a touch screen. */
import type { Machine } from '../assemble';
import type { Point, Size } from '../types';

/** How far an arrow moves the finger, in units of the view. */
const step = 60;
const ways: Record<string, Point> = {
  ArrowLeft: { x: -step, y: 0 },
  ArrowRight: { x: step, y: 0 },
  ArrowUp: { x: 0, y: step },
  ArrowDown: { x: 0, y: -step },
};
/** No pointer has this number. */
const finger = 1_000_000;

/** While Shift is held, the finger lies where it was lifted the last time. */
export function listenToKeys(view: HTMLElement, machine: Machine): void {
  const held = new Set<number>();
  // From here no step ends in the gap between two items of a menu, where the finger would find nothing.
  let at: Point = { x: 42, y: 42 };
  let isDown = false;

  function lift(kind: 'end' | 'cancel'): void {
    if (!isDown) return;
    isDown = false;
    machine.touch(kind, finger, at);
  }

  view.addEventListener('keydown', (event) => {
    // Text fields keep their keys, the browser its own combinations and, below, its function keys. Tab leads into
    // pages of the web within the game, and out of it.
    if (event.target !== view || event.ctrlKey || event.altKey || event.metaKey) return;
    if (!/^(F\d|Tab)/.test(event.key)) event.preventDefault();
    if (event.repeat) return;
    const way = ways[event.key];
    if (event.key === 'Shift') {
      isDown = true;
      machine.touch('start', finger, at);
    } else if (isDown && way) {
      at = within(machine.platform.view.designSize, { x: at.x + way.x, y: at.y + way.y });
      machine.touch('move', finger, at);
    } else {
      held.add(event.keyCode);
      machine.key('down', event.keyCode);
    }
  });
  view.addEventListener('keyup', (event) => {
    if (event.key === 'Shift') lift('end');
    else if (held.delete(event.keyCode)) machine.key('up', event.keyCode);
  });
  view.addEventListener('blur', () => {
    lift('cancel');
    for (const keyCode of held) machine.key('up', keyCode);
    held.clear();
  });
}

/** Beyond the screen there is nothing to hear, and nobody would find the way back. */
function within({ width, height }: Size, { x, y }: Point): Point {
  const reach = { x: (width - step) / 2, y: (height - step) / 2 };
  return { x: Math.max(-reach.x, Math.min(x, reach.x)), y: Math.max(-reach.y, Math.min(y, reach.y)) };
}
