/** Rows that are made by rules, held against values written out by hand. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { map_areacfg } from '../map_areacfg';
import { map_partcfg } from '../map_partcfg';
import { map_picAndWallcfg } from '../map_picAndWallcfg';
import { map_sourcecfg } from '../map_sourcecfg';
import { PveGroupMonstercfg } from '../PveGroupMonstercfg';
import { PvepMonstercfg } from '../PvepMonstercfg';
import { PvpArmscfg } from '../PvpArmscfg';
import { PvpArmsSuitcfg } from '../PvpArmsSuitcfg';
import { PvpArmsSuitparametercfg } from '../PvpArmsSuitparametercfg';
import { PvpMapChangecfg } from '../PvpMapChangecfg';
import { PvpMonstercfg } from '../PvpMonstercfg';
import * as unread from '../unread';

/**
 * Each pair is a built row and the few of its fields that were worked out by hand. A sample earns
 * its place where a rule bends: 13007 is group 3, kind 7, a figure whose `foot_music` is 0, so its
 * speed is 0 although `pace[3]` is 23, while its reach stays 210 because only group 0 is cut to
 * 200. 12004 is group 2, kind 4: speed `pace[2]`, 19, and name 8600001 + 300 + 2.
 */
const samples: [row: object, values: object][] = [
  [map_picAndWallcfg[50011], { maptest: 50001, mapPic: 'bg50001', mapWall: 'wall50001' }],
  [map_picAndWallcfg[50020], { maptest: 50010, mapPic: 'bg50010', mapWall: 'wall50002' }],
  [map_areacfg.jinshudi, { area: 810009 }],
  [map_areacfg.dalishilu, { area: 810007 }],
  [map_sourcecfg.baohuqu_10001, { source: 820040 }],
  [map_sourcecfg.chuanghu2_20001, { source: 821036 }],
  [map_partcfg[4000005], { mao_id: 40001, name: 8520034, xposition: 2175, yposition: 1825 }],
  [map_partcfg[5007001], { mao_id: 50007, name: 8520035, xposition: 200, yposition: 525 }],
  [PveGroupMonstercfg[10003], { speed: 0, patrol: [0], att_distance: 200, foot_music: 300017 }],
  [PveGroupMonstercfg[12004], { speed: 19, att_distance: 160, Affected_sound: 300041, name: 8600303 }],
  [PveGroupMonstercfg[12104], { speed: 24, att_distance: 55, skillid1: 10007, name: 8601103 }],
  [PvepMonstercfg[13007], { speed: 0, att_distance: 210, non_combat_music: 320006 }],
  [PvepMonstercfg[13106], { type: 3, speed: 28, amplify: 160, stall_time: [1000, 2000] }],
  [PvepMonstercfg[11108], { type: 2, bt_distance: 500, skillid: [20011], name: 8500055 }],
  [PvpMonstercfg[10202], { name: 8601403, amplify: 110, firing_ratemin: 10000 }],
  [
    PvpMapChangecfg[10205],
    { time: 840, play_tts: 8500045, appear_door: ['wallDoor30001_1', 'wallDoor30001_3'] },
  ],
  [PvpMapChangecfg[10502], { map_id: 1050302, time: 300, play_tts: 8500046, move_player: 1 }],
  [PvpMapChangecfg[10306], { time: 900, play_tts: 8500048, play_sound: 200038 }],
  [PvpArmscfg[11005], { characteristicid: 1001001, characteristicid_sound: 100013, kill_sound: 119007 }],
  [PvpArmscfg[13005], { type: 3, characteristicid: 1201001, icon: 'arms_P76', overheat: 40 }],
  [PvpArmsSuitcfg[10010], { demand_id: [11002, 12003, 13002, 14003] }],
  [PvpArmsSuitcfg[20130], { demand_id: [11003, 12002, 13005, 14002] }],
  [PvpArmsSuitcfg[30430], { demand_id: [11001, 12003, 13004, 14001] }],
  [PvpArmsSuitparametercfg[1011009], { effect_id: [2001009, 2301008], name: 2310109 }],
  [PvpArmsSuitparametercfg[3023010], { effect_id: [2201006, 2301004], name: 2310306 }],
  [PvpArmsSuitparametercfg[4001005], { effect_id: [2301002], name: 2310402 }],
  [unread.PveGroupAreacfg[20], { map_id: 10005, monster_number: 8 }],
  [unread.PveGroupAreacfg[109], { map_id: 20005, monster_number: 50 }],
  [unread.PvepAreacfg[2800], { map_id: 51000, monster_number: 1 }],
];

// The loop ends at the first row that differs, so samples after it stay unchecked until that one
// agrees.
test("the rules of the field's tables give the rows that servers count on", () => {
  // The hand-written values are laid over a copy of the row, so fields that a sample leaves out
  // are compared with themselves and only the named ones can fail. An id that its table lacks
  // fails too: undefined spreads to nothing, and what remains is an object that undefined does not
  // equal. Comparison is strict, so '16' is not 16, and an array must agree in length and order.
  for (const [row, values] of samples) assert.deepEqual(row, { ...row, ...values });
});
