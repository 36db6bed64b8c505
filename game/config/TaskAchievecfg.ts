/** Achievements. Each is a step of a ladder, and the steps of a ladder have ids that follow each other. */
import { GdCampaigncfg } from './GdCampaigncfg';
import { byId, range, type Triples, triples } from './rows';

export interface AchievementRow extends Triples {
  id: number;
  /** Its ladder, and its place there from 1. */
  indexid: number;
  index: number;
  /** Where the ladder stands in the list. */
  achieveindex: number;
  /** What is counted. */
  type: number;
  /** The value or the count that completes it. */
  param1: number;
  /** For guides: the stage that completes it as well. */
  param2?: number;
  des: number;
}

/** The ladders that have more than one step. */
export const Ladder = {
  stages: 14,
  chapters: 15,
  days: 16,
  level: 17,
  monsters: 18,
  trainings: 19,
  upgrades: 20,
  firePower: 21,
  guides: 22,
} as const;

/** The achievements for a first look at something. Each is completed by its own id. */
export const Visit = {
  settings: 1,
  arms: 2,
  arsenal: 3,
  bag: 4,
  tasks: 5,
  trainings: 6,
  mall: 7,
  pageOnLeftSide: 8,
  pageOnMenus: 9,
  recharge: 10,
  store: 11,
} as const;

/** The reward is told the step's place, from 1. */
function ladder(
  indexid: number,
  first: number,
  type: number,
  targets: number[],
  reward: (step: number) => string,
): AchievementRow[] {
  return targets.map((param1, place) => ({
    id: first + place,
    indexid,
    index: place + 1,
    achieveindex: indexid + 1,
    type,
    param1,
    des: 2120000 + first + place,
    ...triples(reward(place + 1)),
  }));
}

const riches = '1:1x20 1:3x10000';
const armourKits = '2:200016x20 2:200017x20 2:200018x20';
const blueprints = (place: number, count: number) =>
  [201000, 202000, 203000].map((guns) => `2:${guns + place}x${count}`).join(' ');

/** For the muzzle, the magazine and the stock of one class of guns. */
const kits = (muzzle: number) => (step: number) => {
  const count = [5, 10, 20, 30, 50, ...range(100, 300, 50), ...range(400, 1600, 100)][step - 1];
  return `2:${muzzle}x${count} 2:${muzzle + 4}x${count} 2:${muzzle + 2}x${5 * step}`;
};

/** The rewards in the order of `Visit`. */
const visits = [
  '1:1x20 2:200019x30',
  '1:3x15000 2:200019x30',
  armourKits,
  '1:3x15000 1:5x10',
  blueprints(1, 20),
  riches,
  '1:3x15000 2:200016x10',
  armourKits,
  '1:3x15000 2:200017x10',
  riches,
  blueprints(1, 20),
];

const chapterEnds = Object.values(GdCampaigncfg).map((chapter) => chapter.screening_finish);
const days = [1, 2, 3, 5, 10, 20, 30, 50, 100, 150, 200, 300];
const monsters = [10, 50, 100, 200, 500, 1000, 2000, 5000, ...range(10000, 80000, 5000), 100000];
const trainings = [1, 5, 10, ...range(50, 1000, 50)];
const stages = [...range(1000201, 1000204), ...range(1000305, 1001005, 100)];
/** The last step of each guide, and the stage after which nobody needs it. */
const guideEnds = [1021, 2031, 3005];
const guideStages = [1000101, 1000106, 1000204];

export const TaskAchievecfg: Record<number, AchievementRow> = byId([
  ...visits.flatMap((reward, place) => ladder(place + 1, place + 1, 1, [place + 1], () => reward)),
  ...ladder(Ladder.chapters, 12, 3, chapterEnds, (step) => blueprints(2, 10 * step)),
  // A first message in the chat, and a first gift from the mail.
  ...ladder(12, 22, 4, [1], () => riches),
  ...ladder(13, 23, 5, [1], () => riches),
  ...ladder(
    Ladder.days,
    24,
    6,
    days,
    (step) => `1:3x${step === 1 ? 15000 : 10000 + 4000 * step} 1:5x${10 * step}`,
  ),
  ...ladder(
    Ladder.level,
    36,
    7,
    [...range(6, 96, 5), 100],
    (step) => `1:1x${10 * step} 1:3x${step === 9 ? 9000 : 10000 * step}`,
  ),
  ...ladder(Ladder.monsters, 56, 8, monsters, (step) => blueprints(3, 5 * step)),
  ...ladder(Ladder.trainings, 80, 9, trainings, kits(200001)),
  ...ladder(Ladder.upgrades, 103, 10, trainings, kits(200006)),
  ...ladder(Ladder.firePower, 126, 12, [3000, ...range(5000, 110000, 5000)], kits(200011)),
  ...ladder(Ladder.stages, 149, 3, stages, () => '1:1x200'),
  ...ladder(Ladder.guides, 161, 1, guideEnds, () => riches).map((row, place) => ({
    ...row,
    param2: guideStages[place],
  })),
]);

const ladders = new Map<number, AchievementRow[]>();
for (const row of Object.values(TaskAchievecfg)) ladders.set(row.indexid, [...stepsOf(row.indexid), row]);

/** The steps of a ladder, the lowest first. */
export function stepsOf(indexid: number): readonly AchievementRow[] {
  return ladders.get(indexid) ?? [];
}

export const allLadders: readonly (readonly AchievementRow[])[] = [...ladders.values()];
