/** One node's element on the page. Only what differs from what was written last is written. */
import type { SceneNode } from '../nodes/node';
import type { Point } from '../types';
import { Label } from '../widgets';
import { type Pictures, show } from './looks';

export class NodeElement {
  readonly box = document.createElement('div');
  readonly #node: SceneNode;
  readonly #pictures: Pictures;
  readonly #written: Record<string, string | null> = {};
  readonly #parts: Record<string, ChildNode> = {};

  constructor(node: SceneNode, pictures: Pictures) {
    this.#node = node;
    this.#pictures = pictures;
  }

  update(): void {
    const node = this.#node;
    this.place(node, node.active);
    this.style('rotate', node.angle === 0 ? '' : `${-node.angle}deg`);
    this.style('scale', node.scaleX === 1 && node.scaleY === 1 ? '' : `${node.scaleX} ${node.scaleY}`);
    this.style('opacity', node.opacity === 255 ? '' : String(node.opacity / 255));
    this.style('z-index', node.drawOrder === 0 ? '' : String(node.drawOrder));
    // Asking a free text for its size would have it measured; the page does that by itself.
    const isFreeText = node.components.some((component) => component instanceof Label && !component.wraps);
    this.style('width', isFreeText ? '' : `${node.width}px`);
    this.style('height', isFreeText ? '' : `${node.height}px`);
    for (const component of node.components) show(this, component, this.#pictures);
  }

  place({ x, y }: Point, isShown: boolean): void {
    this.style('translate', `calc(${x}px - 50%) calc(${-y}px - 50%)`);
    this.style('display', isShown ? '' : 'none');
  }

  style(name: string, value: string): void {
    if (this.#isNew(name, value, '')) this.box.style.setProperty(name, value);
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
