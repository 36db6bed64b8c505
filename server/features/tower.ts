/** The battle tower: each player's floor, who has cleared each floor first, and the milestones. */
import { clamp } from '../../game/config/numbers';
import { amountsOf } from '../../game/config/rows';
import { Towercfg, topFloor } from '../../game/config/Towercfg';
import { TowerFirstRewardcfg } from '../../game/config/TowerFirstRewardcfg';
import { C2S_TOWER_REQUEST } from '../../game/proto/MessageBattle_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_TOWER_FIRST_INFO_REQUEST,
  C2S_TOWER_REWARD_GET_REQUEST,
  S2C_TOWER_FIRST_INFO_RESPONSE,
  S2C_TOWER_INFO_RESPONSE,
  S2C_TOWER_REWARD_RESPONSE,
} from '../../game/proto/MessageTower_pb';
import { profileOf } from '../accounts/profiles';
import { BattleType } from '../battle/running';
import { startTower } from '../battle/start';
import { type Feature, on } from '../feature';
import { trade } from '../goods/trade';
import type { Player } from '../player';

export const tower: Feature = {
  requests: [
    on(C2S_TOWER_REQUEST, ({ world, account }) => {
      const { floor } = account.tower;
      // All refusals come before the withdrawal, so a player who can't start keeps his place in
      // the lobbies.
      if (world.battles.of(account)) return ErrorCode.ERROR_BATTLEIN;
      // After the top floor is cleared his floor is one above it, for which there is no row.
      if (!Towercfg[floor]) return ErrorCode.ERROR_LEVEL_MAX;
      world.lobbies.withdraw(account);
      startTower(world, account, floor);
    }),

    on(C2S_TOWER_FIRST_INFO_REQUEST, (player) => {
      const { world } = player;
      // The list has no gaps: index 0 is floor 1, index 1 is floor 2. The name stays undefined for
      // an id without a profile.
      const List = world.common.firstClearers.map((id, below) => ({
        Round: below + 1,
        Name: profileOf(world, id)?.name,
      }));
      player.send(S2C_TOWER_FIRST_INFO_RESPONSE, { List });
    }),

    on(C2S_TOWER_REWARD_GET_REQUEST, (player, { Round }) => {
      const { claimed } = player.account.tower;
      const milestone = TowerFirstRewardcfg[Round];
      // A milestone opens for everyone once anybody has cleared its floor; the player's own floor
      // doesn't matter.
      if (!milestone || Round > player.world.common.firstClearers.length) return ErrorCode.ERROR_PARAM;
      if (claimed.includes(Round)) return ErrorCode.ERROR_REWARDREPEATED;
      // Noted before sendClaimed, which reads this same list.
      claimed.push(Round);
      // The list is drawn anew when the reward has been told.
      sendClaimed(player);
      trade(player, { gain: amountsOf(milestone) });
    }),
  ],

  entry(player) {
    player.send(S2C_TOWER_INFO_RESPONSE, { Round: player.account.tower.floor });
    sendClaimed(player);
  },

  battleEnded(player, { type, isWon, floor }) {
    // Counts from the floor that was fought on, not from the one in the account.
    if (type === BattleType.tower && isWon) moveTo(player, floor + 1);
  },
};

/** He counts as the first to have cleared all floors below that nobody else has. */
export function moveTo(player: Player, floor: number): void {
  const { account, world } = player;
  const { firstClearers } = world.common;
  // The floor is the one to be fought next, so one above the top means that all are cleared.
  account.tower.floor = clamp(floor, 1, topFloor + 1);
  // Moving to floor 5 when two floors have a first clearer enters him for floors 3 and 4. If the
  // list is long enough already, nothing changes, and moving down takes no entry away.
  while (firstClearers.length < account.tower.floor - 1) firstClearers.push(account.id);
  player.send(S2C_TOWER_INFO_RESPONSE, { Round: account.tower.floor });
}

function sendClaimed(player: Player): void {
  player.send(S2C_TOWER_REWARD_RESPONSE, { List: player.account.tower.claimed.map((Round) => ({ Round })) });
}
