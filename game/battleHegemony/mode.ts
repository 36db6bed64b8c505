/** The last one standing wins, with the weapons that he finds, on a map that closes door after door. */
import type { BattleMode } from '../battle/mode';
import { monsterLists, playerLists } from '../battle/usual';
import { PvpMapChangecfg } from '../config/PvpMapChangecfg';
import { PvpMonstercfg } from '../config/PvpMonstercfg';
import { PvpRolecfg } from '../config/PvpRolecfg';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { hegemonyLink } from './hegemonyLink';
import { kills } from './kills';
import { getRankLevelByZx } from './tiers';

export const hegemony: BattleMode = {
  link: hegemonyLink,
  // A phase that moves the players must be known before their moves, which then are leaps.
  order: [
    'mapChanges',
    ...monsterLists,
    'playerInits',
    'playerDies',
    'playerRevives',
    ...playerLists,
    'mapResources',
  ],
  field: {
    tables: { roles: PvpRolecfg, monsters: PvpMonstercfg, skills: {}, phases: PvpMapChangecfg },
    others: 'opponent',
    announcesWeaponLoot: true,
    bossText: (name) => `${name} ${getStringByTag(8500020).trim()}`,
  },
  announcesPlayers: true,
  firstMoveOnly: true,
  sendsOffMap: false,
  confirmsExit: false,
  animatesEveryTap: true,
  gunName: ({ info }) => getStringByTag(info.name),
  afterKillText: kills.countOut,
  ownKill: kills.countKill,
  fallenText: 'battle_fallen',
  rewardReasons: [],
  ends: { [S2CMsgDefine.S2C_SOLDIER_KING_FINISH_RESPONSE]: 'battleHegemony/HegemonyVictoryPanel' },
  atLoad: () => ({ cashZxData: getRankLevelByZx() }),
};
