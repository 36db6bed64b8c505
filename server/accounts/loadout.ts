/** What battles and rank boards read of a player: his arms with their figures, his fire power, his training. */
import { armscfg } from '../../game/config/armscfg';
import { type ArmsLevelRow, armslevelcfg } from '../../game/config/armslevelcfg';
import { componentlevelcfg } from '../../game/config/componentlevelcfg';
import { sum } from '../../game/config/numbers';
import { levelKey } from '../../game/config/rows';
import { type TrainingLevelRow, trainingLevels } from '../../game/config/Traininglvcfg';
import { Kind } from '../goods/goods';
import { type Account, type Arm, countOf } from './account';

export const Slot = { long: 1, medium: 2, short: 3, armour: 4, throwable: 5, kit: 6 } as const;

export const isGun = ({ slot }: { slot: number }) => slot < Slot.armour;

/** Throwables and kits. */
export const isUsedUp = ({ slot }: { slot: number }) => slot > Slot.armour;

/** The row of an arm's level, with all that its parts add. */
function figuresOf(id: number, { level, components }: Omit<Arm, 'worn'>): ArmsLevelRow {
  const figures = { ...armslevelcfg[levelKey(id, level)] };
  for (const [part, partLevel] of Object.entries(components)) {
    const row = componentlevelcfg[levelKey(Number(part), partLevel)];
    for (const more of ['hurt', 'clip_capacity', 'overheat', 'hp', 'firepower'] as const)
      figures[more] += row[more];
    for (const less of ['rate', 'cooling'] as const) figures[less] -= row[less];
  }
  return figures;
}

export interface OwnedArm {
  id: number;
  slot: number;
  level: number;
  worn: boolean;
  /** The stock of a throwable or a kit. */
  count: number;
  figures: ArmsLevelRow;
}

type Armed = Pick<Account, 'arms' | 'held'>;

/** In the order of the slots; collector's pieces never fight. */
export function ownedArms(account: Armed): OwnedArm[] {
  return Object.values(armscfg).flatMap(({ id, type: slot, commemorative }) => {
    const arm = account.arms[id];
    if (!arm || commemorative) return [];
    const { level, worn } = arm;
    return { id, slot, level, worn, count: countOf(account, Kind.arm, id), figures: figuresOf(id, arm) };
  });
}

export function wornArms(account: Armed): OwnedArm[] {
  return ownedArms(account).filter(({ worn }) => worn);
}

/** Of these arms together: `firePower(wornArms(account))`. */
export function firePower(arms: readonly OwnedArm[]): number {
  return sum(arms.map(({ figures }) => figures.firepower));
}

/** A level is complete when the value has reached its mark. */
export function trainedLevel({ training }: Pick<Account, 'training'>, type: number): number {
  const levels = trainingLevels(type);
  return levels.find(({ exp }) => (training.values[type] ?? 0) < exp)?.level ?? levels.length;
}

/** What a type of training brings at the player's level. */
export function trainedRow(account: Pick<Account, 'training'>, type: number): TrainingLevelRow {
  return trainingLevels(type)[trainedLevel(account, type) - 1];
}

export function trackLevel({ training }: Pick<Account, 'training'>, track: number): number {
  return training.tracks[track] ?? 1;
}

/** Milliseconds off a change of weapons, a reload and a change of lanes, and what is added to the speed. */
export function trainingBonuses(account: Pick<Account, 'training'>) {
  const [strength, agility, focus] = [1, 2, 3].map((type) => trainedRow(account, type));
  return {
    change: strength.changing_speed,
    reload: agility.reload_speed,
    lane: focus.tunnel_speed,
    speed: focus.speed,
  };
}

/** An arm as it comes: it and all its parts have the first level. */
export function newArm(id: number, worn = false): Arm {
  const parts = (armscfg[id]?.part ?? []).filter((part) => part > 0);
  return { worn, level: 1, components: Object.fromEntries(parts.map((part) => [part, 1])) };
}
