/** How a hit on a player sounds, on the own one as on others. */
import type { PlayerHit } from '../records';

/** What the skills of a whole suit add: one has a hit of its own, the other a cue beside the hit. */
export function soundsOfHit({ skillId, fullSkillid }: PlayerHit): { variant: number; cue?: number } {
  return { variant: fullSkillid === 1 ? 4 : skillId, cue: fullSkillid === 2 ? 130012 : undefined };
}
