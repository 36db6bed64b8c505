/** Three mates against waves of monsters. Nobody is revived, and nobody can harm another. */
import { gameFBDataModel, usualTables } from '../battle/gameFBDataModel';
import type { BattleMode } from '../battle/mode';
import { bossText, gunName, monsterLists, playerLists } from '../battle/usual';
import { teamChannelName } from '../message/voice/teamVoice';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { raidLink } from './raidLink';

/**
 * The voice channel is a function because masterId is known only when a raid starts:
 * gameFBPlayerHandler stores it on the start message, long after this object was made. It forms
 * the name from 'pregroup' and masterId just as questToken does, so the two must change together
 * or the token would be for another channel.
 */
export const teamRaid: BattleMode = {
  link: raidLink,
  order: [...monsterLists, 'playerInits', 'playerDies', ...playerLists, 'mapResources'],
  field: { tables: usualTables, others: 'mate', announcesWeaponLoot: false, bossText },
  announcesPlayers: false,
  firstMoveOnly: false,
  sendsOffMap: true,
  confirmsExit: false,
  animatesEveryTap: false,
  keepsFirstMap: true,
  gunName,
  // Reads the roster when called, since there is none yet when the module loads.
  menu: (roster) => ({ mates: roster._otherPlayerList }),
  fallenText: 'battle_fallen',
  voice: { channel: () => teamChannelName('pregroup', gameFBDataModel.masterId) },
  rewardReasons: [18],
  ends: { [S2CMsgDefine.S2C_BATTLE_END_RESPONSE]: 'battleTeamRaid/TeamRaidVictoryPanel' },
};
