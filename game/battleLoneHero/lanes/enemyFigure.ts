import { Animation, type Node, type Prefab, ProgressBar, platform, Sprite } from '../../../platform/platform';
import type { UnitRow } from '../../config/PveUnitcfg';
import { writeLabel } from '../../Manager/core/commonUtils';
import type { Enemy } from '../records';
import { angleOf, lineRadius } from './places';

/** By how many degrees a group may keep to either side of its lane, so that two don't hide each other. */
const straying = 30;

/** What is seen of a group: its picture, how many they are, their health and their distance. */
export class EnemyFigure {
  private readonly icon: Node | null;
  private readonly picture: Node | null;
  private readonly kind: number;

  /** The node stands in the middle of the dial and points along the lane; its icon stays upright. */
  constructor(
    private readonly pivot: Node,
    { monster_Type, amplify }: UnitRow,
    lane: number,
  ) {
    this.kind = monster_Type;
    this.icon = pivot.find('icon');
    this.picture = pivot.find('icon/monsterIcon');
    pivot.angle = somewhereIn(lane);
    if (this.icon) this.icon.angle = -pivot.angle;
    for (const part of [this.picture, pivot.find('icon/lock')]) {
      if (part) part.width = part.height = (part.width * (amplify || 100)) / 100;
    }
    const clips = this.picture?.component(Animation);
    const march = () => clips?.play(`monsterMove${this.kind}`);
    clips?.ends.on('finished', this, march);
    march();
    void this.paint();
  }

  show({ y, hp, hpMax, sum }: Enemy): void {
    if (!this.icon) return;
    this.icon.y = lineRadius + y / 100;
    writeLabel(this.icon, 'distance', String(Math.ceil(y / 100)));
    writeLabel(this.icon, 'members', sum > 1 ? `×${sum}` : '');
    const health = this.icon.find('health')?.component(ProgressBar);
    if (health) health.share = hp / (hpMax || 1);
  }

  turnTo(lane: number, seconds: number): void {
    const angle = somewhereIn(lane);
    for (const [node, turnTo] of [[this.pivot, angle] as const, [this.icon, -angle] as const]) {
      node?.stopActions();
      node?.run({ seconds, turnTo });
    }
  }

  standOut(): void {
    this.icon?.component(Animation)?.play('MonsterShow');
  }

  attack(): void {
    this.picture?.component(Animation)?.play(`monsterAttack${this.kind}`);
  }

  /** Shows that these are the footsteps that are heard. */
  mark(isShown: boolean): void {
    const lock = this.icon?.find('lock');
    if (lock) lock.active = isShown;
  }

  /** It leaves its lane, and an effect shows where it has stood. */
  fall(deathEffect: Prefab | null): void {
    const effects = platform.scenes.root?.find('Canvas/showNode/playAnimationNode');
    if (!effects || !this.icon) return;
    const effect = deathEffect?.create();
    if (effect) effects.add(Object.assign(effect, effects.toLocal(this.icon.toWorld({ x: 0, y: 0 }))));
    this.icon.active = false;
    effects.add(this.pivot);
  }

  private async paint(): Promise<void> {
    const sprite = this.picture?.component(Sprite);
    if (sprite) sprite.frame = await platform.assets.frame(`image/battle/monsterPlist#M${this.kind}_move_01`);
  }
}

function somewhereIn(lane: number): number {
  return angleOf(lane) + Math.round((2 * platform.random() - 1) * straying);
}
