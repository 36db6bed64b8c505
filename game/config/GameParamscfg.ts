/** Values that several features share. */
import { byId } from './rows';

/**
 * One entry of the values below, with its pair split into two fields.
 */
interface GameParamsRow {
  /**
   * Comes from the place among the values alone, so an entry put in between renumbers all that
   * follow.
   */
  id: number;
  params: number;
  /** What the value is; nobody reads it but people. */
  res: string;
}

/** In the order of the rows, from 1. */
const values = {
  freeRefreshes: [2, 'mystery shop: free refreshes a day'],
  paidRefreshes: [5, 'mystery shop: paid refreshes after them'],
  refreshPrice: [10, 'mystery shop: diamonds for a paid refresh'],
  monthCardRefreshes: [2, 'mystery shop: more refreshes with a month card'],
  weekCardRefreshes: [2, 'mystery shop: more refreshes with a week card'],
  mostFriends: [50, 'friends at most'],
  giftsADay: [5, 'energy gifts to send a day'],
  collectsADay: [5, 'energy gifts to collect a day'],
  energyInGift: [5, 'energy in a gift'],
  renameItem: [206003, 'item that renames'],
  renameWait: [86400, 'seconds between two renamings'],
  regionWait: [86400, 'seconds between two changes of region'],
  drawsADay: [1500, 'lottery draws a day'],
  renamePrice: [200, 'diamonds for renaming without the item'],
  stageBeforeRaid: [1000204, 'last stage before team raids'],
  stageBeforeSurvival: [1000204, 'last stage before survival'],
  turningSpeed: [15, 'turning speed on the battlefield, in per cent'],
  raidTicket: [206004, 'ticket for team raids'],
  survivalTicket: [206004, 'ticket for survival'],
  stageBeforeHegemony: [1000204, 'last stage before hegemony'],
  exitItem: [206006, 'item that lets a player leave a battlefield'],
  stageBeforeBoss: [1000204, 'last stage before the world boss'],
} satisfies Record<string, [params: number, res: string]>;

/**
 * Because the values are checked with satisfies and not annotated as a Record, their keys stay
 * literal, and a misspelt name fails to compile.
 */
export type GameParam = keyof typeof values;

export const GameParamscfg: Record<number, GameParamsRow> = byId(
  Object.values(values).map(([params, res], place) => ({ id: place + 1, params, res })),
);

/** The value of a row, by its name. */
export function gameParam(name: GameParam): number {
  // Keys and values come in the same order, and indexOf counts from 0 while ids count from 1:
  // renameItem is at 9, so row 10 gives 206003. A name forced past the type would give -1, then
  // the absent row 0, and throw.
  return GameParamscfg[Object.keys(values).indexOf(name) + 1].params;
}
