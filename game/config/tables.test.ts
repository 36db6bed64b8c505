/** What must hold between the tables. A new table adds a line to `checks`. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { globSync } from '../../tools/prepare/files';
import { wordings } from '../../tools/prepare/texts';
import { atlases } from '../pictures/atlases';

type Row = Record<string, unknown> & { id: number };

interface Check {
  rows: number;
  /** Columns that hold text tags; 0 means none. */
  texts?: string[];
  /** Columns that hold sound tags; 0 means none. */
  sounds?: string[];
  /** Columns that name a frame, with the atlas. */
  frames?: Record<string, string>;
  /** Columns of kinds, ids and counts. */
  items?: [kinds: string, ids: string, counts: string];
  /** Columns that hold ids of another table; 0 means none. */
  refers?: Record<string, string>;
}

const itemAtlas = 'image/itemIcon/itemPlist';
const items: Check['items'] = ['types', 'ids', 'counts'];

const monsters = {
  texts: ['name'],
  sounds: ['shooting_sound', 'Affected_sound', 'die_music', 'foot_music', 'non_combat_music', 'pant_music'],
};
const phases = { texts: ['play_tts'], sounds: ['play_sound'], refers: { battle_id: 'map_picAndWallcfg' } };
const battles = { texts: ['difficulty_id'], refers: { id: 'map_picAndWallcfg' } };

const checks: Record<string, Check> = {
  ArmsSkillMapcfg: { rows: 80, texts: ['describe'] },
  ArmsSkillcfg: { rows: 80, texts: ['skill_name', 'describe', 'describe1'] },
  ArmsSuitcfg: { rows: 160, texts: ['Suit_name'], refers: { iconid: 'Suitcfg' } },
  ClosureReasoncfg: { rows: 5, texts: ['reason'] },
  ConsumingPropscfg: { rows: 7 },
  ErrorCodecfg: { rows: 74, texts: ['text_id'] },
  FamilyNamecfg: { rows: 415 },
  FbMatchcfg: { rows: 5 },
  FemaleNamecfg: { rows: 430 },
  FishMatchcfg: { rows: 5 },
  GameParamscfg: { rows: 22 },
  GdCampaigncfg: {
    rows: 10,
    texts: ['name'],
    frames: { Campaign_bg1: 'image/battle/battleLoneHero/bg' },
    refers: {
      opening_condition: 'GdStagecfg',
      screening_begin: 'GdStagecfg',
      screening_finish: 'GdStagecfg',
    },
  },
  GdStagecfg: {
    rows: 100,
    texts: ['name', 'describe'],
    sounds: ['ambient_sound'],
    items: ['mopup_show_type', 'mopup_show_id', 'mopup_show_number'],
    refers: {
      front_id: 'GdStagecfg',
      next_id: 'GdStagecfg',
      ordinary_battle_field_id: 'PveBattlecfg',
      Elite_battlefield: 'PveBattlecfg',
    },
  },
  Gd_rolecfg: { rows: 1, sounds: ['tunnel_speed_sound', 'first_person_injury'] },
  InvitationTaskTimecfg: { rows: 1142 },
  InvitationTaskcfg: { rows: 5710, items, refers: { task_id: 'InvitationTaskTimecfg' } },
  ItemCommoncfg: { rows: 65, texts: ['name', 'des'], frames: { icon: itemAtlas } },
  ItemPackagecfg: { rows: 72, texts: ['name', 'des'], frames: { icon: itemAtlas } },
  ItemPiececfg: { rows: 5, texts: ['name', 'des'] },
  ItemSelectcfg: { rows: 5, texts: ['name', 'des'], items },
  Mailcfg: { rows: 124, items: ['types', 'ids', 'count'] },
  MaleNamecfg: { rows: 376 },
  Medalcfg: { rows: 2, texts: ['name'], frames: { icon: 'image/itemIcon/medaliconPlist' } },
  Memescfg: {
    rows: 18,
    texts: ['describe'],
    sounds: ['china'],
    frames: { icon: 'image/itemIcon/memesPlist' },
  },
  PrivilegeCardcfg: { rows: 2, items: ['types2', 'ids2', 'counts2'] },
  PveBattlecfg: { rows: 200 },
  PveUnitcfg: {
    rows: 75,
    sounds: ['birth_sound', 'foot_sound', 'attack_sound1', 'attack_hit_sound', 'dead_sound', 'skill_sound'],
  },
  PveGroupBattlecfg: { rows: 5, ...battles },
  PveGroupMonstercfg: { rows: 65, ...monsters },
  PveGroupRolecfg: { rows: 1 },
  PvepBattlecfg: { rows: 1006, ...battles },
  PvepMapChangecfg: { rows: 1011, ...phases },
  PvepMonstercfg: { rows: 54, ...monsters },
  PvepRolecfg: { rows: 1 },
  PvepSkillcfg: { rows: 20, sounds: ['sound'] },
  PvpArmsSuitcfg: { rows: 46 },
  PvpArmsSuitparametercfg: { rows: 450 },
  PvpArmscfg: {
    rows: 18,
    texts: ['name'],
    sounds: ['remote_sound', 'remote_other_sound', 'change_clip_sound', 'change_clip_sound1', 'kill_sound'],
    frames: { icon: 'image/battle/droparmPlist' },
  },
  PvpMapChangecfg: { rows: 42, ...phases },
  PvpMonstercfg: { rows: 16, ...monsters },
  PvpRolecfg: { rows: 1 },
  RankListcfg: { rows: 0 },
  RankRewardcfg: { rows: 4 },
  Rechargecfg: { rows: 32, items: ['types', 'ids', 'count'] },
  Suitcfg: { rows: 4, frames: { icon: 'image/equip/skillPlist' } },
  TaskAchievecfg: { rows: 163, texts: ['des'], items, refers: { param2: 'GdStagecfg' } },
  ShopCommoncfg: { rows: 61, items: ['types2', 'ids2', 'num2'] },
  ShopMysterycfg: { rows: 46, refers: { ids1: 'ItemCommoncfg' } },
  ShopPointscfg: { rows: 16 },
  ShopMysteryRandomcfg: { rows: 0 },
  ShopTimercfg: { rows: 1538, items: ['costType', 'costId', 'costCount'] },
  Gachacfg: { rows: 169, items: ['pools1types', 'pools1ids', 'pools1counts'] },
  Longcfg: { rows: 156 },
  LongRoundcfg: { rows: 780, items: ['cost_types', 'cost_ids', 'cost_counts'] },
  clientRankRewardcfg: { rows: 70, texts: ['name'], items },
  TaskDailycfg: { rows: 10, texts: ['des'], items },
  TaskMonthPrizecfg: { rows: 45 },
  TrainingAdvancedLevelcfg: { rows: 200, items, refers: { next: 'TrainingAdvancedLevelcfg' } },
  TrainingAdvancedcfg: { rows: 2, texts: ['name', 'des'] },
  Traininglvcfg: { rows: 262 },
  Zelvor_armscfg: { rows: 6, texts: ['describe', 'obtain', 'use'], sounds: ['sound_id'] },
  TowerFirstRewardcfg: { rows: 284, items },
  Towercfg: { rows: 1000, texts: ['describe'], items: ['reward_type', 'reward_id', 'reward_id'] },
  Trainingcfg: { rows: 8, texts: ['name'], items },
  armscfg: {
    rows: 23,
    texts: ['name', 'des1'],
    frames: { icon: 'image/itemIcon/armsPlist', icon1: 'image/itemIcon/armsPlist' },
  },
  armslevelcfg: {
    rows: 125,
    texts: ['characteristicnameid'],
    items,
    sounds: ['remote_sound', 'remote_other_sound', 'clip_null_sound', 'change_clip_sound', 'role_sound'],
  },
  arsenalscfg: { rows: 5, items: ['types1', 'ids1', 'counts1'], refers: { ids: 'armscfg' } },
  componentcfg: { rows: 57, texts: ['name'], frames: { icon: 'image/itemIcon/componentPlist' } },
  componentlevelcfg: { rows: 2415, items },
  fieldMaps: { rows: 14 },
  guidecfg: { rows: 47, texts: ['text'], refers: { nextStep: 'guidecfg' } },
  illustratecfg: { rows: 192, texts: ['items', 'des', 'audiodes'], sounds: ['audio'] },
  map_areacfg: { rows: 17, sounds: ['area'] },
  map_partcfg: { rows: 122, texts: ['name'], refers: { mao_id: 'map_picAndWallcfg' } },
  map_picAndWallcfg: { rows: 1012, sounds: ['map_bgm'], refers: { maptest: 'fieldMaps' } },
  map_regioncfg: { rows: 22, texts: ['name'] },
  map_sourcecfg: { rows: 107, sounds: ['source'] },
  levelcfg: { rows: 100, texts: ['name'], frames: { icon1: 'image/battle/junxianPlist' } },
  ranklevelcfg: {
    rows: 229,
    texts: ['name', 'rankname'],
    frames: { icon1: 'image/battle/RankPlist' },
    refers: { mail: 'Mailcfg' },
  },
  regionalcfg: { rows: 197, texts: ['describe'] },
  whitelistcfg: { rows: 149 },
  whole_soundcfg: { rows: 551 },
};

const tables: Record<string, Record<string, Row>> = {};
for (const file of globSync('game/config/*.ts')) {
  const name = file.slice('game/config/'.length, -'.ts'.length);
  if (!/^(rows|numbers|ranges|unread)$|\.test$/.test(name)) tables[name] = (await import(`./${name}`))[name];
}

/** By the kind that an item names; kind 1 are amounts without a table. */
const kinds: Record<number, string> = {
  2: 'ItemCommoncfg',
  3: 'armscfg',
  4: 'ItemPackagecfg',
  5: 'ItemSelectcfg',
  6: 'ItemPiececfg',
  7: 'PrivilegeCardcfg',
  9: 'Medalcfg',
};
/** The choice packages offer an arm that nobody can pick. */
const unknownItems = new Set(['3:300001']);

test('every table is checked, and whole', () => {
  const sizes = Object.entries(tables).map(([name, rows]) => [name, Object.keys(rows).length]);
  assert.deepEqual(
    Object.fromEntries(sizes),
    Object.fromEntries(Object.entries(checks).map(([name, { rows }]) => [name, rows])),
  );
});

test('what the rows name exists', () => {
  const english = new Set(wordings('english').map(({ tag }) => tag));
  const missing: string[] = [];
  for (const [name, check] of Object.entries(checks)) {
    for (const row of Object.values(tables[name] ?? {})) {
      const expect = (there: boolean, what: string) => there || missing.push(`${name} ${row.id}: ${what}`);
      for (const column of check.texts ?? [])
        expect(!row[column] || english.has(String(row[column])), `text ${row[column]}`);
      for (const column of check.sounds ?? []) {
        expect(!row[column] || String(row[column]) in tables.whole_soundcfg, `sound ${row[column]}`);
      }
      for (const [column, atlas] of Object.entries(check.frames ?? {})) {
        expect(!row[column] || atlases[atlas].includes(String(row[column])), `frame ${row[column]}`);
      }
      for (const [column, other] of Object.entries(check.refers ?? {})) {
        expect(!row[column] || String(row[column]) in tables[other], `${other} ${row[column]}`);
      }
      const [types, ids, counts] = (check.items ?? []).map((column) => row[column] as number[]);
      expect(ids?.length === types?.length && counts?.length === types?.length, 'lists of unequal length');
      types?.forEach((kind, place) => {
        const there = kind === 1 || String(ids[place]) in (tables[kinds[kind]] ?? {});
        expect(there || unknownItems.has(`${kind}:${ids[place]}`), `item ${kind}:${ids[place]}`);
      });
    }
  }
  assert.deepEqual(missing, []);
});

test('levels have no gap, and only the last costs nothing', () => {
  for (const name of ['armslevelcfg', 'componentlevelcfg']) {
    for (const row of Object.values(tables[name])) {
      const isLast = !(row.id + 1 in tables[name]);
      const free = (row.counts as number[]).every((count) => count === 0);
      assert.equal(free, isLast, `${name} ${row.id}`);
      assert.ok(row.id % 1000 === 1 || row.id - 1 in tables[name], `${name} ${row.id}`);
    }
  }
});
