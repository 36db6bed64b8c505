/** Plays its clips in turn, each over and over, and has the visualiser on its node follow them. */
import { Component, type Frame, platform } from '../../../platform/platform';
import { MusicVisualizer } from './MusicVisualizer';

export class SceneVisualizeMusic extends Component {
  /** The layout fills them: a picture of its spectrum for each clip. */
  clips: string[] = [];
  textures: Frame[] = [];
  private current = -1;
  private audioId = 0;

  override onLoad(): void {
    this.NextAudio();
  }

  override onDestroy(): void {
    platform.audioClips.stop(this.audioId);
  }

  NextAudio(): void {
    if (this.clips.length === 0 || this.clips.length !== this.textures.length) return;
    this.current = (this.current + 1) % this.clips.length;
    this.play();
  }

  private play(): void {
    platform.audioClips.stop(this.audioId);
    this.audioId = platform.audioClips.play(this.clips[this.current], () => this.play());
    this.node.component(MusicVisualizer)?.follow(this.textures[this.current]);
  }
}
