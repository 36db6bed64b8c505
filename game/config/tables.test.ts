/** What must hold between the tables. A new table adds a line to `checks`. */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { globSync } from '../../tools/prepare/files';
import { wordings } from '../../tools/prepare/texts';
import { atlases } from '../pictures/atlases';

/**
 * Columns are unknown because every table has its own; the tests count on nothing but the id.
 */
type Row = Record<string, unknown> & { id: number };

/** A column holds one value or a list of them; 0 and the empty name mean none. */
interface Check {
  /**
   * How many ids the table has. Rows that share an id fall together in `byId`, so a doubled id
   * shows here as a row too few.
   */
  rows: number;
  /** Columns that hold text tags. */
  texts?: string[];
  /** Columns that hold sound tags, beside those that are named for it. */
  sounds?: string[];
  /** Columns that name a frame, with the atlas. */
  frames?: Record<string, string>;
  /** Columns that name items together: the kinds, the ids, and the lists that run along with them. */
  items?: string[];
  /** Columns that hold ids of another table. */
  refers?: Record<string, string>;
}

/**
 * Any column with one of these words in its name holds sound tags without being listed.
 * `remove_sound` is left out because it holds ids of `map_sourcecfg`, which `phases` checks
 * instead.
 */
const soundColumn = /^(?!remove_sound$).*(sound|music|injury)/;
/**
 * These five are keys of `atlases`, under which `isFrame` looks up the list of frames.
 */
const itemAtlas = 'image/itemIcon/itemPlist';
const moneyAtlas = 'image/itemIcon/numericvaluePlist';
const armsAtlas = 'image/itemIcon/armsPlist';
const chapterAtlas = 'image/battle/battleLoneHero/bg';
const trainingAtlas = 'image/trainingbase/trainingbasePlist';
/**
 * The names that `triples` gives its lists by default. Tables with further lists spread this one
 * and add their own.
 */
const items = ['types ids counts'];

/**
 * This and the next four are columns that several tables share, to be spread into their checks.
 * Spreading replaces whole keys: a table that gave its own `texts` behind `...monsters` would no
 * longer have its `name` checked.
 */
const monsters = { texts: ['name'] };
const role = {
  sounds: [
    'change_lift',
    'change_right',
    'change_others',
    'distance_lift',
    'distance_right',
    'distance_others',
    'admission',
  ],
};
/**
 * `play_tts` holds text tags despite its name, and no word in it makes `soundColumn` take it for a
 * sound.
 */
const phases = {
  texts: ['play_tts'],
  refers: { battle_id: 'map_picAndWallcfg', remove_sound: 'map_sourcecfg' },
};
/**
 * A battle goes by the id of its map, so the id itself must be a row of `map_picAndWallcfg`.
 */
const battles = { texts: ['difficulty_id'], refers: { id: 'map_picAndWallcfg' } };
const arms = { texts: ['name', 'characteristicnameid'], refers: { characteristicid: 'ArmsSkillcfg' } };

/**
 * The names must be those under which `tables` collects the rows. The count is a number by hand,
 * not derived, so that a change in a listing or a range has to be confirmed here:
 * `map_picAndWallcfg` has 5 + 5 + 1 + 1 + 1000 = 1012.
 */
const checks: Record<string, Check> = {
  ArmsSkillMapcfg: { rows: 80, texts: ['describe'] },
  ArmsSkillcfg: { rows: 80, texts: ['skill_name', 'describe', 'describe1'] },
  ArmsSuitcfg: {
    rows: 160,
    texts: ['Suit_name'],
    refers: { iconid: 'Suitcfg', demand_id: 'armscfg', effect_id: 'ArmsSkillcfg' },
  },
  ClosureReasoncfg: { rows: 5, texts: ['reason'] },
  ConsumingPropscfg: { rows: 7 },
  ErrorCodecfg: { rows: 74, texts: ['text_id'] },
  FamilyNamecfg: { rows: 415 },
  FbMatchcfg: { rows: 5, refers: { id: 'map_picAndWallcfg' } },
  FemaleNamecfg: { rows: 430 },
  FishMatchcfg: { rows: 5, refers: { id: 'map_picAndWallcfg' } },
  Gachacfg: {
    rows: 169,
    items: [
      'types1 ids1 counts1',
      'types2 ids2 counts2',
      'pools1types pools1ids pools1counts showprobability1',
      'pools2types pools2ids pools2counts showprobability2',
      'showtypes showids showcounts',
      'ttstypes ttsids',
    ],
  },
  GameParamscfg: { rows: 22 },
  GdCampaigncfg: {
    rows: 10,
    texts: ['name'],
    frames: { Campaign_bg1: chapterAtlas },
    refers: {
      opening_condition: 'GdStagecfg',
      screening_begin: 'GdStagecfg',
      screening_finish: 'GdStagecfg',
    },
  },
  GdStagecfg: {
    rows: 100,
    texts: ['name', 'describe', 'arm_services'],
    frames: { stage_bg1: chapterAtlas, map_base: 'map/GDBackGround' },
    items: [
      'show_first_pass_type show_first_pass_id',
      'Elite_first_pass_type Elite_first_pass_id',
      'show_clearance_pass_type show_clearance_pass_id',
      'Elite_clearance_pass_type Elite_clearance_pass_id',
      'mopup_show_type mopup_show_id mopup_show_number',
      'mopup_Elite_type mopup_Elite_id mopup_Elite_number',
    ],
    refers: {
      front_id: 'GdStagecfg',
      next_id: 'GdStagecfg',
      ordinary_battle_field_id: 'PveBattlecfg',
      Elite_battlefield: 'PveBattlecfg',
    },
  },
  Gd_rolecfg: { rows: 1 },
  InvitationTaskTimecfg: { rows: 1142 },
  InvitationTaskcfg: { rows: 5710, items, refers: { task_id: 'InvitationTaskTimecfg' } },
  ItemCommoncfg: { rows: 65, texts: ['name', 'des'], frames: { icon: itemAtlas } },
  ItemPackagecfg: { rows: 72, texts: ['name', 'des'], frames: { icon: itemAtlas } },
  ItemPiececfg: { rows: 5, texts: ['name', 'des'] },
  ItemSelectcfg: { rows: 5, texts: ['name', 'des'], items },
  LongRoundcfg: { rows: 780, items: ['types ids counts weights', 'cost_types cost_ids cost_counts'] },
  Longcfg: { rows: 156 },
  Mailcfg: { rows: 124, items: ['types ids count'] },
  MaleNamecfg: { rows: 376 },
  Medalcfg: { rows: 2, texts: ['name'], frames: { icon: 'image/itemIcon/medaliconPlist' } },
  Memescfg: {
    rows: 18,
    texts: ['describe'],
    sounds: ['china'],
    frames: { icon: 'image/itemIcon/memesPlist' },
  },
  PrivilegeCardcfg: { rows: 2, items: ['types2 ids2 counts2'] },
  PveBattlecfg: { rows: 200 },
  PveGroupBattlecfg: { rows: 5, ...battles },
  PveGroupMonstercfg: { rows: 65, ...monsters },
  PveGroupRolecfg: { rows: 1, ...role },
  PveUnitcfg: { rows: 75, ...monsters },
  PvepBattlecfg: { rows: 1006, ...battles },
  PvepMapChangecfg: { rows: 1011, ...phases },
  PvepMonstercfg: { rows: 54, ...monsters, refers: { skillid: 'PvepSkillcfg' } },
  PvepRolecfg: { rows: 1, ...role },
  PvepSkillcfg: { rows: 20 },
  PvpArmsSuitcfg: { rows: 46, refers: { demand_id: 'PvpArmscfg' } },
  PvpArmsSuitparametercfg: { rows: 450, texts: ['name'], refers: { effect_id: 'ArmsSkillcfg' } },
  PvpArmscfg: { rows: 18, ...arms, frames: { icon: 'image/battle/droparmPlist', icon1: armsAtlas } },
  PvpMapChangecfg: { rows: 42, ...phases },
  PvpMonstercfg: { rows: 16, ...monsters },
  PvpRolecfg: { rows: 1, ...role },
  RankRewardcfg: { rows: 4, refers: { mail: 'Mailcfg' } },
  Rechargecfg: { rows: 32, texts: ['name', 'des'], frames: { icon: moneyAtlas }, items: ['types ids count'] },
  ShopCommoncfg: { rows: 61, items: ['types1 ids1 num1', 'types2 ids2 num2'] },
  ShopMysterycfg: { rows: 46, items: ['types1 ids1 count1', 'types2 ids2 count2'] },
  ShopPointscfg: { rows: 16, items: ['types1 ids1 num1', 'types2 ids2 num2'] },
  ShopTimercfg: { rows: 1538, items: [...items, 'costType costId costCount'] },
  Suitcfg: { rows: 4, frames: { icon: 'image/equip/skillPlist' } },
  TaskAchievecfg: { rows: 163, texts: ['des'], items, refers: { param2: 'GdStagecfg' } },
  TaskDailycfg: { rows: 10, texts: ['des'], items },
  TaskMonthPrizecfg: { rows: 45 },
  TowerFirstRewardcfg: { rows: 284, items, refers: { id: 'Towercfg' } },
  Towercfg: {
    rows: 1000,
    texts: ['describe'],
    items: ['reward_type reward_id'],
    refers: { battle_id: 'PvepBattlecfg' },
  },
  TrainingAdvancedLevelcfg: { rows: 200, items, refers: { next: 'TrainingAdvancedLevelcfg' } },
  TrainingAdvancedcfg: { rows: 2, texts: ['name', 'des'], frames: { icon: trainingAtlas } },
  Trainingcfg: {
    rows: 8,
    texts: ['name'],
    frames: { icon: trainingAtlas },
    items: [...items, 'types1 ids1 counts1'],
  },
  Traininglvcfg: { rows: 262 },
  Zelvor_armscfg: { rows: 6, texts: ['describe', 'obtain', 'use'], refers: { id: 'armscfg' } },
  armscfg: {
    rows: 23,
    texts: ['name', 'des1'],
    frames: { icon: armsAtlas, icon1: armsAtlas },
    refers: { part: 'componentcfg' },
  },
  armslevelcfg: { rows: 125, ...arms, items },
  arsenalscfg: { rows: 5, items: ['types1 ids1 counts1'], refers: { ids: 'armscfg' } },
  clientRankRewardcfg: { rows: 70, texts: ['name'], items },
  componentcfg: { rows: 57, texts: ['name'], frames: { icon: 'image/itemIcon/componentPlist' } },
  componentlevelcfg: { rows: 2415, texts: ['name'], items },
  fieldMaps: { rows: 14 },
  guidecfg: { rows: 47, texts: ['text'], refers: { nextStep: 'guidecfg' } },
  illustratecfg: { rows: 192, texts: ['items', 'des', 'audiodes'], sounds: ['audio'] },
  levelcfg: { rows: 100, texts: ['name'], frames: { icon1: 'image/battle/junxianPlist' } },
  map_areacfg: { rows: 17, sounds: ['area'] },
  map_partcfg: { rows: 122, texts: ['name'], refers: { mao_id: 'map_picAndWallcfg' } },
  map_picAndWallcfg: {
    rows: 1012,
    sounds: ['map_bgm'],
    frames: { mapPic: 'map/backgoundPIc' },
    refers: { maptest: 'fieldMaps' },
  },
  map_regioncfg: { rows: 22, texts: ['name'] },
  map_sourcecfg: { rows: 107, sounds: ['source'] },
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

/**
 * Filled once while the module loads, before any test runs, and only read from then on.
 */
const tables: Record<string, Record<string, Row>> = {};
for (const file of globSync('game/config/*.ts')) {
  // Cuts "game/config/levelcfg.ts" down to "levelcfg", which serves as the name of the module, of
  // its export and of the check.
  const name = file.slice('game/config/'.length, -'.ts'.length);
  // Helpers and tests have no table under their own name, and neither has `unread`, which holds
  // many small ones. A new file of helpers must be added here, or its entry would be undefined and
  // counting its rows would throw.
  if (!/^(rows|numbers|ranges|unread|buildChannels)$|\.test$/.test(name))
    tables[name] = (await import(`./${name}`))[name];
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
/** The arm in the choice packages that nobody can pick, the wheel's blank, and a price of nothing. */
const noItems = new Set(['3:300001', '-1:-1', '0:0']);

/**
 * Tags are kept as strings, so numbers from the tables and digits cut from source text can both be
 * looked up. Only the English wordings are asked; a tag that another language lacks does not show
 * here.
 */
const english = new Set(wordings('english').map(({ tag }) => tag));
const isText = (tag: unknown) => english.has(String(tag));
/**
 * Takes the table first, so that the result can be handed on as a check of one id. A table that
 * does not exist counts as empty, which turns a wrong name into missing ids instead of an
 * exception; `isItem` relies on this for kinds without a table.
 */
const isKey = (table: string) => (id: unknown) => String(id) in (tables[table] ?? {});
const isFrame = (atlas: string) => (frame: unknown) => atlases[atlas].includes(String(frame));

/**
 * Whether a kind and an id name something that can be shown.
 */
function isItem(kind: number, id: number): boolean {
  // Amounts need both a name and a picture: for "1:3" the text 3 and the frame "numb3".
  if (kind === 1) return isText(id) && isFrame(moneyAtlas)(`numb${id}`);
  // The kinds -1 and 0 are not in `kinds`, so `isKey` finds nothing for them and `noItems`
  // decides.
  return isKey(kinds[kind])(id) || noItems.has(`${kind}:${id}`);
}

/**
 * Yields one line for each fault and nothing for a whole row. Columns that a check leaves out
 * default to none.
 */
function* faultsOf(row: Row, { texts = [], sounds = [], frames = {}, refers = {}, items = [] }: Check) {
  // Makes a list of whatever a column holds: 5 becomes [5], [2, 2] stays as it is, and a column
  // that the row lacks becomes []. A misspelt column in `checks` therefore reports nothing. The
  // cast is for the compiler only, as frames are strings.
  const valuesOf = (column: string) => [row[column] ?? []].flat() as number[];
  // Looked for in each row anew, since the rows of a table need not have the same columns.
  const soundColumns = [...sounds, ...Object.keys(row).filter((column) => soundColumn.test(column))];
  // Brings four sorts of checks into one form, a column and the question to ask of its values, so
  // that a single loop can do them all.
  const named = [
    ...texts.map((column) => ({ column, exists: isText })),
    ...soundColumns.map((column) => ({ column, exists: isKey('whole_soundcfg') })),
    ...Object.entries(frames).map(([column, atlas]) => ({ column, exists: isFrame(atlas) })),
    ...Object.entries(refers).map(([column, table]) => ({ column, exists: isKey(table) })),
  ];
  for (const { column, exists } of named) {
    for (const value of valuesOf(column)) if (value && !exists(value)) yield `${column} ${value}`;
  }
  for (const columns of items) {
    // The order of the names counts: kinds first, ids second, and behind them any number of lists
    // that are only measured, such as counts, weights or probabilities.
    const [types, ids, ...others] = columns.split(' ').map(valuesOf);
    if ([ids, ...others].some(({ length }) => length !== types.length)) yield `${columns} of unequal length`;
    // Goes on even after unequal lengths. Where the ids are the shorter list, the places without
    // one are reported as well, as "item 2:undefined".
    for (const [place, kind] of types.entries())
      if (!isItem(kind, ids[place])) yield `item ${kind}:${ids[place]}`;
  }
}

test('every table is checked, and whole', () => {
  const sizes = Object.entries(tables).map(([name, rows]) => [name, Object.keys(rows).length]);
  // Compared as objects, so the order of files and checks does not matter. A table without a
  // check, a check without a table and a wrong count each make a difference.
  assert.deepEqual(
    Object.fromEntries(sizes),
    Object.fromEntries(Object.entries(checks).map(([name, { rows }]) => [name, rows])),
  );
});

test('what the rows name exists', () => {
  // Goes by `checks`, not by `tables`. A fault reads like "levelcfg 3: name 1800003": table, row,
  // column, value.
  const missing = Object.entries(checks).flatMap(([name, check]) =>
    Object.entries(tables[name]).flatMap(([id, row]) =>
      Array.from(faultsOf(row, check), (fault) => `${name} ${id}: ${fault}`),
    ),
  );
  // Comparing the whole list with an empty one shows all faults in one run, not just the first.
  assert.deepEqual(missing, []);
});

test('the tags and ids that the code names exist', () => {
  // A number passes if any one of these knows it. When code begins to name ids of a further table,
  // that table belongs in this list.
  const known = [isText, ...['whole_soundcfg', 'ItemCommoncfg', 'ItemPackagecfg', 'GdStagecfg'].map(isKey)];
  // Searches the source as plain text, comments and strings included. It takes whole numbers of
  // six to eight digits: 700005 is looked up, while 1000000, digits behind "#" or a point, and
  // numbers written with underscores are passed over.
  const missing = globSync('game/**/*.ts')
    .filter((file) => !/\/(config|devtools)\/|(\.test|\.generated|_pb)\.ts$/.test(file))
    .flatMap((file) =>
      // Round numbers and rows of nines are sums, times and bounds.
      (readFileSync(file, 'utf8').match(/(?<![#.])\b\d{6,8}(?<!000|999)\b/g) ?? [])
        .filter((number) => !known.some((exists) => exists(number)))
        .map((number) => `${file}: ${number}`),
    );
  assert.deepEqual(missing, []);
});

test('levels have no gap, and only the last costs nothing', () => {
  // The ids of these tables end in three digits for the level, as `levelKey` makes them, so
  // neighbouring levels of one owner have neighbouring ids.
  for (const name of ['armslevelcfg', 'componentlevelcfg']) {
    for (const row of Object.values(tables[name])) {
      const isLast = !(row.id + 1 in tables[name]);
      // A price can have several parts, and all of them must be 0. An empty list counts as free
      // too.
      const free = (row.counts as number[]).every((count) => count === 0);
      // Holds both ways: a free level in the middle fails, and so does a last level with a price.
      assert.equal(free, isLast, `${name} ${row.id}`);
      // Each level but the first needs the one before it. If level 3 were missing, level 2 would
      // pass for the last one above, and level 4 would fail here.
      assert.ok(row.id % 1000 === 1 || row.id - 1 in tables[name], `${name} ${row.id}`);
    }
  }
});
