/** The hegemony's seasons: four weeks each, one after the other. */
import { listed } from '../../game/config/rows';
import { S2C_SEASON_HISTORY_RESPONSE, S2C_SEASON_INFO_RESPONSE } from '../../game/proto/MessageSeason_pb';
import type { Feature } from '../feature';

/** The Monday on which the first season began. */
const first = new Date(2025, 8, 8);
const weeks = 4;

/** How the last three went. */
const past = listed(`
Dumhigh Dumrank Win All Kill Dead Killone Gainhigh Costhigh Killcontinue
2       87      9   31  64   58   6       30       20       3
4       52      17  40  112  71   8       40       25       5
3       61      12  33  90   66   7       35       25       4
`);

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
    const [columns, ...seasons] = past;
    const Seasoninfos = seasons.map((values, place) => ({
      ...Object.fromEntries(columns.map((column, at) => [column, Number(values[at])])),
      Seasonid: number + 1 - seasons.length + place,
    }));
    player.send(S2C_SEASON_HISTORY_RESPONSE, { Type: 1, Seasoninfos });
  },
};

/** In local time, which may shift between the seasons. */
function monday(week: number): number {
  return new Date(first.getFullYear(), first.getMonth(), first.getDate() + 7 * week).getTime() / 1000;
}
