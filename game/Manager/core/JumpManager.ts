/** The menus that every panel of the main game shares, and the jump from one of them to a panel. */
import type { Node } from '../../../platform/platform';
import type { Opening } from '../../framework/opening';
import { sendEvent } from './event';
import { globalData } from './globalData';
import { UIManager } from './UIManager';

declare module '../../../platform/platform' {
  interface NodeProperties {
    /** On a menu: its items. */
    touchList?: readonly Node[];
  }
}

declare module './event' {
  interface EventData {
    /** Every open panel is about to be left, and not by its own way back. */
    jumping: unknown;
  }
}

export class JumpManager {
  private static instance: JumpManager | undefined;
  private topMenu: Node | null = null;
  private guidePage: Node | null = null;
  private returnMenu: Node | null = null;
  private changePage: Node | null = null;
  private rangeNode: Node | null = null;

  static getInstance(): JumpManager {
    JumpManager.instance ??= new JumpManager();
    return JumpManager.instance;
  }

  /** The bar with the player's summary, the currencies and the hubs. */
  getTopMenu(): Node | null {
    return this.topMenu;
  }
  setTopMenu(node: Node | null): void {
    this.topMenu = node ?? this.topMenu;
  }

  /** The steps for new players, over every panel. */
  getGuidePage(): Node | null {
    return this.guidePage;
  }
  setGuidePage(node: Node | null): void {
    this.guidePage = node ?? this.guidePage;
  }

  getReturnMenu(): Node | null {
    return this.returnMenu;
  }
  setReturnMenu(node: Node | null): void {
    this.returnMenu = node ?? this.returnMenu;
  }

  /** The page buttons of sighted players. */
  getChagePage(): Node | null {
    return this.changePage;
  }
  setChagePage(node: Node | null): void {
    this.changePage = node ?? this.changePage;
  }

  /** The frame around the focused item. */
  getRangeNode(): Node | null {
    return this.rangeNode;
  }
  setRangeNode(node: Node | null): void {
    this.rangeNode = node ?? this.rangeNode;
  }

  /** For a change of scene, which destroys them all. */
  clearAllMenu(): void {
    this.topMenu = null;
    this.guidePage = null;
    this.returnMenu = null;
    this.changePage = null;
    this.rangeNode = null;
  }

  /** Removes every panel and opens this one; the main menu counts as a way back. */
  JumpPanelByName<Path extends string>(path: Path, ...data: Opening<Path>): void {
    if (!path) return;
    const panels = UIManager.getInstance();
    panels.setAudioStauts(path === 'main/GameMainPanel' ? 0 : 1);
    globalData.GlobalGameData_enterEquipType = 0;
    sendEvent('jumping');
    panels.closeAllPanel();
    panels.removeAllPanel();
    panels.openPanel(path, ...data);
  }
}
