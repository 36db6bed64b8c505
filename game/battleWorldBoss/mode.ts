/** Teams against the bosses of one great map. */
import { say, sayTag } from '../battle/field/speech';
import { gameFBDataModel } from '../battle/gameFBDataModel';
import type { BattleMode } from '../battle/mode';
import type { Roster } from '../battle/role/roster';
import { survival } from '../battleSingleSurvive/mode';
import { teamChannelName } from '../message/voice/teamVoice';
import { getStringByTag } from '../texts/stringGet';

/**
 * Takes over the survival mode and replaces its voice channel, its announcements and its menu; the
 * spread must stay first, or it would undo them.
 */
export const worldBoss: BattleMode = {
  ...survival,
  voice: { channel: () => teamChannelName('BAMBOO', gameFBDataModel.masterId) },
  afterSnapshot: playMonsterNumberTTS,
  // Needs the leaver to be still in the roster, for his group and name. Strangers leave without a
  // word.
  afterQuit({ own, _allplayerList }, playerId) {
    const leaver = _allplayerList.get(playerId);
    if (leaver && leaver.groupid === own?.record.groupid) sayTag(2070039, { name: leaver.name });
  },
  // filter makes a new array, so sorting the mates by id leaves the roster's own order alone.
  menu: ({ own, _otherPlayerList, bossesAlive }, quickExit) => ({
    monsterNumber: bossesAlive,
    mates: _otherPlayerList
      .filter(({ groupid }) => groupid === own?.record.groupid)
      .sort((one, other) => one.playerId - other.playerId),
    quickExit,
  }),
};

function playMonsterNumberTTS({ bossesAlive }: Roster): void {
  say(getStringByTag(2800012) + bossesAlive);
}
