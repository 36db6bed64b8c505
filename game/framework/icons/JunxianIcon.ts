/** The picture of a player's military title. */
import { type Atlas, Sprite } from '../../../platform/platform';
import { levelcfg } from '../../config/levelcfg';
import { gameLog } from '../../Manager/core/log';
import { Icon } from './icon';

export class JunxianIcon extends Icon {
  /** Filled by the prefab. */
  junxianPicList: Atlas | null = null;

  /** `millRank` is the player's level. */
  initData({ millRank }: { millRank: number }): void {
    const name = levelcfg[millRank]?.icon1;
    const sprite = this.node.component(Sprite);
    if (name && sprite && this.junxianPicList) sprite.frame = this.junxianPicList.frame(name);
    else gameLog(`WeaponPartItem,碎片道具图片不存在， ID:  图片ID:${name ?? ''}`);
  }
}
