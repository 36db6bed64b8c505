/** Whom a shot hits. The server decides by chance which skill it has; who stands in its way is found here. */
import { sweep } from '../field/sweep';
import type { Weapon } from '../records';
import { type Fighter, type Target, targetOf } from './fighter';

/** The locked target has the first place, which stays empty when the shot misses it. */
type Skill = (fighter: Fighter, gun: Weapon, locked: Target) => (Target | undefined)[];

/** Reach and sight were tested when the shot was fired. */
const single: Skill = (_fighter, _gun, locked) => [locked];

const PiercingAttack: Skill = (fighter, gun, locked) => {
  const { field_angle, field } = fighter.actor.roleMoveData;
  return checkAOEEnemyList(fighter, field_angle, field, locked).slice(0, gun.skillparam1 + 1);
};

const AreaOfEffectAttack: Skill = (fighter, gun, locked) =>
  checkAOEEnemyList(fighter, gun.skillparam2, gun.distance, locked);

/** By the skill's id. */
export const skills: readonly (Skill | undefined)[] = [single, single, PiercingAttack, AreaOfEffectAttack];

function checkAOEEnemyList({ actor, role }: Fighter, degrees: number, range: number, locked: Target) {
  const met = sweep(actor.node, degrees, range)
    .met.flatMap((node) => targetOf(node) ?? [])
    .filter(({ kind }) => kind === 'monster' || role.mapScript.canUserPVP);
  const first = met.find(({ kind, id }) => kind === locked.kind && id === locked.id);
  return [first, ...met.filter((target) => target !== first)];
}
