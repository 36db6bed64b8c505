/** What each widget looks like; colours and shapes are in the style sheet. */
import type { Component } from '../../nodes/component';
import { Button, Drawing, EditBox, Label, ProgressBar, Sprite, Toggle, WebView } from '../../widgets';
import { inArabicOrder } from '../arabic';
import { showField, showPage } from './fields';
import type { NodeElement } from './nodeElement';

const svg = 'http://www.w3.org/2000/svg';

/** Gives the drawing, as SVG, of a frame that is named "<atlas path>#<frame>"; null when there is none. */
export type DrawingOf = (frame: string) => Promise<string | null>;

/** What all nodes of a view are drawn with. */
export interface DrawingKit {
  drawingOf: DrawingOf;
  isArabic: boolean;
}

export function show(element: NodeElement, widget: Component, { drawingOf, isArabic }: DrawingKit): void {
  if (widget instanceof Label) showLabel(element, widget, isArabic);
  else if (widget instanceof Sprite) showSprite(element, widget, drawingOf);
  else if (widget instanceof Button) element.mark('pressed', widget.scales && widget.isPressed ? '' : null);
  else if (widget instanceof ProgressBar) showProgress(element, widget);
  else if (widget instanceof Toggle) element.mark('toggle', widget.checked ? 'on' : 'off');
  else if (widget instanceof EditBox) showField(element, widget);
  else if (widget instanceof WebView) showPage(element, widget);
  else if (widget instanceof Drawing) showShapes(element, widget);
}

function showLabel(element: NodeElement, label: Label, isArabic: boolean): void {
  const text = element.part('text', () => {
    // The game itself reads the screen aloud; a second voice would only disturb.
    element.box.ariaHidden = 'true';
    element.box.dir = 'auto';
    return new Text();
  });
  element.mark('tone', label.enabled ? label.tone : 'none');
  element.mark('align', label.align);
  element.mark('wraps', label.wraps ? '' : null);
  const share = fit(label);
  element.style('font-size', `${label.fontSize * share}px`);
  element.style('line-height', `${label.lineHeight * share}px`);
  const written = isArabic ? inArabicOrder(label.written) : label.written;
  if (text.data !== written) text.data = written;
}

/** Long words, and texts that are longer in some languages, shrink until they keep to their place. */
function fit(label: Label): number {
  const { width, height } = label.node;
  const { written: text, wraps, fontSize } = label;
  // No letter is wider than it's high, so short texts need not be measured.
  if (!wraps || (text.length * fontSize <= width && !text.includes('\n'))) return 1;
  const overhang = fontSize / 10;
  const fits = (share: number) => {
    const size = label.sizeWithin(width / share);
    return size.width * share <= width && (height === 0 || (size.height + overhang) * share <= height);
  };
  const whole = label.sizeWithin(width);
  // One line is never shrunk for its height: it would be smaller than the short ones beside it.
  if (whole.width <= width && (height === 0 || whole.height <= Math.max(height, label.lineHeight))) return 1;
  // Smaller letters break their lines elsewhere, so the largest that fit must be searched for.
  let share = 0.5;
  for (let step = 0.25; step > 0.005; step /= 2) share += fits(share) ? step : -step;
  return fits(share) ? share : share - 1 / 128;
}

function showSprite(element: NodeElement, sprite: Sprite, drawingOf: DrawingOf): void {
  element.mark('surface', sprite.enabled ? sprite.surface : null);
  element.style('clip-path', sprite.fill === 1 ? '' : `inset(0 ${(1 - sprite.fill) * 100}% 0 0)`);
  const frame = (sprite.enabled && sprite.frame?.name) || null;
  if (!element.mark('frame', frame)) return;
  const picture = element.part('picture', () => {
    const place = document.createElement('i');
    place.ariaHidden = 'true';
    return place;
  });
  picture.replaceChildren();
  if (!frame) return;
  drawingOf(frame).then((drawing) => {
    if (element.box.dataset.frame === frame) picture.innerHTML = drawing ?? '';
  });
}

function showProgress(element: NodeElement, { share }: ProgressBar): void {
  element.mark('progress', '');
  element.style('--share', `${share * 100}%`);
}

function showShapes(element: NodeElement, { shapes }: Drawing): void {
  const picture = element.part('shapes', () => {
    const drawing = document.createElementNS(svg, 'svg');
    drawing.classList.add('shapes');
    return drawing;
  });
  // The cone of sight is drawn anew in most frames: its element stays.
  while (picture.children.length > shapes.length) picture.lastChild?.remove();
  shapes.forEach(({ outline, rgba: [red, green, blue, opacity = 255] }, place) => {
    const polygon = picture.children[place] ?? picture.appendChild(createPolygon());
    const points = outline.map(({ x, y }) => `${Math.round(x * 10)},${Math.round(-y * 10)}`).join(' ');
    const fill = `rgb(${red} ${green} ${blue} / ${opacity / 255})`;
    polygon.setAttribute('points', points);
    if (polygon.getAttribute('fill') !== fill) polygon.setAttribute('fill', fill);
  });
}

/** Its points count in whole tenths: fractions take far longer to write. */
function createPolygon(): SVGPolygonElement {
  const polygon = document.createElementNS(svg, 'polygon');
  polygon.setAttribute('transform', 'scale(0.1)');
  return polygon;
}
