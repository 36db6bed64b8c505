import type { LabelData } from '../assets/content';
import { platform } from '../current';
import { Component, lifeOf } from '../nodes/component';
import { markChanged } from '../nodes/stage';
import type { Size } from '../types';
import { forTheEye, pieces } from './writing';

type Align = NonNullable<LabelData['align']>;
type Tone = NonNullable<LabelData['tone']>;

/** Text, which may have line breaks. It wraps within the width given by its data; else the node grows with it. */
export class Label extends Component {
  #text = '';
  #written: string | null = '';
  #fontSize = 40;
  #lineHeight = 0;
  #align: Align = 'center';
  #tone: Tone = 'plain';
  #wraps = false;
  #lines: readonly string[] | null = [];

  get text(): string {
    return this.#text;
  }

  set text(text: string) {
    // Numbers and missing texts come from tables and messages.
    const shown = String(text ?? '');
    if (this.#text === shown) return;
    this.#text = shown;
    this.#written = null;
    this.#resize();
  }

  /** The text as it is seen. */
  get written(): string {
    this.#written ??= forTheEye(this.#text);
    return this.#written;
  }

  get fontSize(): number {
    return this.#fontSize;
  }

  set fontSize(fontSize: number) {
    if (this.#fontSize === fontSize) return;
    this.#fontSize = fontSize;
    this.#resize();
  }

  /** A quarter more than the letters, unless it is set. */
  get lineHeight(): number {
    return this.#lineHeight || Math.round(this.#fontSize * 1.25);
  }

  set lineHeight(lineHeight: number) {
    if (this.#lineHeight === lineHeight) return;
    this.#lineHeight = lineHeight;
    this.#resize();
  }

  get align(): Align {
    return this.#align;
  }

  set align(align: Align) {
    if (this.#align === align) return;
    this.#align = align;
    markChanged(this.node);
  }

  get tone(): Tone {
    return this.#tone;
  }

  set tone(tone: Tone) {
    if (this.#tone === tone) return;
    this.#tone = tone;
    markChanged(this.node);
  }

  /** Whether the node's width holds the text together. */
  get wraps(): boolean {
    return this.#wraps;
  }

  set wraps(wraps: boolean) {
    if (this.#wraps === wraps) return;
    this.#wraps = wraps;
    this.#resize();
  }

  /** The text as it is broken into lines. */
  get lines(): readonly string[] {
    this.#lines ??= this.#linesWithin(this.node.width);
    return this.#lines;
  }

  /** What the text takes up, at once after every change. */
  get size(): Size {
    return this.#sizeOf(this.lines);
  }

  /** What it would take up in a node of another width. */
  sizeWithin(width: number): Size {
    return this.#sizeOf(this.#linesWithin(width));
  }

  #sizeOf(lines: readonly string[]): Size {
    const width = Math.max(0, ...lines.map((line) => this.#widthOf(line)));
    return { width, height: lines.length * this.lineHeight };
  }

  #linesWithin(width: number): string[] {
    return this.written.split('\n').flatMap((line) => this.#broken(line, width));
  }

  #resize(): void {
    this.#lines = null;
    const { node } = lifeOf(this);
    if (this.#wraps) markChanged(node);
    else node.sizeUp(() => Object.assign(node, this.size));
  }

  #broken(line: string, limit: number): string[] {
    if (!this.#wraps || this.#widthOf(line) <= limit) return [line];
    const lines: string[] = [];
    let current = '';
    for (const piece of pieces(line)) {
      if (current !== '' && this.#widthOf((current + piece).trimEnd()) > limit) {
        lines.push(current.trimEnd());
        current = '';
      }
      current += piece;
    }
    return [...lines, current.trimEnd()];
  }

  #widthOf(text: string): number {
    return text === '' ? 0 : platform.view.textWidth(text, `${this.#fontSize}px sans-serif`);
  }
}
