/** In a page: what a frame with 200 new texts costs, against the same texts written by hand into the same elements. */
import { createDrawing } from '../../platform/browser/drawing/draw';
import { usePlatform } from '../../platform/current';
import { SceneNode } from '../../platform/nodes/node';
import { Stage, stage, useStage } from '../../platform/nodes/stage';
import type { Platform } from '../../platform/types';
import { Label } from '../../platform/widgets';
import { median } from './median';

const rounds = 100;
const size = { width: 1450, height: 700 };

/**
 * Answers how many times as long the drawing takes as the plain writing: medians of 3 ms and 2 ms
 * give 1.5.
 */
export function compareDrawing(): number {
  const pen = document.createElement('canvas').getContext('2d');
  const textWidth = (text: string) => pen?.measureText(text).width ?? 0;
  // Only `textWidth` is there, and the cast hides that from the compiler. Code drawn into this
  // comparison that needs more of the platform would find undefined.
  usePlatform({ view: { textWidth } } as unknown as Platform);
  // Time stands still and timers never fire, so nothing is drawn except through `show`.
  useStage(new Stage({ now: () => 0, after: () => ({ cancel() {} }), every: () => ({ cancel() {} }) }));

  const view = document.createElement('div');
  view.className = 'view';
  document.body.append(view);
  const draw = createDrawing(view, async () => null);
  const labels = createLabels();
  const show = () => draw(stage.takeChanged(), size);
  show();

  // Copied after the first `show`, since before it there would be no elements to copy. Both trees
  // then begin with the same boxes and texts.
  const twin = view.cloneNode(true) as HTMLElement;
  document.body.append(twin);
  const texts = [...twin.querySelectorAll('[data-tone]')].map((box) => box.firstChild as Text);

  const ours: number[] = [];
  const byHand: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    // The round is part of the text, so every label changes in every round and none can be skipped
    // as unchanged.
    const text = (place: number) => `Line ${place} of ${round}`;
    ours.push(
      time(view, () => {
        labels.forEach((label, place) => {
          label.text = text(place);
        });
        show();
      }),
    );
    byHand.push(
      time(twin, () => {
        texts.forEach((shown, place) => {
          shown.data = text(place);
        });
      }),
    );
  }
  return median(ours) / median(byHand);
}

/** Also what the browser needs to lay the new texts out. */
function time(view: HTMLElement, change: () => void): number {
  const start = performance.now();
  change();
  // Asking for a box makes the browser lay out the page at once; otherwise that work would fall
  // after the second reading of the clock.
  view.querySelector('[data-tone]')?.getBoundingClientRect();
  return performance.now() - start;
}

function createLabels(): Label[] {
  const root = new SceneNode('root');
  root.becomeRoot();
  root.appear();
  // Five columns and 40 rows, around the middle. Place 7 is in column 2 of row 1: x is 2 * 285 -
  // 570 = 0, and y is 340 - 17 = 323.
  return Array.from({ length: 200 }, (_, place) => {
    const node = new SceneNode(`label${place}`);
    const label = node.addComponent(Label);
    Object.assign(label, { wraps: true, fontSize: 20, text: `Line ${place}` });
    Object.assign(node, {
      width: 280,
      height: 34,
      x: (place % 5) * 285 - 570,
      y: 340 - Math.floor(place / 5) * 17,
    });
    root.add(node);
    return label;
  });
}
