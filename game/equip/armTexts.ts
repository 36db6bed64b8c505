/** Arms and their parts in words. */
import type { ArmsLevelRow } from '../config/armslevelcfg';
import { decimal } from '../texts/joining';
import { getStringByTag as words } from '../texts/stringGet';
import { type ArmComponent, type Equip, type LevelRow, type Stats, statsOf, WEAPONTYEP } from './arms';

export function getWeaponNameString({ armsInfo }: Equip): string {
  return words(armsInfo.name);
}

export function getComponentName({ componentlevelInfo }: ArmComponent): string {
  return words(componentlevelInfo?.name);
}

export function getComponentLevelLabel({ level }: ArmComponent): string {
  return words(2030011) + level;
}

export function getComponentDataLabel({ componentlevelInfo }: ArmComponent): string {
  return getEquipAttributesStrByInfo(componentlevelInfo);
}

/** Name, level, fire power without the parts, and feature. */
export function getShowLabelInWeaponList1(arm: Equip): string {
  const { firepower = 0, characteristicnameid } = arm.armsLevelInfo ?? {};
  return [
    getWeaponNameString(arm),
    words(2110001) + arm.level + (arm.isEquip ? words(2100024) : ''),
    `${words(2070002)}：${firepower}`,
    words(2110012) + words(characteristicnameid),
  ].join('\n');
}

/** What an arm does with these figures; the range is always that of its present level. */
export function statsText({ armsInfo, armsLevelInfo }: Equip, stats = statsOf(armsLevelInfo)): string {
  if (armsInfo.type === WEAPONTYEP.ARMOR) return getDetalStringByData1(stats);
  return armsLevelInfo ? getDetalStringByData(stats, armsLevelInfo) : '';
}

function getDetalStringByData(stats: Stats, { hurt_min, hurt_max }: ArmsLevelRow): string {
  return [
    words(2110003) + stats.hurt,
    words(2110007) + Math.round(60000 / stats.rate),
    words(2110008) + stats.clip,
    words(2110005, { num1: hurt_min, num2: hurt_max }),
    words(2110010) + stats.overheat,
    words(2110009) + decimal(stats.cooling / 1000),
  ].join('\n');
}

function getDetalStringByData1({ hp }: Stats): string {
  return words(2110002) + hp;
}

/** The tags of the figures, in the order in which they are told. */
type Tags = Record<keyof Stats, number>;
const added: Tags = {
  hp: 2110021,
  hurt: 2110022,
  rate: 2110023,
  clip: 2110024,
  cooling: 2110033,
  overheat: 2110026,
};
const coming: Tags = {
  hurt: 2110027,
  rate: 2110028,
  clip: 2110029,
  overheat: 2110030,
  cooling: 2110033,
  hp: 2110034,
};

/** What a part adds at a level. */
export function getEquipAttributesStrByInfo(level: LevelRow | null): string {
  const stats = statsOf(level);
  const told = figures(added).filter((figure) => stats[figure] !== 0);
  return told.map((figure) => line(added, figure, stats)).join('\n');
}

/** What changes from one level to the next. */
export function getNextDetalStringByData(level: LevelRow | null, nextLevel: LevelRow | null): string {
  const [now, next] = [statsOf(level), statsOf(nextLevel)];
  const changed = figures(coming).filter((figure) => now[figure] !== next[figure]);
  return `:${changed.map((figure) => (figure === 'hurt' ? '' : '\n') + line(coming, figure, next)).join('')}`;
}

/** For an item that can be levelled up: it is heard before the item's own words. */
export function upgradeNote(): string {
  return `${words(2150031)}, `;
}

function figures(tags: Tags): (keyof Stats)[] {
  return Object.keys(tags) as (keyof Stats)[];
}

function line(tags: Tags, figure: keyof Stats, stats: Stats): string {
  if (figure === 'cooling') return words(tags.cooling, { num1: stats.cooling / 1000 });
  return words(tags[figure]) + stats[figure];
}
