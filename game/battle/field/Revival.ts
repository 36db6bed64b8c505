/**
 * The way back from a death. The death sound sets the pace: at its marker the player is put on the field,
 * at its end he lives. The server says where, and its record may come before either or after both.
 */
import { type Component, platform } from '../../../platform/platform';
import type { Revive } from '../records';
import type { Notices } from './sound/SoundSource';

interface Steps {
  place(record: Revive): void;
  rise(record: Revive): void;
}

export class Revival {
  private readonly owner: Component;
  private readonly steps: Steps;
  /** Whoever was dead before this client came is past both. */
  private death = { isMarked: true, isOver: true, isPlaced: false };
  private revivesData: Revive | null = null;

  constructor(owner: Component, steps: Steps) {
    this.owner = owner;
    this.steps = steps;
  }

  begin(playDeathSound: (notices: Notices) => void): void {
    const death = { isMarked: false, isOver: false, isPlaced: false };
    this.death = death;
    this.revivesData = null;
    const notices: Notices = (notice) => {
      death.isMarked = true;
      death.isOver ||= notice === 'EndOfEvent';
      this.goOn();
    };
    if (platform.profile.page) {
      this.owner.after(1, () => notices('Revive'));
      this.owner.after(2, () => notices('EndOfEvent'));
    } else playDeathSound(notices);
  }

  take(record: Revive): void {
    this.revivesData = record;
    this.goOn();
  }

  private goOn(): void {
    const death = this.death;
    const record = this.revivesData;
    if (!record || !death.isMarked) return;
    if (!death.isPlaced) this.steps.place(record);
    death.isPlaced = !death.isOver;
    if (!death.isOver) return;
    this.revivesData = null;
    this.steps.rise(record);
  }
}
