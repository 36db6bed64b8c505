import type { LabelData } from '../assets/content';
import { platform } from '../current';
import { Component, lifeOf } from '../nodes/component';
import { markChanged } from '../nodes/stage';
import type { Size } from '../types';

type Align = NonNullable<LabelData['align']>;
type Tone = NonNullable<LabelData['tone']>;

/** A comma or a colon that touches a word, as in "Gold:20,Mira"; not those of "11:53" and "0,99". */
const tightSign = /(?<=\p{L}|[A-Za-z]\d+)[,:](?=[\p{L}\d])|(?<=\d)[,:](?=\p{L})/gu;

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

  /** Texts are joined for a voice, which needs no blank behind a comma, and minds none at the end; the eye does. */
  get written(): string {
    this.#written ??= this.#text.replace(tightSign, '$& ').replace(/^ +|(?<=\S), *$/gm, '');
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

/** Words with the blanks behind them, and their parts up to a hyphen; scripts without blanks break between any two signs. */
function pieces(line: string): string[] {
  return (
    line.match(
      /[\u2e80-\ud7ff\uf900-\ufaff\uff00-\uffef]\s*|[^\s\u2e80-\ud7ff\uf900-\ufaff\uff00-\uffef]+\s*|\s+/g,
    ) ?? []
  ).flatMap((word) => word.split(/(?<=\p{L}-)(?=\p{L})/u));
}
