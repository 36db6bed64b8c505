/** Loot: it calls from where it lies, says what it holds when the player comes near, and lets itself be picked up. */
import { Component, type Node, platform, Sprite } from '../../../../platform/platform';
import { itemDataModel } from '../../../bag/itemDataModel';
import { gameParam } from '../../../config/GameParamscfg';
import { gameLog } from '../../../Manager/core/log';
import { getStringByTag } from '../../../texts/stringGet';
import { gameFBDataModel } from '../../gameFBDataModel';
import type { BattleResource, PickUp } from '../../records';
import { componentOf, partOf } from '../actorNodes';
import { playClip } from '../clips';
import type { FieldBattleRole } from '../FieldBattleRole';
import { distanceBetween, fromWire, put } from '../geometry';
import { SoundSource } from '../sound/SoundSource';
import { followedBy, Owed, say } from '../speech';

/** Entries that are no items. */
const kinds = { silent: 9, weapon: 101, vanishing: 102 };
/** It is told within the first, and told again only after the player has been beyond the second. */
const near = 125;
/**
 * The gap of 10 keeps a player who sways at the edge from hearing the same loot over and over.
 */
const left = 135;

/**
 * `setRoleScript` has to come before `initData`, which reads the role for weapons. All loot shares
 * one place on the role, `_resource`: whatever lies there is what a pick reaches for, so each
 * piece may clear it only while it holds it itself.
 */
export class resourcePrefab extends Component {
  private GamePVPBattleRole!: FieldBattleRole;
  /**
   * One line for each entry that has a name, gathered by `initData`; spoken when the player comes
   * near and again as what he received.
   */
  private ttsSpeakString = '';
  /** Whether the player has been told of it. */
  private playTTS = false;
  /** Somebody has taken it. */
  waitRemove = false;
  /**
   * Unset until `initData` has run, which is why `onDestroy` asks for it first.
   */
  private source!: SoundSource;

  setRoleScript(role: FieldBattleRole): void {
    this.GamePVPBattleRole = role;
  }

  /** What is `quiet` has lain there before the player came. */
  initData({ resId, resX, resY, resources, playerId }: BattleResource, quiet = false): void {
    const { node } = this;
    put(node, fromWire(resX, resY));
    node.resourcesId = resId;
    this.source = new SoundSource(this, this.instanceId, `mapResourceAudio${this.instanceId}`);
    this.source.placeAt(node);
    // An unset `playerId` is no news either; only zero or less counts as a drop that nobody
    // caused.
    const isNews = !quiet && playerId !== undefined && playerId <= 0;
    for (const { type, id, sum } of resources) {
      // Leaves before the timer and the sound are started, so the node lies there but is never
      // offered. Entries that stood before this one have already been taken in.
      if (type === kinds.silent) return;
      if (type === kinds.vanishing) node.destroy();
      else if (type === kinds.weapon) this.holdWeapon(id, isNews);
      else this.holdItem(type, id, sum);
      if (id === gameParam('exitItem')) node.quickExit = true;
    }
    if (node.quickExit) this.paint('image/icons#exit-door');
    this.every(0.1, this.feelPlayer);
    this.source.play(150001, { notices: () => this.source.play(150000) });
  }

  /**
   * Runs when the server confirms a pick, by whomever. The node outlives it by 0.15 seconds, and
   * `waitRemove` marks it as taken for that time.
   */
  removeResource(pick: PickUp): void {
    this.waitRemove = true;
    const role = this.GamePVPBattleRole;
    // Has to come before the timer below, or it would cancel the removal too. It also stops
    // `feelPlayer`, which could otherwise offer the loot again before the node is gone.
    this.cancelTimers();
    this.after(0.15, () => this.node.destroy());
    this.withdraw();
    // Another player's pick changes only what the role knows of his weapon; nothing is said or
    // sounded here.
    if (pick.playerId !== role.userPlayerInfo?.playerId) {
      role.pickUpWeaponChangeData(pick);
      return;
    }
    role.playerScript?.playerPickUpAudio();
    // A weapon that replaced another is told by the player's script; everything else is told from
    // the gathered text.
    if (pick.weaponLast) this.handOverWeapon(pick);
    else role.playerScript?.tellOutcome(1400014, { num1: this.ttsSpeakString });
  }

  /**
   * Loot can go without having been picked, so its place on the role is cleared here as well.
   */
  override onDestroy(): void {
    if (!this.source) return;
    this.withdraw();
    this.source.silence();
    this.source.release();
  }

  private get icon(): Node {
    return partOf(this.node, 'icon');
  }

  /**
   * Gold with a sum of 50 becomes "Gold 50" and a line break. An unknown item is logged and
   * skipped, and the others are still told.
   */
  private holdItem(type: number, id: number, sum: number): void {
    const name = itemDataModel.getItemNameByIdAndType(id, type);
    if (name) this.ttsSpeakString += `${name} ${sum}\n`;
    else gameLog(`loot holds the unknown item ${type}:${id}`);
  }

  private holdWeapon(id: number, isNews: boolean): void {
    const { rules, mapScript } = this.GamePVPBattleRole;
    const weapon = gameFBDataModel.getBattleArmsDataByID(id);
    if (!weapon) {
      gameLog(`loot holds the unknown weapon ${id}`);
      return;
    }
    const name = getStringByTag(weapon.name);
    this.ttsSpeakString += `${name}\n`;
    this.paint(`image/battle/droparmPlist#${weapon.icon}`);
    if (!isNews || !rules.announcesWeaponLoot) return;
    // Outside any named region the name is empty, and the text without a place is used.
    const region = mapScript.regionNameAt(this.node);
    const text = region ? getStringByTag(2600038, { num1: name, num2: region }) : followedBy(name, 8500020);
    new Owed(this).tell(() => say(text));
    this.source.play(200041);
  }

  /**
   * The picture loads on its own time: loot that is gone by then is left alone, and a missing
   * frame keeps the old picture.
   */
  private paint(picture: string): void {
    void platform.assets.frame(picture).then(
      this.whileAlive((frame) => {
        if (frame) componentOf(partOf(this.icon, 'picture'), Sprite).frame = frame;
      }),
    );
  }

  /**
   * Ordinary loot claims the place on the role at each turn while it is near, an exit only when
   * first noticed or when the place is empty. So an exit that came first loses it to loot within a
   * tenth of a second and doesn't win it back.
   */
  private feelPlayer(): void {
    const { node } = this;
    const role = this.GamePVPBattleRole;
    const [player] = role._playerList;
    if (!player) return;
    const distance = distanceBetween(player, node);
    node.resDistance = distance;
    // Comes before the check for death, so that a dead player who is moved away still leaves the
    // loot behind.
    if (distance > left && this.playTTS) {
      this.withdraw();
      playClip(this.icon, 'enemyFBhide');
    }
    // The gun that falls from his hands would cut the news of his death.
    if (distance > near || gameFBDataModel.userIsDie) return;
    // Nobody who reaches for loot is to find himself at the exit.
    if (!this.playTTS || !node.quickExit || !role._resource) role._resource = node;
    if (this.playTTS) return;
    // Set before the sentence is handed over, since that asks for it when its turn comes: loot
    // that was left or taken meanwhile stays unspoken.
    this.playTTS = true;
    role.playerScript?.loot.tell(() => this.playTTS && say(this.ttsSpeakString));
    playClip(this.icon, 'enemyFBShow');
  }

  private withdraw(): void {
    this.playTTS = false;
    // Another piece may have claimed the place since, and must keep it.
    if (this.GamePVPBattleRole._resource === this.node) this.GamePVPBattleRole._resource = null;
  }

  private handOverWeapon(pick: PickUp): void {
    const role = this.GamePVPBattleRole;
    const { weaponId, weaponList, hp, hpMax } = pick;
    if (role.userPlayerInfo) Object.assign(role.userPlayerInfo, { weaponId, weaponList, hp, hpMax });
    // With 5 of 10 points left this gives 50, for both the bar and the sound of the player's
    // health.
    const percent = (hp / hpMax) * 100;
    role.updateHpProgress(percent);
    role.audioScript.playChangePlayerHealthRTPCAudio(percent);
    role.updateWeaponData();
    role.playerScript?.playerPickUpWeapon(pick);
  }
}
