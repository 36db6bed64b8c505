/** Keeps each player's record of the running season, and pays for his tier when it ends. */
import { Mailcfg } from '../../game/config/Mailcfg';
import { tierOf } from '../../game/config/ranklevelcfg';
import { amountsIn } from '../../game/config/rows';
import { S2C_SEASON_HISTORY_RESPONSE, S2C_SEASON_INFO_RESPONSE } from '../../game/proto/MessageSeason_pb';
import { type Account, counterOf } from '../accounts/account';
import { people } from '../accounts/people';
import { seasonNow, unplayedSeason } from '../accounts/seasons';
import { BattleType } from '../battle/running';
import type { Feature } from '../feature';
import { Counter } from '../goods/goods';
import type { Player } from '../player';
import { sendMail } from './mail';

/**
 * Goes out as Type in both season messages.
 */
const hegemony = 1;

export const season: Feature = {
  entry: sendSeasons,

  day(player) {
    const { clock } = player.world;
    // The season is closed before anything is sent, so the history that follows already holds it.
    if (player.account.seasons.current.Seasonid !== seasonNow(clock).Seasonid) endSeason(player);
    sendSeasons(player);
  },

  battleEnded(player, { type, isWon, kills, deaths, streak, merit }) {
    if (type !== BattleType.hegemony) return;
    const record = player.account.seasons.current;
    const place = placeOf(player);
    // The counter is taken to include this battle's merit already. With 120 now and a gain of 20
    // he had 100 before; after a loss of 20 he had 140.
    const before = meritOf(player.account) - merit;
    record.All += 1;
    record.Win += Number(isWon);
    record.Kill += kills;
    record.Dead += deaths;
    // The best place is the lowest number. A 0 means that none is recorded yet, and without the
    // fallback it would win each comparison and stay.
    record.Dumrank = Math.min(record.Dumrank || place, place);
    // The tier before the battle counts too, so a loss can't hide how high he stood.
    record.Dumhigh = Math.max(record.Dumhigh, tierOf(before).id, tierOf(before + merit).id);
    record.Killone = Math.max(record.Killone, kills);
    record.Gainhigh = Math.max(record.Gainhigh, merit);
    // A loss of 15 offers 15 here, while a gain offers a negative number and changes nothing.
    record.Costhigh = Math.max(record.Costhigh, -merit);
    record.Killcontinue = Math.max(record.Killcontinue, streak);
  },
};

/** Whoever hasn't fought in a season gets nothing for it. Merit stays. */
function endSeason(player: Player): void {
  const { seasons } = player.account;
  if (seasons.current.All > 0) {
    // The reward follows the merit he has at the end, not the highest tier he reached.
    const { types, ids, count } = Mailcfg[tierOf(meritOf(player.account)).mail];
    sendMail(player, 'season_mailTitle', 'season_mailText', amountsIn(types, ids, count));
    seasons.past.push(seasons.current);
  }
  // Replaced even if he hasn't fought. It comes after the push, which keeps the old record itself.
  seasons.current = unplayedSeason(player.world.clock);
}

function sendSeasons(player: Player): void {
  player.send(S2C_SEASON_INFO_RESPONSE, { Type: hegemony, ...seasonNow(player.world.clock) });
  player.send(S2C_SEASON_HISTORY_RESPONSE, { Type: hegemony, Seasoninfos: player.account.seasons.past });
}

/**
 * Counts invented and real players with strictly more merit, so equals share a place: among 50,
 * 40, 40 and 30, both with 40 are second. His own entry never counts against him.
 */
function placeOf({ world, account }: Player): number {
  const all = [...people.map(({ scores }) => scores.merit), ...[...world.accounts.values()].map(meritOf)];
  return 1 + all.filter((merit) => merit > meritOf(account)).length;
}

function meritOf(account: Account): number {
  return counterOf(account, Counter.merit);
}
