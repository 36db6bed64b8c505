/** The rank boards, their menus, and what a place brings. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { list, menu } from '../framework/layout/families';
import { besidePageButtons, titleOf } from '../framework/layout/grid';
import { itemNode } from '../framework/layout/item';
import { arrowButton } from '../framework/layout/menus';
import { arranged, aside, heard, icons, type Part, picture, wide, words } from '../framework/layout/parts';

/** What stands between a row's name and its region, and the headings of the values. */
interface Columns {
  /**
   * Names of grid cells from left to right; a name that is repeated spans that many places.
   */
  cells: string;
  /** The places of a narrow column, where the cells need finer steps than whole ones. */
  unit?: number;
  /**
   * In the order of value1, value2 and so on: `board` numbers them by position, so moving one here
   * puts it above another cell.
   */
  headings: (number | string)[];
}

const single = (heading: number | string): Columns => ({ cells: 'value1 value1', headings: [heading] });
const arms: Columns = {
  cells: 'value1 value2 value3 value4 value5',
  headings: ['board_total', 'board_long', 'board_medium', 'board_short', 'board_armour'],
};
/**
 * With `unit` 2 the row has 2 places for the rank, 4 for the name, 2 + 3 + 3 + 3 for the values
 * and 4 for the region, 21 in all. The total can so be narrower than a level.
 */
const training: Columns = {
  cells: `${wide('value1', 2)} ${wide('value2', 3)} ${wide('value3', 3)} ${wide('value4', 3)}`,
  unit: 2,
  headings: ['board_total', 2030005, 2030006, 2030007],
};
/**
 * Emblem and stars get no heading, since only the value cells are matched with `headings`.
 */
const tier: Columns = { cells: 'emblem stars value1 value1 value1', headings: ['board_tier'] };
/**
 * The emblem parts the two values; 1200080 stands above value1 and 1200081 above value2.
 */
const stars: Columns = { cells: 'value1 emblem value2 value2 value2', headings: [1200080, 1200081] };

/** What a board is about. */
const topics = {
  arms: 2100002,
  raid: 1100014,
  hegemony: 1100016,
  stars: 1500002,
  training: 1100021,
  wheel: 2140016,
  tower: 1200065,
};
const regional = 2030008;
const allServers = 2030009;

/**
 * The keys are panel paths with 'ui/' in front, so 'equip/EquipRankPanel' in a menu is
 * 'ui/equip/EquipRankPanel' here; a path must change in both places.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/equip/EquipRankPanel': () => board(topics.arms, arms, regional),
  'ui/equip/EquipAllServerRankPanel': () => board(topics.arms, arms, allServers),
  'ui/battleTeamRaid/TeamRaidRankPanel': () => board(topics.raid, single('board_score'), regional),
  'ui/battleTeamRaid/TeamRaidAllServerRankPanel': () => board(topics.raid, single('board_score'), allServers),
  'ui/battleHegemony/HegemonyRankPanel': () => board(topics.hegemony, tier, regional),
  'ui/battleHegemony/HegemonyAllServerRankPanel': () => board(topics.hegemony, tier, allServers),
  'ui/battleLoneHero/LoneHeroRegionalRankListPanel': () => board(topics.stars, stars, regional),
  'ui/battleLoneHero/LoneHeroAllServerRankListPanel': () => board(topics.stars, stars, allServers),
  'ui/trainingBase/TrainingRankPanel': trainingBoard,
  'ui/trainingBase/TrainingAllServerRankPanel': trainingBoard,
  'ui/luckyWheel/LuckyWheelRankPanel': () => board(topics.wheel, single(2800020)),
  'ui/battleTower/BattleTowerRankPanel': () => board(topics.tower, single(2800019), allServers),

  'ui/equip/EquipRankListPanel': () => boardMenu(topics.arms, 4),
  'ui/battleTeamRaid/TeamRaidRankListPanel': () => boardMenu(topics.raid, 4),
  'ui/battleHegemony/HegemonyRankListPanel': () => boardMenu(topics.hegemony, 4),
  'ui/battleLoneHero/LoneHeroRankListSelectPanel': () => boardMenu(topics.stars, 4),
  'ui/trainingBase/TrainingRankListPanel': () => boardMenu(topics.training, 2),

  'ui/equip/EquipRankRewardPanel': () => {
    const reward = arranged(['show title title title itembg itembg itembg itembg'], {
      show: words(44, { align: 'center', tone: 'accent' }),
      title: words(),
      itembg: icons,
      Label7: heard,
    });
    // One arrangement is spread into every week, so the entries differ by name alone.
    const weeks = range(1, 4).map((week) => ({ name: `week${week}`, plain: true, ...reward }));
    return menu([...weeks, { name: 'demo14', icon: 'check-mark' }]);
  },
};

/**
 * With 4 items the names run from demo13 to demo16. With 2, as for training, the backward-time
 * entries fall away, because those boards have no periods.
 */
function boardMenu(heading: number, items: number): NodeData {
  const pictures = ['position-marker', 'globe', 'backward-time', 'backward-time'];
  return menu(
    pictures.slice(0, items).map((icon, place) => ({ name: `demo${13 + place}`, icon })),
    { heading },
  );
}

/**
 * Heading and records are laid out from the same `row` string, which is what keeps each heading
 * above its column.
 */
function board(topic: number, { cells, unit = 1, headings }: Columns, title?: number): NodeData {
  // The fixed columns grow with `unit` to keep their share beside finer cells: a single value
  // gives 1 + 2 + 2 + 2 places, 7 in all.
  const row = `${wide('rank', unit)} ${wide('name', 2 * unit)} ${cells} ${wide('region', 2 * unit)}`;
  const values = Object.fromEntries(headings.map((heading, column) => [`value${column + 1}`, heading]));
  const tags = Object.entries({ rank: 1200078, name: 1200079, ...values, region: 1200082 });
  // Makes one part for each tagged column. The records ignore the tag and take a plain cell; the
  // heading shows it.
  const columns = (part: (tag: number | string) => Part) =>
    Object.fromEntries(tags.map(([name, tag]) => [name, part(tag)]));
  const cell = words(24, { align: 'center' });
  // The spread has to come first: the `rank` after it replaces the plain cell by one that also
  // holds the badge.
  const record = arranged([row], {
    ...columns(() => cell),
    rank: { ...words(26, { align: 'center' }), children: [{ name: 'badge', ...picture(52) }] },
    emblem: picture(52),
    stars: words(24, { tone: 'accent' }),
    own: {
      active: true,
      x: 4 - besidePageButtons.width / 2,
      width: 8,
      height: 56,
      sprite: { surface: 'accent' },
    },
    Label: heard,
  });
  // Without a `title`, as on the wheel and training boards, the spread adds no tag and that part
  // starts without one.
  const head = arranged(['topic title', row], {
    topic: words(32, { tag: topic, tone: 'accent' }),
    title: aside(26, { align: 'right', ...(title && { tag: title }) }),
    ...columns((tag) => aside(20, { align: 'center', tag })),
  });
  const above = 100;
  // Puts the heading in the band that `above` sets apart in the list: at a height of 600, y is 250
  // and the band reaches from 200 to 300.
  const place = { ...besidePageButtons, y: (besidePageButtons.height - above) / 2, height: above };
  return list(record, {
    slots: 7,
    above,
    outside: [itemNode({ name: 'head', plain: true, ...head }, place)],
  });
}

function trainingBoard(): NodeData {
  const panel = board(topics.training, training);
  const size = { y: titleOf(besidePageButtons).y, width: 120, height: 44 };
  // The names must be those that TrainingBoard looks up; under others its buttons would get no
  // listener. Centred at 425 and 555 and 120 wide, the two leave a gap of 10.
  panel.children?.push(
    arrowButton('previousPage', { x: 425, ...size }, 30, -90),
    arrowButton('nextPage', { x: 555, ...size }, 30, 90),
  );
  return panel;
}
