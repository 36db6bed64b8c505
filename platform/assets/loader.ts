/** Finds what the game asks for by path. Everything stays loaded; what is missing is logged. */
import { registerComponents } from '../nodes/componentNames';
import type { SceneNode } from '../nodes/node';
import type { Assets, Atlas, Frame, Prefab, TiledMap } from '../types';
import type { Content } from './content';
import { Pictures } from './pictures';
import { createNode, type Supplies } from './prefab';
import { createTiledMap } from './tiledMap';

/**
 * The game's questions and those of `createNode` go through the same `#supplies`, so a path that
 * is missing inside a prefab's data is logged just like one that the game asks for. Prefabs are
 * only looked up here; their nodes are made at each `create`.
 */
export class Loader implements Assets {
  /**
   * Replaced when the rest arrives, so read it anew at each use and don't hold on to one of its
   * tables.
   */
  #content: Content;
  readonly #log: (line: string) => void;
  readonly #pictures: Pictures;
  /**
   * Filed by the path below "prefabs/". Only what was found is kept, so a path that failed once
   * can still be found after the rest has come.
   */
  readonly #prefabs = new Map<string, Prefab>();
  readonly #supplies: Supplies;
  readonly #missing = new Set<string>();
  #completing: Promise<void> | null = null;

  constructor(content: Content, log: (line: string) => void) {
    this.#content = content;
    this.#log = log;
    this.#pictures = new Pictures(content.atlases);
    this.#supplies = {
      atlas: (path) => this.#noted(path, this.#pictures.atlas(path)),
      frame: (path) => this.#noted(path, this.#pictures.frame(path)),
      prefab: (path) => this.#noted(path, this.#prefab(path)),
      textOf: content.textOf,
      log,
    };
  }

  async prefab(path: string): Promise<Prefab | null> {
    const { prefabs, rest } = this.#content;
    // A prefab that is already at hand doesn't wait for the rest. If the rest fails to come, this
    // still resolves, and the lookup below answers null.
    if (rest && !Object.hasOwn(prefabs, below(path))) await this.#complete(rest);
    return this.#supplies.prefab(path);
  }

  async prefabsIn(folder: string): Promise<Prefab[] | null> {
    const start = `${below(folder)}/`;
    const paths = Object.keys(this.#content.prefabs).filter((path) => path.startsWith(start));
    const found = paths.flatMap((path) => this.#prefab(path) ?? []);
    return this.#noted(folder, found.length > 0 ? found : null);
  }

  async atlas(path: string): Promise<Atlas | null> {
    return this.#supplies.atlas(path);
  }

  async frame(path: string): Promise<Frame | null> {
    return this.#supplies.frame(path);
  }

  async tiledMap(path: string): Promise<TiledMap | null> {
    const source = this.#noted(path, own(this.#content.tiledMaps ?? {}, path));
    // The source is called and the map built anew at each request.
    return source && createTiledMap(source());
  }

  /**
   * Null means that there is nothing to wait for. `scene` answers at once and can't wait itself,
   * so a scene from the rest needs this promise to be awaited first.
   */
  prepare(scene: string): Promise<void> | null {
    const { rest, scenes } = this.#content;
    return rest && !own(scenes, scene) ? this.#complete(rest) : null;
  }

  scene(name: string): SceneNode | null {
    const source = this.#noted(`scene ${name}`, own(this.#content.scenes, name));
    return source && createNode(source(), this.#supplies);
  }

  /** Where the rest can't be had, the next one who needs it tries again. */
  #complete(rest: NonNullable<Content['rest']>): Promise<void> {
    // All who ask while the rest is on its way share one promise. It resolves after a failure too,
    // so callers have to look again for what they wanted.
    this.#completing ??= rest().then(
      (found) => {
        // The classes are registered in the same step in which the new content is put in place,
        // before anyone who waits goes on to create nodes that name them.
        registerComponents(found.components);
        this.#content = { ...this.#content, ...found, rest: undefined };
      },
      (error) => {
        this.#completing = null;
        this.#log(`The rest of the game has not come: ${error}`);
      },
    );
    return this.#completing;
  }

  #prefab(path: string): Prefab | null {
    const key = below(path);
    const known = this.#prefabs.get(key);
    if (known) return known;
    const source = own(this.#content.prefabs, key);
    if (!source) return null;
    // "ui/friend/FriendMainPanel" gives "FriendMainPanel". Without a slash `lastIndexOf` is -1,
    // and the whole key is the name.
    const name = key.slice(key.lastIndexOf('/') + 1);
    // The name from the path wins over the one in the data. As the source is read only in
    // `create`, finding a prefab doesn't yet build the prefabs that it refers to.
    const prefab = { name, create: () => createNode({ ...source(), name }, this.#supplies) };
    this.#prefabs.set(key, prefab);
    return prefab;
  }

  /** Screens ask again at every opening; the log needs to know once. */
  #noted<T>(path: string, found: T | null): T | null {
    // The path is noted as it was asked for, before "prefabs/" is cut off.
    if (found === null && !this.#missing.has(path)) {
      this.#missing.add(path);
      this.#log(`Missing: ${path}`);
    }
    return found;
  }
}

/** Never what every object has, such as "constructor". */
function own<Source>(sources: Record<string, Source>, name: string): Source | null {
  return Object.hasOwn(sources, name) ? sources[name] : null;
}

/** The game gives the whole path, the content is filed below its first folder. */
function below(path: string): string {
  // "prefabs/map/wall/1/" and "map/wall/1" both become "map/wall/1".
  return path.replace(/^prefabs\//, '').replace(/\/$/, '');
}
