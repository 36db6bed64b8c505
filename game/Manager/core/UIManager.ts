/** Opens, keeps and removes the panels. A panel is known by the last part of its path, as is its class. */
import { type Key, type Node, type Point, platform } from '../../../platform/platform';
import type { Opening } from '../../framework/opening';
import type { PanelParts, touch } from '../../framework/touch';
import { AudioManager } from './AudioManager';
import { registEvent } from './event';
import { gameLog } from './log';

type Panel = touch & PanelParts<unknown>;

interface Opened {
  node: Node;
  panel: Panel;
  /** False from its closing to its next opening. */
  isOpen: boolean;
}

/** These lie above the place where the others are. */
const onCanvas = ['GmPanel', 'GameReConPanel'];

export class UIManager {
  private static instance: UIManager | undefined;
  /** By name; the one that was opened last stands last. */
  private readonly panels = new Map<string, Opened>();
  /** Panels that are still loading, each with the data of its newest opening. */
  private readonly loading = new Map<string, { data: unknown }>();
  private place: Node | null = null;
  /** The scene that is being left, or was left last. */
  private leftScene?: Node | null;
  /** 1 after a step forward, 0 after a step back: each of them has its sound. */
  private audioStatus: 0 | 1 = 0;

  static getInstance(): UIManager {
    UIManager.instance ??= new UIManager();
    return UIManager.instance;
  }

  /** Opens the panel at "<folder>/<Panel>" in front of all others. */
  openPanel<Path extends string>(path: Path, ...[data]: Opening<Path>): void {
    if (platform.scenes.root === this.leftScene) return;
    const cleaned = this.cleanFileName(path);
    const name = nameIn(cleaned);
    const kept = this.panels.get(name);
    if (kept?.node.isValid) {
      kept.node.active = true;
      kept.node.toFront();
      this.present(name, kept, data);
    } else this.load(cleaned, name, data);
    if (this.audioStatus === 1) AudioManager.getInstance().openNextUISoundEffect();
  }

  /** Hides a panel until its next opening. */
  closePanel(path: string, silent = false): void {
    const name = nameIn(path);
    const kept = this.panels.get(name);
    this.loading.delete(name);
    if (!kept) return;
    this.end(kept);
    kept.node.active = false;
    if (this.audioStatus === 0 && !silent) AudioManager.getInstance().returnLastUISoundEffect();
  }

  /** Without a sound, and without a word from the panel beneath. */
  closeQuestion(name: string): void {
    this.closePanel(name, true);
    this.front?.onQuestionAnswered();
  }

  /** Takes a panel away; it may still finish what it is doing in this frame. */
  removePanel(path: string): void {
    const name = nameIn(path);
    const kept = this.panels.get(name);
    this.loading.delete(name);
    if (!kept) return;
    this.panels.delete(name);
    this.end(kept);
    kept.panel.onDestroy();
    kept.node.detach();
    kept.node.destroy();
  }

  closeRemovePanel(path: string): void {
    this.closePanel(path);
    this.removePanel(path);
  }

  /** Closes one panel, and removes it if wanted, then opens another. Either may be empty. */
  closeOpenPanel(closeName: string, openPath: string, data?: unknown, remove = false): void {
    gameLog(`UIManager _closePanel:${closeName},openPanel:${openPath}`);
    if (closeName && remove) this.closeRemovePanel(closeName);
    else if (closeName) this.closePanel(closeName);
    if (openPath) this.openPanel(openPath, data);
  }

  closeRemoveOpenPanel(closeName: string, openPath: string, data?: unknown): void {
    this.closeOpenPanel(closeName, openPath, data, true);
  }

  /** Only the first is heard. */
  closeAllPanel(): void {
    for (const [place, name] of [...this.panels.keys()].entries()) this.closePanel(name, place > 0);
  }

  removeAllPanel(): void {
    this.loading.clear();
    for (const name of [...this.panels.keys()]) this.removePanel(name);
  }

  /** Removes all panels, and opens none until the next scene is there: it would die with this one. */
  leaveScene(): void {
    this.leftScene = platform.scenes.root;
    this.removeAllPanel();
    this.removePrefabNode();
  }

  /** Whether this is a shown panel beneath another, which then has the keys, the voice and the fingers. */
  isCovered(node: Node): boolean {
    return this.shown.slice(0, -1).some((opened) => opened.node === node);
  }

  get isAnyShown(): boolean {
    return this.front !== undefined;
  }

  /** Whether a panel of this name is shown. */
  getPanel(name: string): boolean {
    return this.panels.get(name)?.node.active ?? false;
  }

  /** Sets the node below which the panels of this scene live. */
  initPrefabNode(node: Node | null): void {
    this.place = node ?? this.place;
  }

  removePrefabNode(): void {
    this.place = null;
  }

  setAudioStauts(status: 0 | 1): void {
    this.audioStatus = status;
  }

  cleanFileName(path: string): string {
    return path.replace(/\s/g, '');
  }

  private async load(path: string, name: string, data: unknown): Promise<void> {
    const underWay = this.loading.get(name);
    if (underWay) {
      underWay.data = data;
      return;
    }
    const load = { data };
    this.loading.set(name, load);
    const prefab = await platform.assets.prefab(`prefabs/ui/${path}`);
    // Something else may have been opened instead, or the scene may have changed.
    if (this.loading.get(name) !== load) return;
    this.loading.delete(name);
    const canvas = platform.scenes.root?.find('Canvas');
    if (!prefab || !canvas) {
      platform.log(`Failed to load prefab:${path}`);
      return;
    }
    const node = prefab.create();
    node.name = name;
    (onCanvas.includes(name) ? canvas : (this.place ?? canvas)).add(node);
    node.x = 0;
    node.y = 0;
    const panel = node.component<Panel>(name) ?? node.addComponent<Panel>(name);
    this.present(name, { node, panel, isOpen: false }, load.data);
  }

  private present(name: string, opened: Opened, data: unknown): void {
    const { panel } = opened;
    this.hearForFront();
    // One that is open already begins anew, without having been closed.
    if (opened.isOpen) panel.clearItems();
    opened.isOpen = true;
    this.panels.delete(name);
    this.panels.set(name, opened);
    panel.beginOpening();
    panel.argsPanelData?.(data);
  }

  private end(opened: Opened): void {
    if (!opened.isOpen) return;
    opened.isOpen = false;
    opened.panel.close?.();
    opened.panel.clearItems();
  }

  /**
   * What keys and shared menus say is meant for the panel in front, or one press would buy on two panels.
   * Asking again at every opening changes nothing.
   */
  private hearForFront(): void {
    registEvent('keyDown1', this, this.pressKey);
    registEvent('returnPanel', this, this.goBack);
    registEvent('selectPanel', this, this.returnFocus);
    registEvent('onPrePageBtn', this, this.previousPage);
    registEvent('onNextPageBtn', this, this.nextPage);
    platform.systemEvents.on('explore', this, this.explore);
  }

  private goBack(): void {
    this.front?.onSlideUp();
  }

  /** For a player who comes back to the game. */
  readAgain(): void {
    this.front?.readAgain();
  }

  private returnFocus(): void {
    this.front?.onPopupPageClose();
  }

  private previousPage(): void {
    this.front?.selectLastPage();
  }

  private nextPage(): void {
    this.front?.selectNextPage();
  }

  private explore(at: Point): void {
    this.front?.explore(at);
  }

  private get front(): Panel | undefined {
    return this.shown.at(-1)?.panel;
  }

  /** In the order in which they are drawn. */
  private get shown(): Opened[] {
    const layer = ({ node }: Opened) => Number(onCanvas.includes(node.name));
    return this.open
      .filter(({ node }) => node.active)
      .sort((one, other) => one.node.drawOrder - other.node.drawOrder || layer(one) - layer(other));
  }

  private get open(): Opened[] {
    return [...this.panels.values()].filter(({ isOpen, node }) => isOpen && node.isValid);
  }

  /** A panel that has hidden only itself still waits for its key, behind whatever is in front. */
  private pressKey(key: Key): void {
    const { front, open } = this;
    for (const { panel, node } of open) if (panel === front || !node.active) panel.keyDown1(key);
  }
}

/** The last part of a path. Panels may pass their component's name, which goes on with the class in brackets. */
function nameIn(path: string): string {
  const [name] = path.split('<');
  return name.slice(name.lastIndexOf('/') + 1);
}
