/** Teams against the bosses of one great map. */
import { say } from '../battle/field/speech';
import type { BattleMode } from '../battle/mode';
import { survival } from '../battleSingleSurvive/mode';
import { getStringByTag } from '../texts/stringGet';

export const worldBoss: BattleMode = {
  ...survival,
  fallenText: 'battle_fallen',
  afterSnapshot: ({ bossesAlive }) => say(getStringByTag(2800012) + bossesAlive),
  menu: ({ own, present, bossesAlive }, quickExit) => ({
    monsterNumber: bossesAlive,
    mates: present
      .filter(({ groupid }) => groupid === own?.record.groupid)
      .sort((one, other) => one.playerId - other.playerId),
    quickExit,
  }),
};
