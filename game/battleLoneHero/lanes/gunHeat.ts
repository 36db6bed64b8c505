import type { Component } from '../../../platform/platform';
import type { CarriedArm } from '../records';

/** Held fire heats a gun shot by shot, single shots don't. Only a gun that has become too hot cools down again. */
export class GunHeat {
  /** The shots of held fire since each was last cold, and the guns that are cooling down. */
  private readonly weaponAutoFire = new Map<CarriedArm, number>();
  private readonly isAutoFireCD = new Set<CarriedArm>();

  constructor(
    private readonly timers: Pick<Component, 'after'>,
    /** Makes the heat heard, in per cent. */
    private readonly sound: (percent: number) => void,
  ) {}

  isTooHot(gun: CarriedArm): boolean {
    return this.isAutoFireCD.has(gun);
  }

  /** For a gun that has just been drawn. */
  tell(gun: CarriedArm): void {
    this.sound(((this.weaponAutoFire.get(gun) ?? 0) / (gun.overheat || 1)) * 100);
  }

  raise(gun: CarriedArm): void {
    const shots = (this.weaponAutoFire.get(gun) ?? 0) + 1;
    this.weaponAutoFire.set(gun, shots);
    this.tell(gun);
    if (shots < gun.overheat) return;
    this.isAutoFireCD.add(gun);
    this.timers.after(gun.cooling / 1000, () => {
      this.isAutoFireCD.delete(gun);
      this.weaponAutoFire.delete(gun);
      this.sound(0);
    });
  }
}
