/** The hegemony's seasons: four weeks each, one after the other. */
import { S2C_SEASON_HISTORY_RESPONSE, S2C_SEASON_INFO_RESPONSE } from '../../game/proto/MessageSeason_pb';
import type { Feature } from '../feature';

/** The Monday on which the first season began. */
const first = new Date(2025, 8, 8);
const weeks = 4;

/** How the last three went. */
const past = [
  {
    Dumhigh: 2,
    Dumrank: 87,
    Win: 9,
    All: 31,
    Kill: 64,
    Dead: 58,
    Killone: 6,
    Gainhigh: 30,
    Costhigh: 20,
    Killcontinue: 3,
  },
  {
    Dumhigh: 4,
    Dumrank: 52,
    Win: 17,
    All: 40,
    Kill: 112,
    Dead: 71,
    Killone: 8,
    Gainhigh: 40,
    Costhigh: 25,
    Killcontinue: 5,
  },
  {
    Dumhigh: 3,
    Dumrank: 61,
    Win: 12,
    All: 33,
    Kill: 90,
    Dead: 66,
    Killone: 7,
    Gainhigh: 35,
    Costhigh: 25,
    Killcontinue: 4,
  },
];

export const season: Feature = {
  entry(player) {
    const passed = Math.floor((player.world.clock.now() - first.getTime()) / (7 * 86400_000));
    const number = Math.floor(passed / weeks);
    player.send(S2C_SEASON_INFO_RESPONSE, {
      Type: 1,
      Seasonid: number + 1,
      Weekid: (passed % weeks) + 1,
      Begintime: monday(number * weeks),
      Endtime: monday((number + 1) * weeks),
      Weekendtime: monday(passed + 1),
    });
    const Seasoninfos = past.map((result, place) => ({
      ...result,
      Seasonid: number + 1 - past.length + place,
    }));
    player.send(S2C_SEASON_HISTORY_RESPONSE, { Type: 1, Seasoninfos });
  },
};

/** In local time, which may shift between the seasons. */
function monday(week: number): number {
  return new Date(first.getFullYear(), first.getMonth(), first.getDate() + 7 * week).getTime() / 1000;
}
