/** Whom a shot hits. The server decides by chance which skill it has; who stands in its way is found here. */
import { sweep } from '../field/sweep';
import type { Weapon } from '../records';
import { type Fighter, type Target, targetOf } from './fighter';

const skills = { none: 0, deadly: 1, piercing: 2, area: 3 };

/** The locked target has the first place, which stays empty when the shot misses it. */
type Targets = (Target | undefined)[];

export class GamePVPBattleSkill {
  constructor(private readonly fighter: Fighter) {}

  /** Null for a skill that doesn't exist. */
  targetsOf(skillId: number, gun: Weapon, locked: Target): Targets | null {
    if (skillId === skills.piercing) return this.PiercingAttack(gun, locked);
    if (skillId === skills.area) return this.AreaOfEffectAttack(gun, locked);
    // Reach and sight were tested when the shot was fired.
    return skillId === skills.none || skillId === skills.deadly ? [locked] : null;
  }

  private PiercingAttack(gun: Weapon, locked: Target): Targets {
    const { field_angle, field } = this.fighter.actor.roleMoveData;
    return this.checkAOEEnemyList(field_angle, field, locked).slice(0, gun.skillparam1 + 1);
  }

  private AreaOfEffectAttack(gun: Weapon, locked: Target): Targets {
    return this.checkAOEEnemyList(gun.skillparam2, gun.distance, locked);
  }

  private checkAOEEnemyList(degrees: number, range: number, locked: Target): Targets {
    const { actor, role } = this.fighter;
    const met = sweep(actor.node, degrees, range)
      .met.flatMap((node) => targetOf(node) ?? [])
      .filter(({ kind }) => kind === 'monster' || role.mapScript.canUserPVP);
    const first = met.find(({ kind, id }) => kind === locked.kind && id === locked.id);
    return [first, ...met.filter((target) => target !== first)];
  }
}
