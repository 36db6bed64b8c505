/** Pictures: atlases of named frames, and single ones. The screen's end draws them by name. */
import type { Atlas, Frame } from '../types';

/** Until a node gives it another size. */
const usualSize = 100;

export class Pictures {
  readonly #namesByPath: Record<string, readonly string[]>;
  readonly #atlases = new Map<string, Atlas | null>();

  constructor(namesByPath: Record<string, readonly string[]>) {
    this.#namesByPath = namesByPath;
  }

  atlas(path: string): Atlas | null {
    const known = this.#atlases.get(path);
    if (known !== undefined) return known;
    const atlas = this.#open(path);
    this.#atlases.set(path, atlas);
    return atlas;
  }

  /** "<atlas path>#<frame>", or the path of a picture, whose last part is its name in the folder's atlas. */
  frame(path: string): Frame | null {
    const cut = path.includes('#') ? path.lastIndexOf('#') : path.lastIndexOf('/');
    return this.atlas(path.slice(0, cut))?.frame(path.slice(cut + 1)) ?? null;
  }

  #open(path: string): Atlas | null {
    const names = Object.hasOwn(this.#namesByPath, path) ? this.#namesByPath[path] : null;
    if (!names) return null;
    const frames = new Map(
      names.map((name) => [name, { name: `${path}#${name}`, width: usualSize, height: usualSize }]),
    );
    return {
      name: `${path.slice(path.lastIndexOf('/') + 1)}.plist`,
      frame: (name) => frames.get(name) ?? null,
    };
  }
}
