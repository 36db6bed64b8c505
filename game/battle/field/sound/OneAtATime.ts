import type { Notices } from './SoundSource';

/** Keeps sounds that follow each other, such as steps, from falling over one another. */
export class OneAtATime {
  private playing: object | null = null;

  get isPlaying(): boolean {
    return this.playing !== null;
  }

  /** The notices for a sound that begins now. */
  begin(ended?: () => void): Notices {
    const sound = {};
    this.playing = sound;
    return (notice) => {
      if (notice !== 'EndOfEvent' || this.playing !== sound) return;
      this.playing = null;
      ended?.();
    };
  }

  /** The next sound needn't wait for this one. */
  forget(): void {
    this.playing = null;
  }
}
