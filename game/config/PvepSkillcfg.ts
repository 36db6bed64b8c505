/** What the skills of the two world bosses sound like. */
import { byId, range } from './rows';

export interface MonsterSkillRow {
  id: number;
  sound: number;
}

export const PvepSkillcfg: Record<number, MonsterSkillRow> = byId(
  [20000, 30000].flatMap((series) =>
    range(0, 4).flatMap((group) =>
      [380002, 380013].map((sound, place) => ({ id: series + 10 * group + place + 1, sound })),
    ),
  ),
);
