/** One node's element on the page. Only what differs from what was written last is written. */
import type { SceneNode } from '../../nodes/node';
import type { Point } from '../../types';
import { Label } from '../../widgets';
import { type DrawingKit, show } from './looks';

/** Nobody sees the further digits, and they take long to write and to read. */
const short = (value: number) => Math.round(value * 1000) / 1000;
const length = (units: number) => (units < 0 ? '' : `${units}px`);

/** A node's numbers as the page writes them; whatever is as usual needs no word. */
const measures = {
  opacity: (opacity: number) => (opacity === 255 ? '' : String(short(opacity / 255))),
  'z-index': (order: number) => (order === 0 ? '' : String(order)),
  width: length,
  height: length,
};

/** A node's place, turn and scale in the one form that a browser reads quickly: they change in every frame. */
function transformOf({ x, y }: Point, { angle, scaleX, scaleY }: SceneNode): string {
  const turned = angle === 0 ? '' : ` rotate(${short(-angle)}deg)`;
  const scaled = scaleX === 1 && scaleY === 1 ? '' : ` scale(${short(scaleX)}, ${short(scaleY)})`;
  return `translate(${short(x)}px, ${short(-y)}px)${turned}${scaled}`;
}

export class NodeElement {
  readonly box = document.createElement('div');
  readonly #node: SceneNode;
  readonly #kit: DrawingKit;
  readonly #measured: Partial<Record<keyof typeof measures, number>> = {};
  readonly #written: Record<string, string | null> = {};
  readonly #parts: Record<string, ChildNode> = {};
  #timesAdded = 0;

  constructor(node: SceneNode, kit: DrawingKit) {
    this.#node = node;
    this.#kit = kit;
  }

  update(): void {
    const node = this.#node;
    this.#measure('opacity', node.opacity);
    // Whatever moves unseen costs nothing: all the rest is written when the node shows again.
    if (node.opacity === 0 && node.active) return;
    this.place(node, node.active);
    this.#measure('z-index', node.drawOrder);
    // Asking a free text for its size would have it measured; the page does that by itself.
    const isFreeText = node.components.some((component) => component instanceof Label && !component.wraps);
    this.#measure('width', isFreeText ? -1 : node.width);
    this.#measure('height', isFreeText ? -1 : node.height);
    for (const component of node.components) show(this, component, this.#kit);
  }

  /** Whether the node has got a new parent, or a new place among its siblings, since this was last asked. */
  takeArrival(): boolean {
    const isNew = this.#timesAdded !== this.#node.timesAdded;
    this.#timesAdded = this.#node.timesAdded;
    return isNew;
  }

  place(at: Point, isShown: boolean): void {
    this.style('transform', transformOf(at, this.#node));
    this.style('display', isShown ? '' : 'none');
  }

  style(name: string, value: string): void {
    if (this.#isNew(name, value, '')) this.box.style.setProperty(name, value);
  }

  /** Compares the bare numbers: most of them stay, and making their text would cost more than all the rest. */
  #measure(name: keyof typeof measures, value: number): void {
    if (this.#measured[name] === value) return;
    this.#measured[name] = value;
    this.style(name, measures[name](value));
  }

  /** Tells the style sheet what it sees. Says whether that is new. */
  mark(name: string, value: string | null): boolean {
    if (!this.#isNew(name, value, null)) return false;
    if (value === null) delete this.box.dataset[name];
    else this.box.dataset[name] = value;
    return true;
  }

  /** A piece of the node's own content, which lies behind its children. */
  part<P extends ChildNode>(name: string, make: () => P): P {
    let part = this.#parts[name] as P | undefined;
    if (!part) {
      part = make();
      this.#parts[name] = part;
      this.box.prepend(part);
    }
    return part;
  }

  #isNew(name: string, value: string | null, atFirst: string | null): boolean {
    const { [name]: last = atFirst } = this.#written;
    if (last === value) return false;
    this.#written[name] = value;
    return true;
  }
}
