/** The tables by which a player grows stronger: rows that servers know too, and what must hold for all of them. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ArmsSkillcfg } from './ArmsSkillcfg';
import { ArmsSuitcfg } from './ArmsSuitcfg';
import { armslevelcfg } from './armslevelcfg';
import { componentcfg } from './componentcfg';
import { componentlevelcfg } from './componentlevelcfg';
import { allLadders, TaskAchievecfg } from './TaskAchievecfg';
import { TrainingAdvancedLevelcfg } from './TrainingAdvancedLevelcfg';
import { Traininglvcfg } from './Traininglvcfg';

// Level 50 of part 110011 shows the sums: hurt 10 * 50, fire power 50 * 50, arm level 50 * 10 /
// 100 = 5, material 225 + 45 * 42 = 2115, gold 10000 * 50. Level 11 shows that the arm's level is
// rounded up, 1.1 to 2. For part 140024 the slot is 4, so its material is 200000 + 5 * 3 + 4 =
// 200019.
test('the rules make the rows that servers have', () => {
  const rows: [object, object][] = [
    [componentcfg[120013], { type: 3, icon: 'qiangtuo_zhong', name: 17003, part: 11001 }],
    [componentcfg[140034], { type: 9, icon: 'shoutao', part: 13003 }],
    [componentlevelcfg[110011050], { hurt: 500, firepower: 2500, arms_level: 5, counts: [2115, 500000] }],
    [componentlevelcfg[110011011], { arms_level: 2, ids: [200001, 3] }],
    [
      componentlevelcfg[110012004],
      { cooling: 8000, firepower: 1320, arms_level: 8, counts: [10130, 800000] },
    ],
    [componentlevelcfg[110013003], { overheat: 20, firepower: 510, arms_level: 3, counts: [180, 100000] }],
    [componentlevelcfg[140024001], { ids: [200019, 3] }],
    [ArmsSuitcfg[10209], { Suit_quality: 3, effect_id: [2001008, 2301006], Suit_name: 2310108 }],
    [ArmsSuitcfg[40008], { effect_id: [2301003], Suit_content: [4], Suit_name: 2310403 }],
    [ArmsSkillcfg[2201007], { probability: 520, parameter1: 2, parameter3: 800, describe1: 2420303 }],
    [Traininglvcfg[303], { exp: 900, speed: 20, tunnel_speed: 600 }],
    [Traininglvcfg[750], { exp: 5000, cooling: 4800 }],
    [TrainingAdvancedLevelcfg[1005], { value: [8, 11, 8], ids: [101, 3], counts: [5, 1410] }],
    [TrainingAdvancedLevelcfg[2004], { value: [164, 164, 164], ids: [101, 3], counts: [5, 1170] }],
    [TrainingAdvancedLevelcfg[2099], { value: [12423, 12587, 12772], ids: [101, 3], counts: [135, 877760] }],
    [TaskAchievecfg[21], { indexid: 15, index: 10, param1: 1001012, counts: [100, 100, 100] }],
    [TaskAchievecfg[35], { indexid: 16, param1: 300, ids: [3, 5], counts: [58000, 120] }],
    [TaskAchievecfg[44], { indexid: 17, param1: 46, counts: [90, 9000] }],
    [TaskAchievecfg[79], { indexid: 18, index: 24, param1: 100000 }],
    [TaskAchievecfg[125], { indexid: 20, param1: 1000, ids: [200006, 200010, 200008] }],
    [TaskAchievecfg[148], { achieveindex: 22, param1: 110000, des: 2120148, counts: [1600, 1600, 115] }],
  ];
  // Only the listed fields are held to a value. In `ids` and `counts` the order matters as well:
  // for parts, material comes before gold.
  for (const [row, part] of rows) assert.deepEqual(row, { ...row, ...part });
});

test('every level of an arm or a part is better than the one before, and dearer', () => {
  // `rate` and `cooling` are taken off the arm but stored as growing amounts, so a rise is a gain
  // for all six.
  const figures = ['hurt', 'hp', 'rate', 'clip_capacity', 'cooling', 'overheat'] as const;
  for (const table of [armslevelcfg, componentlevelcfg]) {
    for (const row of Object.values(table)) {
      // Levels of one part have consecutive ids, and the next part starts 1000 further on, so
      // adding 1 to a last level such as 110012005 finds nothing and the row is skipped.
      const next = table[row.id + 1];
      if (!next) continue;
      const gains = figures.map((figure) => next[figure] - row[figure]);
      // No figure may fall and at least one must rise. A grip going from level 3 to 4 gains 8 in
      // `rate` and 0 elsewhere, which passes.
      assert.ok(
        Math.min(...gains) >= 0 && Math.max(...gains) > 0 && next.firepower > row.firepower,
        `${row.id}`,
      );
      // The last level has a price of 0, so prices are compared only while a level follows `next`.
      // For a scope, level 3 against 4 is checked, 6000 and 10130, but 4 against 5 is not. Each
      // amount must rise in its own place.
      assert.ok(
        !table[row.id + 2] || next.counts.every((count, place) => count > row.counts[place]),
        `${row.id}`,
      );
    }
  }
});

test('the steps of every ladder follow each other and rise', () => {
  // Without this count an empty list would pass, since the loop would have nothing to check.
  assert.equal(allLadders.length, 22);
  for (const [first, ...steps] of allLadders) {
    // The first step is split off because it has no earlier one to exceed; it only gives the id
    // from which the others are counted.
    for (const { id, index, param1 } of steps) {
      // `index` counts from 1, so row 21 with index 10 belongs to a ladder that starts at 12.
      // Because the ids run on without gaps, `id - 1` is the step before in the same ladder, and
      // `param1` must be strictly greater than there.
      assert.ok(id === first.id + index - 1 && param1 > TaskAchievecfg[id - 1].param1, `${id}`);
    }
  }
});
