/** Before and after a battle for hegemony; its seasons and tiers. */
import type { NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { list, menu } from '../framework/layout/families';
import { arranged, aside, heard, type Part, picture, wide, words } from '../framework/layout/parts';
import * as item from '../lobby/layout/items';
import { matching, nothing, pointsRows } from '../lobby/layout/panels';

/**
 * The panels that use paragraph, emblem or standingRows must stay functions. Those constants are
 * declared further down, and reading them while this table is being built would throw.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/battleHegemony/HegemonyMainPanel': () =>
    menu(
      [
        item.onSheet({ name: 'rule', ...paragraph }),
        item.onSheet({ name: 'demo14', ...paragraph }),
        { name: 'seasonData', ...arranged(standingRows, { Label: heard, ...standing }) },
        { name: 'reward', ...seasonReward('caption caption') },
        item.boards,
        item.loadout,
        item.start('demo17'),
      ],
      { heading: 1100016, rows: ['rule', 'demo14', 'seasonData', 'reward', 'demo15 demo16', 'demo17'] },
    ),
  'ui/battleHegemony/HegemonyMatchingPanel': () => matching('crown'),
  'ui/battleHegemony/HegemonyReJoinPanel': nothing,
  'ui/battleHegemony/HegemonyVictoryPanel': () =>
    menu([item.outcome('crown'), item.onSheet({ name: 'demo14', ...report() }), item.pointsLog], {
      rows: ['demo13', 'demo14', 'demo14', 'demo15'],
    }),
  'ui/battleHegemony/HegemonyPointsDetailListPanel': () => pointsRows(12, 2, 0),
  'ui/battleHegemony/HegemonyHistoricalDataPanel': () =>
    list(pastSeason(), { first: 'season1', slots: 2, columns: 2 }),
  'ui/battleHegemony/HegemonyRankDetailPanel': () =>
    list(seasonReward('emblem star', emblem), { heading: 1100016, first: 'reward1' }),
};

/**
 * Shared by the two texts of the main panel, the rule and demo14.
 */
const paragraph = arranged(['Label'], { Label: words() });

/** A tier's emblem, and its stars beside it. */
const emblem: Record<string, Part> = {
  emblem: picture(76),
  star: {
    children: [
      { name: 'icon', x: -22, ...picture(26, 'round-star') },
      { name: 'count', x: 22, width: 48, height: 36, ...words(24) },
    ],
  },
};

/** The player's tier, and his way to the next one. */
const standingRows = ['merit', 'bar'].map(
  (name) => `emblem star tier tier tier ${name} ${name} ${name} ${name}`,
);
/**
 * The parts that standingRows names. Each row has nine places: emblem and star take one each, tier
 * three, and merit or bar four. The names must stay as showStanding looks them up: emblem,
 * star/count, tier, merit and bar. The bar starts empty, and showStanding sets its share.
 */
const standing: Record<string, Part> = {
  ...emblem,
  tier: words(34),
  merit: aside(24, { align: 'right' }),
  bar: { height: 18, progress: { share: 0 } },
};

/**
 * A row of a caption and three things. The left part fills two more places: 'caption caption'
 * widens the caption from five places to seven, while 'emblem star' puts a tier's emblem there,
 * whose parts the caller must then pass along. Label stands in no row; showSeasonReward fills it
 * with the whole line in words.
 */
function seasonReward(left: string, parts: Record<string, Part> = {}) {
  const things = item.places(3);
  const row = `${left} ${'caption '.repeat(5)}${things.row}`;
  return arranged([row], { ...parts, Label: heard, caption: words(), ...things.parts });
}

/**
 * The change of merit on top, then the standing in its two rows, a gap, and four figures.
 * LabelTier is in no row and is declared as heard.
 */
function report() {
  const figures = item.figures(4);
  return arranged(['LabelChange', ...standingRows, '.', ...figures.rows], {
    LabelChange: words(28, { tone: 'accent' }),
    LabelTier: heard,
    ...standing,
    ...figures.parts,
  });
}

/** The season's number, then eleven captions, each with its value. */
function pastSeason() {
  const lines = range(0, 10);
  const head = 'Label Label Label emblem star';
  const figures = lines.flatMap((line) => [
    [`LabelCaption${line}`, aside(24, { tag: 2600006 + line })],
    [`LabelValue${line}`, { ...words(24, { align: 'right' }), x: 45, width: 320 }],
  ]);
  // The head is given twice, so that the season's number, the emblem and the star take up two rows
  // above the figures.
  return arranged(
    [head, head, ...lines.map((line) => `${wide(`LabelCaption${line}`, 5)} LabelValue${line}`)],
    {
      Label: words(36, { tone: 'accent' }),
      ...emblem,
      ...Object.fromEntries(figures),
    },
  );
}
