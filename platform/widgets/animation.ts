import type { ClipData } from '../assets/content';
import { EventHub } from '../events';
import { ClipRun } from '../nodes/clips';
import { Component, lifeOf } from '../nodes/component';

/** Plays clips on its node, one at a time. Its `ends` bring 'finished' with the clip's name. */
export class Animation extends Component {
  readonly ends = new EventHub();
  /** By name; the first is the default one. */
  accessor clips: Record<string, ClipData> = {};
  #playing: { name: string; run: ClipRun } | null = null;

  override onLoad(): void {
    const [first] = Object.values(this.clips);
    if (first && !first.waits) this.play();
  }

  /** Always from its start. */
  play(name = Object.keys(this.clips)[0]): void {
    this.stop();
    const clip = this.clips[name];
    if (!clip) return;
    const run = new ClipRun(lifeOf(this).node, clip, () => {
      this.#playing = null;
      this.ends.emit('finished', name);
    });
    this.#playing = { name, run };
  }

  isPlaying(name?: string): boolean {
    return this.#playing !== null && (name === undefined || this.#playing.name === name);
  }

  stop(): void {
    this.#playing?.run.stop();
    this.#playing = null;
  }
}
