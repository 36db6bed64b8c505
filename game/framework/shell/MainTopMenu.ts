/** The top bar: who the player is, what he holds, and the way to every part of the game. */
import { type Button, Component, type Node, platform } from '../../../platform/platform';
import { itemDataModel } from '../../bag/itemDataModel';
import { levelcfg } from '../../config/levelcfg';
import { sendPendingReceipt } from '../../diamond/pendingReceipt';
import { friendDataModel } from '../../friend/friendDataModel';
import * as commonUtils from '../../Manager/core/commonUtils';
import { registEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { JumpManager } from '../../Manager/core/JumpManager';
import { type RedPointKey, RedPointManager } from '../../Manager/core/RedPointManager';
import { userDataModel } from '../../net/userDataModel';
import { getStringByTag } from '../../texts/stringGet';
import type { JunxianIcon } from '../icons/JunxianIcon';

/** Each item with its panel and, unless its words change, its text. */
const items: Record<string, { panel: string; text?: number }> = {
  main: { panel: 'main/GameMainPanel', text: 1100001 },
  user: { panel: 'people/PeopleMainPanel' },
  gold: { panel: 'gold/goldMainPanel' },
  diamond: { panel: 'diamond/diamondMainPanel' },
  energy: { panel: 'energy/energyMainPanel' },
  achievement: { panel: 'achievement/achievementPanel', text: 1100007 },
  message: { panel: 'message/MessagePanel', text: 1100008 },
  friend: { panel: 'friend/FriendMainPanel', text: 1100009 },
  shopAndActivity: { panel: 'shop/MallActivityPanel', text: 1100010 },
  battleMenu: { panel: 'bag/GameBattleMenuPanel', text: 1100011 },
  help: { panel: 'illustrate/IllustrateMainPanel', text: 1100012 },
  changeTouch: { panel: 'people/PeopleChangeTouchPanel', text: 2150018 },
};

/**
 * Pairs and not a record, because an item may have several reasons for its point: `battleMenu`
 * stands here twice, and both keys are tied to the same button.
 */
const redPoints: [item: string, key: RedPointKey][] = [
  ['battleMenu', 'MAIN_WEAPON_PANEL_REDPOINT'],
  ['battleMenu', 'DAILYTASK_REWARD'],
  ['message', 'NEW_MESSAGE'],
  ['achievement', 'ACHIEVEMENT_REWARD'],
  ['friend', 'FRIEND_INVITE'],
];

/**
 * `items` decides what can be opened, and its keys are also the names of the nodes under `Layout`,
 * so a new item needs the same name in both. The texts are written on loading and again with each
 * `currency-updated`; a changed number in a model doesn't show before that.
 */
export class MainTopMenu extends Component {
  /**
   * Null until the prefab has come for the first time, then kept, so that a later refresh changes
   * the rank and adds no second icon.
   */
  private rankIcon: JunxianIcon | null = null;

  override onLoad(): void {
    this.node.drawOrder = 999;
    // Without a `Layout` this is undefined, and the bar offers no items to touch.
    this.node.touchList = this.node.find('Layout')?.children;
    // Touch hands over a node and a click a button, but only the name is read, so one method
    // serves both.
    registEvent('touchTopMenu', this, this.activated);
    registEvent('onSunPersonClick', this, this.activated);
    this.initPanel();
  }

  override onEnable(): void {
    platform.systemEvents.on('currency-updated', this, this.initPanel);
    sendPendingReceipt();
  }

  override start(): void {
    // An item without a `sunbtn` is passed over and gets no point.
    for (const [name, key] of redPoints) {
      const button = this.node.find(`Layout/${name}/sunbtn`);
      if (button) RedPointManager.getInstance().initRedPointListener(this, key, button);
    }
  }

  /** Writes everything anew. */
  initPanel(): void {
    // `user`, `gold`, `diamond` and `energy` have no fixed text and are left out here; they are
    // written below.
    for (const [name, { text }] of Object.entries(items)) if (text) this.write(name, getStringByTag(text));
    this.write('user', '');
    // Before the player's data has come there is no name. The fixed texts then stand already, the
    // user's words are empty, and the amounts aren't touched.
    if (!userDataModel.model.name) return;
    this.showPlayer();
    const { userGold, userDiamond, userEnergy, userEnergyMax } = itemDataModel;
    this.write('gold', getStringByTag(1100005, { num1: userGold }), { show: userGold });
    this.write('diamond', getStringByTag(1100004, { num1: userDiamond }), { show: userDiamond });
    // Ear and eye get different words: with 3 of 50 the label has the whole sentence, and `show`
    // has just "3/50".
    const energy = getStringByTag(1100006, { num1: userEnergy, num2: userEnergyMax });
    this.write('energy', energy, { show: `${userEnergy}/${userEnergyMax}` });
  }

  /** Opens the panel of one of the items; other names mean nothing here. */
  onClickDoubleClick(name: string): void {
    const item = items[name];
    // While the panel lock is set nothing opens, and the request isn't kept for later.
    if (item && !globalData.GlobalData_PanelLock) JumpManager.getInstance().JumpPanelByName(item.panel);
  }

  private activated(item?: Node | Button): void {
    if (item) this.onClickDoubleClick(item.name);
  }

  private showPlayer(): void {
    const { id = '', name, reginalData } = userDataModel.model;
    const region = reginalData ? getStringByTag(reginalData.describe) : '';
    const title = getStringByTag(levelcfg[itemDataModel.level]?.name);
    // Joined with nothing between them, so each comma is a part of its own and any space has to
    // come from the texts. A player named Ann with the id 7 begins as "Player Ann,Number 7,".
    const parts = [
      getStringByTag('MainTopMenu_settings'),
      ',',
      getStringByTag(1300041),
      name,
      ',',
      getStringByTag(1200059),
      id,
      ',',
    ];
    // A player without a region hears nothing of one, not even its heading; `string2` is then
    // written empty.
    if (reginalData) parts.push(getStringByTag(2030012), region, ',');
    parts.push(getStringByTag(1300042), title, ',');
    const seen = { string1: name, string2: region, string3: id, string4: title };
    this.write('user', parts.join(''), seen);
    // The check for an icon stands inside the callback, so even if two refreshes wait for the
    // prefab at once, only the first answer creates one. The level is also read here, so it is the
    // one that holds when the prefab comes.
    friendDataModel.getJunxianPrefab((prefab) => {
      const place = this.node.find('Layout/user/shangwei');
      if (!place || !prefab) return;
      if (!this.rankIcon) {
        const icon = prefab.create();
        place.add(icon);
        this.rankIcon = icon.component<JunxianIcon>('JunxianIcon');
        this.rankIcon?.setIconNodeScale(1.3);
      }
      this.rankIcon?.initData({ millRank: itemDataModel.level });
    });
  }

  /** What an item says, and what it only shows. */
  private write(item: string, spoken: string, seen: Record<string, string | number> = {}): void {
    // Each key is the name of a node below the item. For 250 gold, `Layout/gold/Label` gets the
    // sentence and `Layout/gold/show` gets "250".
    for (const [name, text] of Object.entries({ Label: spoken, ...seen })) {
      commonUtils.writeLabel(this.node, `Layout/${item}/${name}`, String(text));
    }
  }
}
