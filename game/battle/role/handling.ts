/** Changing guns and reloading. Both keep the hands busy for their time, but take effect only by the server's answer. */
import { getStringByTag } from '../../texts/stringGet';
import type { Reload, WeaponChange } from '../records';
import type { Fighter } from './fighter';
import type { Gun } from './loadout';

type Action = 'changing' | 'reloading';

/**
 * The player's own wishes only queue a request and start the busy time; userChangeArms and
 * userReloading change the loadout when the server's record arrives.
 */
export class Handling {
  /** What keeps his hands busy. Meanwhile he can neither shoot nor use an item. */
  userAction: Action | null = null;

  constructor(private readonly fighter: Fighter) {}

  playerChangeArms(direction: 'previous' | 'next'): void {
    const { playerWeaponList: guns, playerWeaponIndex } = this.fighter.loadout;
    // Goes round at both ends: of three guns, index 2 and 'next' give 3 % 3 = 0, while index 0 and
    // 'previous' give -1, which at() reads as the last gun.
    this.changeTo(guns.at((playerWeaponIndex + (direction === 'next' ? 1 : -1)) % guns.length));
  }

  autoChangeArms(type: number): void {
    // Of several guns of this type the last in the list is taken; with none, at(-1) is undefined
    // and changeTo does nothing.
    this.changeTo(this.fighter.loadout.playerWeaponList.filter((gun) => gun.type === type).at(-1));
  }

  playerReload(): void {
    const { role, loadout, record, actor } = this.fighter;
    const { gun, clipNumber } = loadout;
    if (this.userAction || !gun) return;
    role.outbox._playerReLoadInfo.push({
      playerId: record.playerId,
      weaponId: gun.tid,
      clipleft: clipNumber,
    });
    role.audioScript.playPlayerReLoadingAudio(gun.info.change_clip_sound);
    this.keepBusy('reloading', actor.roleMoveData.reload_speed);
  }

  userChangeArms({ weaponId, clipleft }: WeaponChange): void {
    const { role, loadout, trigger, actor } = this.fighter;
    const place = loadout.placeOf(weaponId);
    if (place >= 0) {
      loadout.playerWeaponIndex = place;
      loadout.playerWeaponList[place].clipSum = clipleft;
      loadout.clipNumber = clipleft;
    }
    // Destructuring copies clipNumber, so it must come after the update above, or the rounds of
    // the gun before would be told and shown.
    const { gun, clipNumber } = loadout;
    if (!gun) return;
    actor.tellOutcome(role.mode.gunName(gun) + getStringByTag(8200001, { number: clipNumber }));
    trigger.heat.tell(gun);
    this.fighter.showGuns();
    role.display.playerClipNumberAnimation(clipNumber);
  }

  /** Counts for whichever gun is wielded: the server answers before the hands are free for another. */
  userReloading({ weaponId, clipleft }: Reload): void {
    const { role, loadout } = this.fighter;
    if (loadout.placeOf(weaponId) >= 0) loadout.clipNumber = clipleft;
    role.display.playerClipNumberAnimation(loadout.clipNumber);
  }

  private changeTo(next: Gun | undefined): void {
    const { role, loadout, record, actor } = this.fighter;
    if (this.userAction || !next || !loadout.gun) return;
    role.outbox._playerChangeData.push({
      playerId: record.playerId,
      weaponId: next.tid,
      weaponLastId: loadout.gun.tid,
      clipSum: next.clipSum,
    });
    role.audioScript.playPlayerChangeArmsAudio(next.info.replace_firearms_sound);
    this.keepBusy('changing', actor.roleMoveData.changing_speed);
  }

  /**
   * Runs once at a time, as both callers turn back while userAction is set. The timer frees the
   * hands whether or not the server has answered; 1500 ms make an after() of 1.5.
   */
  private keepBusy(action: Action, ms: number): void {
    this.userAction = action;
    this.fighter.role.after(ms / 1000, () => {
      this.userAction = null;
    });
  }
}
