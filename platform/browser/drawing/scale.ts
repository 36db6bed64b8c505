import type { Size } from '../../types';

/** Pixels of the view for one unit of the scene, so that all of its design size is seen. */
export function scaleOf(view: HTMLElement, design: Size): number {
  return Math.min(view.clientWidth / design.width, view.clientHeight / design.height);
}
