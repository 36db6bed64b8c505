/** The stages of the Lone Hero, in the order in which they are played. */
import { GdCampaigncfg } from './GdCampaigncfg';
import { byId, listed, range, triples } from './rows';

/** Alike in all stages, and read by nothing. */
const unread = {
  begin_cg: 0,
  fail_cg: 0,
  background_sound: 700002,
  fail_sound: 500004,
  win_sound1: 500001,
  win_sound2: 500002,
  win_sound3: 500003,
};

export interface StageRow extends Readonly<typeof unread> {
  /** The chapter, then the stage within it with two digits: 1000204 is stage 4 of chapter 2. */
  id: number;
  /** The stages before and after it; 0 at the ends. */
  front_id: number;
  next_id: number;
  name: number;
  /** Its part of the story. */
  describe: number;
  /** Its picture in the list, and the one behind the battle. */
  stage_bg1: string;
  map_base: string;
  ambient_sound: number;
  /** The names of the enemies that are met here. */
  arm_services: number[];

  // The rest stands twice, for the normal difficulty and for the elite; `termsOf` picks one.
  ordinary_battle_field_id: number;
  Elite_battlefield: number;
  ordinary_firepower: number;
  Elite_firepower: number;
  /** The energy that a start takes. */
  ordinary_need_health: number;
  Elite_need_health: number;
  /** What the first clear brings, then what every clear does. */
  show_first_pass_type: number[];
  show_first_pass_id: number[];
  Elite_first_pass_type: number[];
  Elite_first_pass_id: number[];
  show_clearance_pass_type: number[];
  show_clearance_pass_id: number[];
  Elite_clearance_pass_type: number[];
  Elite_clearance_pass_id: number[];
  /** What a sweep costs: the ticket, then energy. */
  mopup_show_type: number[];
  mopup_show_id: number[];
  mopup_show_number: number[];
  mopup_Elite_type: number[];
  mopup_Elite_id: number[];
  mopup_Elite_number: number[];
}

/** A line a chapter: its ambience, then stage by stage a digit for each kind of enemy. */
const chapters = listed(`
200034 1 1 2 12 13 13
200031 12 13 13 12 23 14 23 14
200032 13 14 134 12 14 134 23 24 134 123
200030 12 134 123 12 23 134 13 134
200033 14 134 15 14 23 24 134 123 134 135
200034 25 123 134 235 123 123 134 235 1 123 14 134
200032 35 134 123 24 134 235 134 12 123 235 24 235
200031 145 123 134 23 134 235 24 135 245 345
200030 13 124 35 234 145 24 135 235 124 345 245 135
200033 145 23 134 245 35 124 235 345 24 135 245 345
`);

const ids = Object.values(GdCampaigncfg).flatMap((chapter) =>
  range(chapter.screening_begin, chapter.screening_finish),
);

export const GdStagecfg: Record<number, StageRow> = byId(ids.map(stage));

function stage(id: number, before: number): StageRow {
  const chapter = Math.floor(id / 100);
  const [ambience, ...enemies] = chapters[chapter - 10001];
  // The three guns of one class, or the three armours; the classes take turns.
  const arms = 201000 + (before % 4) * 1000;
  const firstPass = [arms + 1, arms + 2, arms + 3];
  return {
    id,
    front_id: ids[before - 1] ?? 0,
    next_id: ids[before + 1] ?? 0,
    name: id - 300000,
    describe: id - 280000,
    stage_bg1: `Campaign${chapter}`,
    map_base: `map_pvebase_${(before % 5) + 1}`,
    ambient_sound: Number(ambience),
    arm_services: Array.from(enemies[(id % 100) - 1], (kind) => 8001000 + Number(kind)),
    ordinary_battle_field_id: id + 4000000,
    Elite_battlefield: id + 5000000,
    ordinary_firepower: 2000 * (before + 1),
    Elite_firepower: 3200 * (before + 1),
    ordinary_need_health: 5,
    Elite_need_health: 10,
    show_first_pass_type: [2, 2, 2],
    show_first_pass_id: firstPass,
    Elite_first_pass_type: [2, 2, 2],
    Elite_first_pass_id: firstPass,
    show_clearance_pass_type: [2, 2, 2],
    show_clearance_pass_id: [0, 5, 10].map((gun) => component(before) + gun),
    Elite_clearance_pass_type: [2, 2, 1],
    Elite_clearance_pass_id: [arms + [1, 1, 2, 3][Math.floor(before / 4) % 4], 205001 + (before % 18), 3],
    ...triples('2:206005x1 1:4x5', 'mopup_show_type', 'mopup_show_id', 'mopup_show_number'),
    ...triples('2:206005x1 1:4x10', 'mopup_Elite_type', 'mopup_Elite_id', 'mopup_Elite_number'),
    ...unread,
  };
}

/** The material for a component of the long guns; those for the medium and the short ones follow at 5 and 10. */
function component(before: number): number {
  if (before < 10) return before % 2 === 0 ? 200001 : 200005;
  return before < 20 ? 200002 : 200003;
}

export const Difficulty = { normal: 1, elite: 2 } as const;

/** What a stage asks and promises at one difficulty. */
export interface StageTerms {
  battlefield: number;
  firepower: number;
  energy: number;
  /** For the first clear, and for every clear; how many of each is the server's to say. */
  first: { type: number; id: number }[];
  always: { type: number; id: number }[];
  sweep: { ticket: { type: number; id: number; count: number }; energy: number };
}

/** Whatever isn't normal counts as elite. */
export function termsOf(row: StageRow, difficulty: number): StageTerms {
  const things = (types: number[], named: number[]) => named.map((id, place) => ({ type: types[place], id }));
  const sweep = ([type]: number[], [id]: number[], [count, energy]: number[]) => ({
    ticket: { type, id, count },
    energy,
  });
  return difficulty === Difficulty.normal
    ? {
        battlefield: row.ordinary_battle_field_id,
        firepower: row.ordinary_firepower,
        energy: row.ordinary_need_health,
        first: things(row.show_first_pass_type, row.show_first_pass_id),
        always: things(row.show_clearance_pass_type, row.show_clearance_pass_id),
        sweep: sweep(row.mopup_show_type, row.mopup_show_id, row.mopup_show_number),
      }
    : {
        battlefield: row.Elite_battlefield,
        firepower: row.Elite_firepower,
        energy: row.Elite_need_health,
        first: things(row.Elite_first_pass_type, row.Elite_first_pass_id),
        always: things(row.Elite_clearance_pass_type, row.Elite_clearance_pass_id),
        sweep: sweep(row.mopup_Elite_type, row.mopup_Elite_id, row.mopup_Elite_number),
      };
}

/** 1000204 is stage 4 of chapter 2. Who has cleared nothing stands at the first stage. */
export function placeOfStage(id: number): { chapter: number; stage: number } {
  return GdStagecfg[id] ? { chapter: Math.floor(id / 100) % 100, stage: id % 100 } : { chapter: 1, stage: 1 };
}
