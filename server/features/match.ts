/** Finding others for a raid or for hegemony, the start of a survival battle, and the day's best raid. */
import {
  C2S_BATTLE_CANCEL_MATCH_REQUEST,
  C2S_BATTLE_MATCH_REQUEST,
  C2S_FISH_GAME_REQUEST,
  C2S_SOLDIER_KING_MATCH_CANCEL_REQUEST,
  C2S_SOLDIER_KING_MATCH_START_REQUEST,
  S2C_BATTLE_MAX_SCORE_TODAY_RESPONSE,
} from '../../game/proto/MessageBattle_pb';
import { C2S_PVE_GROUP_TIME_REQUEST } from '../../game/proto/MessagePveGroup_pb';
import { C2S_PVEP_TIME_REQUEST } from '../../game/proto/MessagePvep_pb';
import { BattleType } from '../battle/running';
import { startSurvival } from '../battle/start';
import { type Feature, on } from '../feature';
import { admissions, charge, refusalOf } from '../lobby/entries';
import { beginSearch, cancelSearch, hegemonySearch, raidSearch } from '../lobby/search';
import type { Player } from '../player';

/**
 * Raids and hegemony go through the same two search functions and differ only in the search passed
 * to them. Survival needs no others, so its request starts the battle directly.
 */
export const match: Feature = {
  requests: [
    on(C2S_BATTLE_MATCH_REQUEST, (player) => beginSearch(player, raidSearch)),
    on(C2S_BATTLE_CANCEL_MATCH_REQUEST, (player) => cancelSearch(player, raidSearch)),
    on(C2S_SOLDIER_KING_MATCH_START_REQUEST, (player) => beginSearch(player, hegemonySearch)),
    on(C2S_SOLDIER_KING_MATCH_CANCEL_REQUEST, (player) => cancelSearch(player, hegemonySearch)),

    on(C2S_FISH_GAME_REQUEST, (player) => {
      const { world, account } = player;
      // Asked twice: the start is on its way.
      if (world.battles.of(account)?.type === BattleType.survival) return;
      // The check comes before anything changes: a player who is refused keeps his place in a
      // lobby and isn't charged.
      const refusal = refusalOf(player, admissions.survival);
      if (refusal) return refusal;
      world.lobbies.withdraw(account);
      charge(player, admissions.survival);
      startSurvival(world, account);
    }),

    // No client listens for an answer.
    on(C2S_PVE_GROUP_TIME_REQUEST, () => undefined),
    on(C2S_PVEP_TIME_REQUEST, () => undefined),
  ],

  entry: sendBestScore,
  // Moves on the lobby that the player is in, and does nothing for a player without one.
  second: ({ world, account }) => world.lobbies.of(account)?.advance(),

  // The reset has to come before the sending, which reads the score from the account.
  day(player) {
    player.account.bestRaidToday = 0;
    sendBestScore(player);
  },

  // Only a raid that beats the day's best counts: with a best of 500, another 500 changes nothing
  // and 501 is stored and sent. The rank feature copies bestRaidToday in its own battleEnded, so
  // it needs this one to have run first.
  battleEnded(player, { type, score }) {
    if (type !== BattleType.raid || score <= player.account.bestRaidToday) return;
    player.account.bestRaidToday = score;
    sendBestScore(player);
  },
};

function sendBestScore(player: Player): void {
  player.send(S2C_BATTLE_MAX_SCORE_TODAY_RESPONSE, { score: player.account.bestRaidToday });
}
