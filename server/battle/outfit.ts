/** The arms with which a player goes into a battle: what he wears, made better by his relation and his training. */
import { ArmsSkillcfg, type ArmsSkillRow } from '../../game/config/ArmsSkillcfg';
import { ArmsSuitcfg } from '../../game/config/ArmsSuitcfg';
import type { ArmsLevelRow } from '../../game/config/armslevelcfg';
import { sum } from '../../game/config/numbers';
import { levelKey } from '../../game/config/rows';
import { TrainingAdvancedcfg } from '../../game/config/TrainingAdvancedcfg';
import { TrainingAdvancedLevelcfg } from '../../game/config/TrainingAdvancedLevelcfg';
import type { Account } from '../accounts/account';
import { isUsedUp, type OwnedArm, Slot, trackLevel, trainedRow, wornArms } from '../accounts/loadout';
import type { Random } from '../random';
import type { BattleType } from './running';

/** What a shot may do beyond hitting: hurt more, go through, or spread. The tables number their skills alike. */
export const Skill = { none: 0, deadly: 1, piercing: 2, spreading: 3 } as const;
const sturdiness = 4;

/** What a player brings to each of his guns, beside its figures. */
export interface Knack {
  /** The skill of his relation, and the share of his shots that have it. */
  skill: number;
  chance: number;
  /** So many times the usual damage at the wrong distance. */
  offRange: number;
}

export const noKnack: Knack = { skill: Skill.none, chance: 0, offRange: 1 };

export interface BattleArm extends OwnedArm {
  knack: Knack;
}

const Training = { aim: 4, reloading: 5, ballistics: 6, cooling: 7, carrying: 8 } as const;
const Attribute = { health: 1, damage: 2 } as const;

export function outfitOf(account: Account, battle: BattleType): BattleArm[] {
  const worn = wornArms(account);
  const skills = relationSkills(worn);
  const own = skills.find(({ type }) => type !== sturdiness);
  const shared = skills.find(({ type }) => type === sturdiness);
  const trained = (type: number) => trainedRow(account, type);
  const knack = {
    skill: own?.type ?? Skill.none,
    chance: (own?.probability ?? 0) / 1000,
    offRange: times(trained(Training.ballistics).incorrectshot),
  };

  const ofGun = ({ hurt, clip_capacity, cooling, overheat }: ArmsLevelRow) => ({
    hurt: raised(hurt, trained(Training.aim).hurt) + fromTracks(account, battle, Attribute.damage),
    clip_capacity: raised(clip_capacity, trained(Training.reloading).clip_capacity),
    cooling: raised(cooling, -trained(Training.cooling).cooling),
    overheat: raised(overheat, trained(Training.carrying).overheat),
  });
  const ofArmour = ({ hp }: ArmsLevelRow) => ({
    hp: raised(hp, shared?.parameter1 ?? 0) + fromTracks(account, battle, Attribute.health),
  });

  return worn.map((arm) => {
    if (isUsedUp(arm)) return { ...arm, knack: noKnack };
    const better = arm.slot === Slot.armour ? ofArmour : ofGun;
    return { ...arm, knack, figures: { ...arm.figures, ...better(arm.figures) } };
  });
}

/** The second digit of a gun's characteristic tells its kind. */
export function skillOfGun(characteristic: number): number {
  return characteristic === 0 ? Skill.none : (Math.floor(characteristic / 100000) % 10) + 1;
}

/** Whether a shot has the skill of the player's relation; if not, it may still have that of its gun. */
export function showsKnack({ chance }: Knack, random: Random): boolean {
  return chance > 0 && random.next() < chance;
}

/** Of the highest level that all four arms have reached. */
function relationSkills(worn: OwnedArm[]): ArmsSkillRow[] {
  const reached = Object.values(ArmsSuitcfg).filter(({ demand_id, demand_level }) =>
    demand_id.every((demanded) => worn.some(({ id, level }) => id === demanded && level >= demand_level)),
  );
  return reached.at(-1)?.effect_id.map((id) => ArmsSkillcfg[id]) ?? [];
}

/** The advanced tracks count only in the battles that their levels name. */
function fromTracks(account: Account, battle: BattleType, attribute: number): number {
  const gains = Object.values(TrainingAdvancedcfg).flatMap(({ id }) => {
    const { battle_id, type, value } = TrainingAdvancedLevelcfg[levelKey(id, trackLevel(account, id))];
    return value.filter((_, place) => battle_id[place] === battle && type[place] === attribute);
  });
  return sum(gains);
}

/** Tables count such bonuses in hundredths of a per cent. */
function times(bonus: number): number {
  return 1 + bonus / 10000;
}

/** Only whole rounds and points count. */
function raised(figure: number, bonus: number): number {
  return figure + Math.trunc((figure * bonus) / 10000);
}
