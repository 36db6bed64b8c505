/** Fingers and the mouse on the view, as the raw touches that the game takes. */
import type { Machine } from '../assemble';
import type { Point, TouchKind } from '../types';

/** `place` turns a point of the window into one of the scene. */
export function listenToPointers(
  view: HTMLElement,
  touch: Machine['touch'],
  place: (at: Point) => Point,
): void {
  const down = new Set<number>();
  const inputOf = ({ pointerType }: PointerEvent) => (pointerType === 'mouse' ? 'mouse' : 'finger');

  const tell = (kind: TouchKind, event: PointerEvent) =>
    touch(kind, event.pointerId, place(event), inputOf(event), performance.now() - event.timeStamp);

  const pass = (kind: TouchKind) => (event: PointerEvent) => {
    if (!down.has(event.pointerId)) return;
    if (kind !== 'move') down.delete(event.pointerId);
    tell(kind, event);
  };

  view.addEventListener('pointerdown', (event) => {
    // Text fields and pages within the view have their own way with pointers.
    if (event.target !== view || event.button !== 0) return;
    event.preventDefault();
    view.focus();
    // The touch belongs to the view until it ends, wherever the finger goes.
    view.setPointerCapture(event.pointerId);
    down.add(event.pointerId);
    tell('start', event);
  });
  view.addEventListener('pointermove', pass('move'));
  view.addEventListener('pointerup', pass('end'));
  view.addEventListener('pointercancel', pass('cancel'));
  view.addEventListener('lostpointercapture', pass('cancel'));
  view.addEventListener('contextmenu', (event) => event.preventDefault());
}
