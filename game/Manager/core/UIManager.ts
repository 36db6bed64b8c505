/** Opens, keeps and removes the panels. A panel is known by the last part of its path, as is its class. */
import { type Node, platform } from '../../../platform/platform';
import type { PanelParts, touch } from '../../framework/touch';
import { AudioManager } from './AudioManager';
import { gameLog } from './log';

type Panel = touch & PanelParts<unknown>;

interface Opened {
  node: Node;
  panel: Panel;
  /** False from its closing to its next opening. */
  open: boolean;
}

/** These stay above the panels' common place. */
const onCanvas = ['GmPanel', 'GameReConPanel'];

export class UIManager {
  private static instance: UIManager | undefined;
  private readonly panels = new Map<string, Opened>();
  /** Panels that are still loading, with the data of their newest opening. */
  private readonly loading = new Map<string, { data: unknown }>();
  private root: Node | null = null;
  /** 1: the player's last step led forward, 0: back. */
  private audioStatus: 0 | 1 = 0;

  static getInstance(): UIManager {
    UIManager.instance ??= new UIManager();
    return UIManager.instance;
  }

  /** Opens the panel at "<folder>/<Panel>"; a step forward sounds at once. */
  openPanel(path: string, data?: unknown): void {
    const cleaned = this.cleanFileName(path);
    const name = lastPart(cleaned);
    const kept = this.panels.get(name);
    if (kept) {
      kept.node.active = true;
      kept.node.toFront();
      this.present(name, kept, data);
    } else this.load(cleaned, name, data);
    if (this.audioStatus === 1) AudioManager.getInstance().openNextUISoundEffect();
  }

  /** Hides a panel and keeps it for its next opening. */
  closePanel(name: string, silent = false): void {
    const kept = this.panels.get(ownName(name));
    if (!kept) return;
    this.end(kept);
    kept.node.active = false;
    if (this.audioStatus === 0 && !silent) AudioManager.getInstance().returnLastUISoundEffect();
  }

  /** Takes a panel away; it may go on with what it is doing until the frame ends. */
  removePanel(name: string): void {
    const cut = ownName(name);
    const kept = this.panels.get(cut);
    if (!kept) return;
    this.end(kept);
    this.panels.delete(cut);
    kept.panel.onDestroy();
    kept.node.detach();
    kept.node.destroy();
  }

  closeRemovePanel(name: string): void {
    this.closePanel(lastPart(ownName(name)));
    this.removePanel(lastPart(ownName(name)));
  }

  /** Either name may be empty. */
  closeOpenPanel(closeName: string, openPath: string, data?: unknown, remove?: boolean | number): void {
    gameLog(`UIManager _closePanel:${closeName},openPanel:${openPath}`);
    if (closeName && remove) this.closeRemovePanel(closeName);
    else if (closeName) this.closePanel(lastPart(ownName(closeName)));
    if (openPath) this.openPanel(openPath, data);
  }

  closeRemoveOpenPanel(closeName: string, openPath: string, data?: unknown): void {
    if (closeName) this.closeRemovePanel(closeName);
    this.openPanel(openPath, data);
  }

  closeAllPanel(): void {
    for (const [place, name] of [...this.panels.keys()].entries()) this.closePanel(name, place > 0);
  }

  removeAllPanel(): void {
    this.loading.clear();
    for (const name of [...this.panels.keys()]) this.removePanel(name);
    this.panels.clear();
  }

  /** Whether a panel of this name is shown. */
  getPanel(name: string): boolean {
    return this.panels.get(name)?.node.active ?? false;
  }

  /** Sets the node under which the panels of this scene live. */
  initPrefabNode(node: Node | null): void {
    this.root = node ?? this.root;
  }

  removePrefabNode(): void {
    this.root = null;
  }

  setAudioStauts(status: 0 | 1): void {
    this.audioStatus = status;
  }

  cleanFileName(path: string): string {
    return path.replace(/\s/g, '');
  }

  private load(path: string, name: string, data: unknown): void {
    const underWay = this.loading.get(name);
    if (underWay) {
      underWay.data = data;
      return;
    }
    const load = { data };
    this.loading.set(name, load);
    platform.assets.prefab(`prefabs/ui/${path}`).then((prefab) => {
      if (this.loading.get(name) !== load) return;
      this.loading.delete(name);
      const canvas = platform.scenes.root?.find('Canvas');
      if (!prefab || !canvas) {
        platform.log(`Failed to load prefab:${path}`);
        return;
      }
      const node = prefab.create();
      node.name = name;
      canvas.add(node);
      if (this.root && !onCanvas.includes(name)) this.root.add(node);
      node.x = 0;
      node.y = 0;
      const panel = node.component<Panel>(name) ?? node.addComponent<Panel>(name);
      panel.isOnSlideUp = false;
      const opened = { node, panel, open: true };
      this.panels.set(name, opened);
      this.present(name, opened, load.data);
    });
  }

  private present(name: string, opened: Opened, data: unknown): void {
    const { panel } = opened;
    opened.open = true;
    panel.openTopMenu = true;
    panel.openReturnMenu = true;
    panel.argsPanelData?.(data);
    // A panel may leave again at once; then it must not hear the keys.
    if (opened.open) panel.registerKeyboard(name);
  }

  private end(opened: Opened): void {
    if (!opened.open) return;
    opened.open = false;
    opened.panel.close?.();
    opened.panel.clearItems();
  }
}

function lastPart(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

/** Panels pass their component's name, which goes on with the class in angle brackets. */
function ownName(name: string): string {
  return name.split('<')[0];
}
