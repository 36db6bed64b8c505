/** Would show the live spectrum of a clip; the platform's clip player has no analyser. */
import { Component, platform } from '../../../platform/platform';

export class MusicVisualizerH5 extends Component {
  override onLoad(): void {
    platform.log('Platform not support audio analyse');
  }
}
