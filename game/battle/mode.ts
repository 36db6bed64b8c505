/** There is one battle; a mode is a record that says how it differs. */
import type { MonsterRow } from '../config/field/monsters';
import type { PhaseRow } from '../config/field/phases';
import type { RoleRow } from '../config/field/role';
import type { MonsterSkillRow } from '../config/PvepSkillcfg';

export interface FieldTables {
  roles: Record<number, RoleRow>;
  monsters: Record<number, MonsterRow>;
  skills: Record<number, MonsterSkillRow>;
  phases: Record<number, PhaseRow>;
}

/** All that the field learns of the mode that it serves. */
export interface FieldRules {
  tables: FieldTables;
  /** What the other players look like. */
  others: 'mate' | 'opponent';
  /** Whether a weapon that appears, and that nobody has dropped, is told to everybody. */
  announcesWeaponLoot: boolean;
  /** What is said of a boss who comes during the battle; absent where he comes without a word. */
  bossText?(name: string, region: string): string;
}
