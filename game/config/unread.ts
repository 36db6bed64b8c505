/** Tables that every client ships, and that neither this one nor the local server reads. */
import { byId, byName, range } from './rows';

/**
 * Rows that have nothing but their id.
 */
const only = (ids: number[]) => byId(ids.map((id) => ({ id })));
const area = (id: number, map_id: number, monster_number: number) => ({ id, map_id, monster_number });

/**
 * One row for each of 22 maps, keyed by a name such as "zudang10001", hence `byName`.
 */
export const map_obstuctcfg = byName(
  [...range(10001, 10005), ...range(20001, 20005), 30001, 40001, ...range(50001, 50010)].map((map) => ({
    id: `zudang${map}`,
    obstuct: 600027,
  })),
);

export const PveGroupMapcfg = only(range(10001, 10005));
/**
 * The first five rows have the sounds 310001 to 310005; rows 6 to 9 share 310004.
 */
export const PveGroupSkillcfg = byId(
  range(1, 9).map((n) => ({ id: 10000 + n, sound: 310000 + (n > 5 ? 4 : n) })),
);
/**
 * Rounding up groups the areas by map: 1 to 4 lie on 10001, 17 to 20 on 10005. From 101 on there
 * are two to a map, the odd one with 50 and the even one with 0.
 */
export const PveGroupAreacfg = byId([
  ...range(1, 20).map((id) => area(id, 10000 + Math.ceil(id / 4), 8)),
  ...range(1, 10).map((n) => area(100 + n, 20000 + Math.ceil(n / 2), n % 2 === 1 ? 50 : 0)),
]);

/**
 * The three groups take ids 101 to 503, 601 to 619 and 801 to 2800. They must not meet, since
 * `byId` keeps only the last row of an id. In the last group 801 and 802 lie on 50001, and 2800 on
 * 51000.
 */
export const PvepAreacfg = byId([
  ...range(1, 5).flatMap((map) =>
    range(1, 3).map((n) => area(100 * map + n, 20000 + map, n === 2 ? 0 : 99999)),
  ),
  ...range(601, 619).map((id) => area(id, 40001, id < 619 ? 1 : 0)),
  ...range(1, 2000).map((n) => area(800 + n, 50000 + Math.ceil(n / 2), 1)),
]);

export const PvpBattlecfg = only([30001]);
export const PvpAreacfg = only([
  ...[100, 110, 120].flatMap((first) => range(first + 1, first + 7)),
  ...[200, 210, 220].flatMap((first) => range(first + 1, first + 5)),
  ...[800, 900].flatMap((first) => range(first + 1, first + 3)),
]);
/**
 * The last digit is the week: 1 and 11 give 1, 4 and 14 give 4.
 */
export const HegemonyRewardcfg = byId(
  [...range(1, 4), ...range(11, 14)].map((id) => ({ id, week: id % 10 })),
);

/**
 * Written out by its key, so unlike the rows from `byId` this one has no `id` column. `showid` and
 * `showtype` run along together.
 */
export const PveParamscfg = {
  1: { des1: 1600004, des2: 1600006, showid: [201002, 202002, 203003, 204003], showtype: [2, 2, 2, 2] },
};

// These have no rows.
export const ActivityDropcfg = {};
export const DropGroupcfg = {};
export const Dropcfg = {};
export const OpenSchedulecfg = {};
export const PveUnitGroupcfg = {};
export const PveGroupMapDatacfg = {};
export const PvepBattleEventcfg = {};
export const PvepBosscfg = {};
export const PvepMapDatacfg = {};
export const PvpBattleEventcfg = {};
export const PvpInitMonstercfg = {};
export const PvpMapDatacfg = {};
export const RankListcfg = {};
export const ShopMysteryRandomcfg = {};
