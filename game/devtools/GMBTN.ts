/** The overlay that lives through every scene: in each frame it drives voice messages and the audio engine. */
import { Component } from '../../platform/platform';
import { AudioManager } from '../Manager/core/AudioManager';
import { pumpVoice } from '../message/voicePump';

export class GMBTN extends Component {
  override update(): void {
    pumpVoice();
    AudioManager.getInstance().update();
  }
}
