import type { Component } from '../../../platform/platform';
import type { Weapon } from '../records';
import { percent } from './percent';

type HeldGun = Pick<Weapon, 'tid' | 'overheat' | 'cooling'>;

/** Held fire heats a gun shot by shot, single shots don't. Only a gun that has become too hot cools down again. */
export class GunHeat {
  /** By gun: its shots of held fire since it was last cold, and whether it is cooling down. */
  private readonly weaponAutoFire = new Map<number, number>();
  private readonly isAutoFireCD = new Set<number>();

  constructor(
    private readonly timers: Pick<Component, 'after'>,
    private readonly sound: { playPlayerNoHoldFireRTPC(percent: number): void },
  ) {}

  isTooHot({ tid }: HeldGun): boolean {
    return this.isAutoFireCD.has(tid);
  }

  /** Lets the player hear how hot this gun is. */
  tell({ tid, overheat }: HeldGun): void {
    this.sound.playPlayerNoHoldFireRTPC(percent(this.weaponAutoFire.get(tid) ?? 0, overheat));
  }

  raise(gun: HeldGun): void {
    const shots = (this.weaponAutoFire.get(gun.tid) ?? 0) + 1;
    this.weaponAutoFire.set(gun.tid, shots);
    this.tell(gun);
    if (shots < gun.overheat) return;
    this.isAutoFireCD.add(gun.tid);
    this.timers.after(gun.cooling / 1000, () => {
      this.isAutoFireCD.delete(gun.tid);
      this.weaponAutoFire.delete(gun.tid);
      this.tell(gun);
    });
  }

  /** A gun that is too hot stays so until its time is over. */
  forget(): void {
    this.weaponAutoFire.clear();
  }
}
