/** The monsters of a team raid: eight ordinary kinds and five bosses, for each of five difficulties. */
import {
  cannonBoss,
  fights,
  type MonsterRow,
  monsterId,
  ordinaryMonsters,
  pace,
  soldierBoss,
  tank,
  tankBoss,
} from './field/monsters';
import { byId, range } from './rows';

/** Keys of `PveGroupSkillcfg`, 0 for none. No monster of a raid ever uses one. */
const noSkills = { skillid1: 0, skillid2: 0, skillid3: 0 };
type RaidMonsterRow = MonsterRow & typeof noSkills;

const footsteps = [300011, 300014, 300017, 300023, 300026, 300030, 0, 300037];

function bosses(group: number): RaidMonsterRow[] {
  const speed = pace[group] || 13;
  const fast = [13, 20, 24, 23, 25][group];
  return [
    { ...tankBoss, ...fights(190, [1000, 1500], [100, 350]), speed, foot_music: 300037 },
    { ...cannonBoss, ...fights(210, [750, 1250]), speed: 0 },
    { ...soldierBoss, ...fights(155, [750, 1250], [100, 350]), speed, foot_music: 300026 },
    { ...tankBoss, ...fights(55, [1000, 1500], [10, 260]), speed: fast, foot_music: 300037 },
    { ...cannonBoss, ...fights(210, [750, 1250]), speed: fast },
  ].map((kind, place) => ({
    ...kind,
    id: monsterId(group, 101 + place),
    name: 8600801 + 100 * place + group,
    ...noSkills,
    skillid1: place === 3 && group > 0 ? 10005 + group : 10001 + place,
    ...(group === 0 && { patrol: [0] }),
  }));
}

function monsters(group: number): RaidMonsterRow[] {
  const ordinary = ordinaryMonsters(group).map((row, place) => ({
    ...row,
    ...noSkills,
    foot_music: footsteps[place],
  }));
  // Only the tanks of the first group ring like metal when they are hit.
  return [...ordinary, ...bosses(group)].map((row) =>
    group > 0 && row.monster_Type === tank.monster_Type ? { ...row, Affected_sound: 300041 } : row,
  );
}

export const PveGroupMonstercfg: Record<number, RaidMonsterRow> = byId(range(0, 4).flatMap(monsters));
