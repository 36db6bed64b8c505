/** Everybody for himself: against monsters at first, and against each other once the peace has ended. */
import type { BattleMode } from '../battle/mode';
import { bossText, gunName, monsterLists, playerLists } from '../battle/usual';
import { PvepMapChangecfg } from '../config/PvepMapChangecfg';
import { PvepMonstercfg } from '../config/PvepMonstercfg';
import { PvepRolecfg } from '../config/PvepRolecfg';
import { PvepSkillcfg } from '../config/PvepSkillcfg';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { survivalLink } from './survivalLink';

/**
 * The tower mode spreads this object and replaces only field.bossText, voice, rewardReasons and
 * ends, so a change to anything else here, the order of the lists included, reaches the tower as
 * well. The two keys under ends let one mode serve two battles: S2C_FISH_GAME_END_RESPONSE stands
 * for the survival result panel, S2C_BAMBOO_FIGHT_END_RESPONSE for that of the world boss. Another
 * battle that shares this mode needs its own key there.
 */
export const survival: BattleMode = {
  link: survivalLink,
  order: [
    'mapResources',
    ...monsterLists,
    'enemyUnderEnemyAttack',
    'enemySkill',
    'playerInits',
    'playerQuits',
    'playerDies',
    ...playerLists,
    'playerRevives',
    'mapChanges',
  ],
  field: {
    tables: { roles: PvepRolecfg, monsters: PvepMonstercfg, skills: PvepSkillcfg, phases: PvepMapChangecfg },
    others: 'opponent',
    announcesWeaponLoot: false,
    bossText,
  },
  announcesPlayers: true,
  firstMoveOnly: false,
  sendsOffMap: false,
  confirmsExit: true,
  animatesEveryTap: true,
  gunName,
  fallenText: 'battle_fallen',
  voice: {},
  rewardReasons: [24, 31],
  ends: {
    [S2CMsgDefine.S2C_FISH_GAME_END_RESPONSE]: 'battleSingleSurvive/SingleSurviveVictoryPanel',
    [S2CMsgDefine.S2C_BAMBOO_FIGHT_END_RESPONSE]: 'battleWorldBoss/WorldBossVictoryPanel',
  },
};
