/** What is used up: medical kits, grenades, and the item that leads the player to a place. */
import { sendEvent } from '../../Manager/core/event';
import { UIManager } from '../../Manager/core/UIManager';
import { nothingCarried } from '../cues';
import { aimedAt, type MonsterHit, type Weapon } from '../records';
import type { Fighter } from './fighter';

/** By the tags of their names. Whatever else is worn in their slot leads the way. */
const grenades = [150001, 150002];

export class Items {
  constructor(private readonly fighter: Fighter) {}

  playerUseHealing(): void {
    const kit = this.draw(this.fighter.loadout.playerHealing);
    if (!kit) return;
    this.fighter.attack(kit, { kind: 'monster', id: aimedAt.healing });
    this.fighter.role.audioScript.playPlayerHealingAudio(kit.info.remote_sound);
  }

  userHealings({ hp }: MonsterHit): void {
    const { role, loadout } = this.fighter;
    if (loadout.playerHealing) this.spend(loadout.playerHealing);
    this.fighter.showHealth(hp);
    role.audioScript.playChangePlayerHealthRTPCAudio(this.fighter.playerHPNumber);
  }

  playerUseGesture(): void {
    const { role, loadout } = this.fighter;
    const item = this.draw(loadout.playerExpendable);
    if (!item) return;
    if (grenades.includes(item.info.name)) this.sendGestureAttackMessage(item);
    else
      UIManager.getInstance().openPanel(
        'battleSingleSurvive/SingleSurviveAutoMovePanel',
        role.mode.link.mapId,
      );
  }

  /** A way has been found; it is walked once the server has taken the item for it. */
  sendStartMoveMessage(): void {
    const item = this.fighter.loadout.playerExpendable;
    if (item) this.fighter.attack(item, { kind: 'monster', id: aimedAt.navigation });
  }

  startRun({ info }: Weapon): void {
    sendEvent('runAutoStart', info.role_sound);
    this.fighter.role.audioScript.playPlayerBoomAudio(info.remote_sound);
  }

  /** The server has accepted a use. */
  spend(item: Weapon): void {
    item.fireTime = this.fighter.role.mode.link.clock;
    item.num -= 1;
  }

  private sendGestureAttackMessage(grenade: Weapon): void {
    const { role, locked } = this.fighter;
    if (locked && locked.distance <= grenade.info.distance) {
      this.fighter.attack(grenade, locked);
      role.audioScript.playPlayerBoomAudio(grenade.info.remote_sound);
    } else this.refuse(grenade);
  }

  /** Answers with the item if it can be used now. Its time between two uses begins here, whatever comes of it. */
  private draw(item: Weapon | undefined): Weapon | undefined {
    const { role, handling } = this.fighter;
    const { clock } = role.mode.link;
    if (handling.userAction) role.display.flash('notReady');
    else if (item && item.num > 0 && clock - item.fireTime >= (item.info.use_time ?? 0)) {
      item.fireTime = clock;
      return item;
    } else this.refuse(item);
    return undefined;
  }

  private refuse(item?: Weapon): void {
    const { audioScript, display } = this.fighter.role;
    audioScript.playPlayerNoFireAudio(item ? item.info.clip_null_sound : nothingCarried);
    display.flash('notReady');
  }
}
