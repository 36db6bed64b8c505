/** The scene of all menus: it makes what their panels share, and tells the player what he has received. */
import { Component, type Node, type Prefab } from '../../platform/platform';
import { itemDataModel } from '../bag/itemDataModel';
import type { ItemAmount, ItemChange } from '../bag/itemKinds';
import { registEvent } from '../Manager/core/event';
import { JumpManager } from '../Manager/core/JumpManager';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import { announcedChanges, unaskedChange } from '../net/changeReasons';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

/** What a panel announces that knows more about a change than the server tells. */
export interface AnnouncedChange extends ItemChange {
  notMerge?: boolean | number;
  banRewardAudio?: boolean;
}

declare module '../Manager/core/event' {
  interface EventData {
    popupRewardItemPanel: AnnouncedChange;
  }
}

export class GameStartScene extends Component {
  // The scene's data fills these.
  MainTopMenu: Prefab | null = null;
  MainGuidePage: Prefab | null = null;
  MainReturnMenu: Prefab | null = null;
  MainChangePage: Prefab | null = null;
  MainRangeIcon: Prefab | null = null;

  /**
   * What the dialog is telling. It forgets them once they are told; until then, rewards add up.
   * A set, for the panel in front may announce the same gains once more.
   */
  private readonly told = new Set<ItemAmount>();

  override onLoad(): void {
    RedPointManager.getInstance()._initRedPointPrefab();
    itemDataModel.initItemPrefab();
    const menus = JumpManager.getInstance();
    menus.setTopMenu(this.addHidden(this.MainTopMenu));
    menus.setGuidePage(this.addHidden(this.MainGuidePage));
    menus.setReturnMenu(this.addHidden(this.MainReturnMenu));
    menus.setChagePage(this.addHidden(this.MainChangePage));
    menus.setRangeNode(this.addHidden(this.MainRangeIcon));
    UIManager.getInstance().initPrefabNode(this.node.find('NodeList'));
    registEvent(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this, this.numbersChanged);
    registEvent('popupRewardItemPanel', this, this.tellReward);
  }

  /** A menu has to load before the first panel uses it, so it is hidden only afterwards. */
  private addHidden(prefab: Prefab | null): Node | null {
    const menu = prefab?.create() ?? null;
    if (!menu) return null;
    this.node.add(menu);
    menu.active = false;
    return menu;
  }

  private numbersChanged(change: AnnouncedChange): void {
    if (announcedChanges.includes(change.type ?? 0)) this.tellReward(change);
  }

  private tellReward(change: AnnouncedChange): void {
    const gains = gainsToTell(change);
    if (gains.length === 0) return;
    // A list of a panel's own may repeat what the server has told of.
    if (change.type === undefined) this.told.clear();
    // All are told in one, which takes the last one's place.
    if (this.told.size > 0) GlobalTTSManager.TTSSpeak('');
    for (const gain of gains) this.told.add(gain);
    UIManager.getInstance().openPanel('common/ConfirmShowItemPanel', {
      told: this.told,
      notMerge: Boolean(change.notMerge),
      banRewardAudio: Boolean(change.banRewardAudio),
    });
  }
}

/** What the dialog would list of a change. */
export function gainsToTell(change: ItemChange): ItemAmount[] {
  return change.type === unaskedChange ? [] : itemDataModel.checkRewardtItem(change);
}
