import { Component, type Point } from '../../../../platform/platform';
import { writeLabel } from '../../../Manager/core/commonUtils';
import { gameFBDataModel } from '../../gameFBDataModel';
import { put } from '../geometry';
import { SoundSource } from '../sound/SoundSource';

/** A thing of the map that sounds all the time: a fountain, a kennel, a lamp. Players find their way by them. */
export class soundFBPrefab extends Component {
  private source: SoundSource | null = null;

  initData(object: Point & { name: string }): void {
    const id = this.instanceId + 50000;
    this.source = new SoundSource(this, id, `mapGroundAudio${id}`);
    this.source.placeAt(object);
    this.node.name = object.name;
    put(this.node, object);
    const row = gameFBDataModel.getMapSourceInfoById(object.name);
    if (row) {
      this.node.opacity = 0;
      this.source.play(row.source);
    }
    // One that has no sound shows its name, for whoever made the map.
    else writeLabel(this.node, 'soundMessage', object.name);
  }

  override onDestroy(): void {
    this.source?.silence();
    this.source?.release();
  }
}
