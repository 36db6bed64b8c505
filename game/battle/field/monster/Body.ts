/** What is seen of a monster, and what rays meet. */
import { type Atlas, Collider, type Node, Sprite } from '../../../../platform/platform';
import type { MonsterRow } from '../../../config/field/monsters';
import { componentOf, partOf } from '../actorNodes';
import { keepWalking, playClip, stopClip } from '../clips';
import { put, type Stance } from '../geometry';

export class Body {
  /** Its angle is the monster's facing. */
  readonly icon: Node;
  private readonly node: Node;
  private readonly picture: Node;
  private readonly collider: Collider;
  private readonly moveAnim: string;
  private readonly attackAnim: string;

  constructor(node: Node, { monster_Type, amplify }: MonsterRow, pictures: Atlas | null) {
    this.node = node;
    this.icon = partOf(node, 'icon');
    this.picture = partOf(this.icon, 'enemyAnimation');
    this.collider = componentOf(node, Collider);
    this.moveAnim = `monsterMove${monster_Type}`;
    this.attackAnim = `monsterAttack${monster_Type}`;
    componentOf(this.picture, Sprite).frame = pictures?.frame(`M${monster_Type}_move_01`) ?? null;
    // The clips have the scale to themselves.
    for (const part of [this.icon, this.picture, partOf(node, 'lock')]) {
      part.width *= (amplify || 100) / 100;
      part.height *= (amplify || 100) / 100;
    }
  }

  set isSolid(isSolid: boolean) {
    this.collider.enabled = isSolid;
  }

  place(stance: Stance): void {
    put(this.node, stance);
    this.icon.angle = stance.angle;
  }

  /** Once a frame. While it is unseen, it costs no drawing. */
  show(): void {
    const isSeen = this.icon.opacity > 0;
    this.node.opacity = isSeen ? 255 : 0;
    // The ring around the picture shows the facing; the picture itself would stand on its head.
    if (isSeen) this.picture.angle = -this.icon.angle;
  }

  wake(): void {
    this.isSolid = true;
    for (const part of this.node.children) part.active = true;
  }

  sleep(): void {
    this.isSolid = false;
    this.icon.opacity = 0;
    for (const part of this.node.children) part.active = false;
  }

  halt(): void {
    this.node.stopActions();
    this.icon.stopActions();
  }

  walk(): void {
    if (this.icon.opacity > 0) keepWalking(this.picture, this.moveAnim);
    else this.stand();
  }

  stand(): void {
    stopClip(this.picture);
  }

  attack(): void {
    playClip(this.picture, this.attackAnim);
  }
}
