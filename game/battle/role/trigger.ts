/** Shots and held fire. */
import { rangeAt } from '../../config/ranges';
import { weakShot } from '../cues';
import { gameFBDataModel } from '../gameFBDataModel';
import { aimedAt } from '../records';
import type { Fighter, Target } from './fighter';
import { GunHeat } from './gunHeat';
import type { Gun } from './loadout';

const nobody: Target = { kind: 'monster', id: aimedAt.nothing };

export class Trigger {
  readonly heat: GunHeat;
  private isStopFire = true;
  /** The next round of held fire is on its way. */
  private isRoundDue = false;
  /** A single shot has been fired, and the gun isn't ready for the next. */
  private userAttack = false;
  /** As they were when the player came; a card that runs out during the battle still serves. */
  private readonly cards;

  constructor(private readonly fighter: Fighter) {
    this.heat = new GunHeat(fighter.role, fighter.role.audioScript);
    this.cards = gameFBDataModel.getPlayerAutoChangeAndReload(fighter.role.mode.link.clock);
  }

  playerOpenfire(): void {
    const gun = this.pull();
    if (!gun) return;
    this.shoot(gun);
    this.userAttack = true;
    this.fighter.role.after(gun.rate / 1000, () => {
      this.userAttack = false;
    });
  }

  /** Letting go and holding again between two rounds doesn't make the gun any faster. */
  playerholdfire(): void {
    this.isStopFire = false;
    if (!this.isRoundDue) this.nextRound();
  }

  release(): void {
    this.isStopFire = true;
  }

  /** Goes on through an empty clip and a reload; only letting go and overheating end it. */
  private nextRound(): void {
    const { role, loadout } = this.fighter;
    const { gun } = loadout;
    this.isRoundDue = false;
    if (this.isStopFire || !gun) return;
    if (this.heat.isTooHot(gun)) {
      role.audioScript.playPlayerNoHoldFireAudio(gun.info.overheat_null_sound);
      role.display.flash('tooHot');
      return;
    }
    this.isRoundDue = true;
    role.after(gun.rate / 1000, () => this.nextRound());
    if (!this.pull()) return;
    // A shot sounds as hot as it makes the gun.
    this.heat.raise(gun);
    this.shoot(gun);
  }

  /** Answers with the gun if a round can leave it now; an empty one clicks, or is reloaded. */
  private pull(): Gun | undefined {
    const { role, loadout, handling } = this.fighter;
    const { gun } = loadout;
    if (!gun || handling.userAction || this.userAttack) return undefined;
    if (loadout.clipNumber > 0) return gun;
    if (this.cards.haveweek) handling.playerReload();
    else role.audioScript.playPlayerNoFireAudio(gun.info.clip_null_sound);
    return undefined;
  }

  private shoot(gun: Gun): void {
    const { role, loadout, actor, locked } = this.fighter;
    const isInReach = locked && locked.distance <= gun.hurtMax;
    const isWeak = locked && (!isInReach || locked.distance <= gun.hurtMin);
    this.fighter.attack(gun, isInReach ? locked : nobody);
    loadout.clipNumber = Math.max(0, loadout.clipNumber - 1);
    role.display.flash('fire');
    role.display.showRounds(loadout.clipNumber);
    if (loadout.clipNumber > 0) actor.playFireAnimation(gun.type, gun.hurtMax);
    role.audioScript.playPlayerFireAudio(isWeak ? weakShot : gun.info.remote_sound);
    if (isWeak) role.display.flash('weakShot');
    if (isWeak && this.cards.autoChange) this.changeFor(locked.distance);
  }

  private changeFor(distance: number): void {
    const range = distance > 0 && rangeAt(distance);
    if (range) this.fighter.handling.autoChangeArms(range);
  }
}
