/** The picture of a kind of relation. */
import type { Atlas } from '../../../platform/platform';
import { Suitcfg } from '../../config/Suitcfg';
import { ArmsIcon } from './armsIcon';

export class skillIcon extends ArmsIcon {
  /** The prefab fills it. */
  skillPicList: Atlas | null = null;

  initData({ id }: { id: number }): void {
    if (Suitcfg[id]) this.draw(this.node, this.skillPicList, Suitcfg[id].icon);
  }
}
