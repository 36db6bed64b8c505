/** Teams against the bosses of one great map. */
import type { BattleMode } from '../battle/mode';
import { survival } from '../battleSingleSurvive/mode';
import { GlobalTTSManager } from '../Manager/core/root';
import { getStringByTag } from '../texts/stringGet';

export const worldBoss: BattleMode = {
  ...survival,
  fallenText: 'battle_fallen',
  afterSnapshot: ({ bossesAlive }) => GlobalTTSManager.TTSSpeak(getStringByTag(2800012) + bossesAlive),
  menu: ({ own, present, bossesAlive }, quickExit) => ({
    monsterNumber: bossesAlive,
    mates: present
      .filter(({ groupid }) => groupid === own?.record.groupid)
      .sort((one, other) => one.playerId - other.playerId),
    quickExit,
  }),
};
