/** What the icons of arms, parts and relations have in common. */
import { type Atlas, type Node, Sprite } from '../../../platform/platform';
import { Icon } from '../../framework/icons/icon';
import { gameLog } from '../../Manager/core/log';

export abstract class ArmsIcon extends Icon {
  /** A picture that is missing leaves the spare one, or what was there. */
  protected draw(place: Node | null, atlas: Atlas | null, name: string, spare = ''): void {
    const sprite = place?.component(Sprite);
    const frame = atlas?.frame(name);
    if (!frame) gameLog(`There is no picture ${name} for an icon`);
    if (sprite) sprite.frame = frame ?? atlas?.frame(spare) ?? sprite.frame;
  }
}
