/** Joins the running layer to the page on which the player sits. */
import type { Machine } from '../assemble';
import type { Point } from '../types';
import { scaleOf } from './drawing/scale';
import { listenToKeys } from './keyboard';
import { listenToPointers } from './pointer';

export function run(machine: Machine, view: HTMLElement): void {
  listenToPointers(view, machine.touch, (at) => placeInScene(machine, view, at));
  view.addEventListener('mousemove', (at) => {
    view.style.cursor = machine.isButtonAt(placeInScene(machine, view, at)) ? 'pointer' : '';
  });
  listenToKeys(view, machine);
  document.addEventListener('visibilitychange', () => (document.hidden ? machine.hide() : machine.show()));
  window.addEventListener('error', ({ message, error }) => machine.scriptError(message, error?.stack ?? ''));
  window.addEventListener('unhandledrejection', ({ reason }) =>
    machine.scriptError(String(reason), reason?.stack ?? ''),
  );
  view.focus();
  requestAnimationFrame(function next() {
    // Asked for before the frame is run, so an exception in it doesn't end the loop: it reaches
    // the error listener above, and the next frame still comes.
    requestAnimationFrame(next);
    machine.frame();
  });
}

/** Counted from the middle of the view, y upwards, in the scene's units. */
function placeInScene(machine: Machine, view: HTMLElement, at: Point): Point {
  const scale = scaleOf(view, machine.platform.view.designSize);
  // The view must begin at the window's top left corner, as no offset of its own is subtracted. In
  // a view of 800 by 600 at a scale of 0.5, the point (600, 150) gives x = (600 - 400) / 0.5 = 400
  // and y = (300 - 150) / 0.5 = 300.
  return { x: (at.x - view.clientWidth / 2) / scale, y: (view.clientHeight / 2 - at.y) / scale };
}
