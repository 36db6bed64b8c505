import type { Component } from '../../../platform/platform';
import type { CarriedArm } from '../records';

/** Held fire heats a gun shot by shot, single shots don't. Only a gun that has become too hot cools down again. */
export class GunHeat {
  private readonly shots = new Map<CarriedArm, number>();
  private readonly cooling = new Set<CarriedArm>();

  constructor(
    private readonly timers: Pick<Component, 'after'>,
    /** Makes the heat heard, in per cent. */
    private readonly sound: (percent: number) => void,
  ) {}

  isTooHot(gun: CarriedArm): boolean {
    return this.cooling.has(gun);
  }

  /** For a gun that has just been drawn. */
  tell(gun: CarriedArm): void {
    this.sound(((this.shots.get(gun) ?? 0) / (gun.overheat || 1)) * 100);
  }

  raise(gun: CarriedArm): void {
    const shots = (this.shots.get(gun) ?? 0) + 1;
    this.shots.set(gun, shots);
    this.tell(gun);
    if (shots < gun.overheat) return;
    this.cooling.add(gun);
    this.timers.after(gun.cooling / 1000, () => {
      this.cooling.delete(gun);
      this.shots.delete(gun);
      this.sound(0);
    });
  }
}
