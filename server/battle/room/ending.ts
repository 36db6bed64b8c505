/** The end of a battle for one player. It is kept with his account, so that he hears it whenever he comes back. */
import {
  S2C_BAMBOO_FIGHT_END_RESPONSE,
  S2C_BATTLE_END_RESPONSE,
  S2C_FISH_GAME_END_RESPONSE,
  S2C_SOLDIER_KING_FINISH_RESPONSE,
  S2C_TOWER_RESULT_RESPONSE,
} from '../../../game/proto/MessageBattle_pb';
import { Counter, countOf, Kind } from '../../account';
import { features } from '../../features';
import type { Player } from '../../player';
import { Reason, trade } from '../../trade';
import type { BattleEnd, BattleResult } from '../result';
import { BattleType, type RunningBattle } from '../running';
import { type FieldType, protocols, type Start } from './wire';

/** A result screen shows the last change of its own reason. */
const reasons: Record<FieldType, number> = {
  [BattleType.raid]: 18,
  [BattleType.survival]: 24,
  [BattleType.boss]: 31,
  [BattleType.tower]: 33,
  [BattleType.hegemony]: Reason.quiet,
};

/** A raid is never announced again: its client would ask for the team's voice channel, and all its maps are alike. */
export function announce(player: Player, type: FieldType, start: Start): void {
  if (type !== BattleType.raid) player.send(protocols[type].start, start);
}

/** For one who wasn't there at the end the battle still runs: that leads his client to the field, where he is told. */
export function awaitingHim({ result: { type }, mapId }: BattleEnd): RunningBattle {
  return {
    type,
    announce: (player) =>
      announce(player, type, { Stime: Math.floor(player.world.clock.now()), Mapid: mapId }),
    decide: tellEnd,
    stop() {},
  };
}

/** Pays what is still owed, and sends the message on which a client leaves the field. */
export function tellEnd(player: Player): void {
  const { account, world } = player;
  const end = account.lastBattle;
  if (!end) return;
  if (!end.isPaid) {
    end.isPaid = true;
    world.battles.leave(account);
    pay(player, end);
    for (const feature of features) feature.battleEnded?.(player, end.result);
  }
  sendEnd(player, end.result.type, end.result);
}

function pay(player: Player, { gain, result }: BattleEnd): void {
  // Nobody loses more than he has, and his result says what he has really lost.
  result.merit = Math.max(result.merit, -countOf(player.account, Kind.counter, Counter.merit));
  const merit = result.merit === 0 ? [] : [{ type: Kind.counter, id: Counter.merit, count: result.merit }];
  if (gain.length + merit.length > 0)
    trade(player, { gain: [...gain, ...merit], reason: reasons[result.type] });
}

export function sendEnd(player: Player, type: FieldType, result: Partial<BattleResult> = {}): void {
  const { isWon, seconds: time, score, monsters, bosses, kills, damage, merit, log = [] } = result;
  const counts = { bosskillnum: bosses, monsterkillnum: monsters, time, score };
  const logs = log.map(({ isHis, name, points, goods }) => ({
    type: isHis ? 1 : 2,
    name,
    score: points,
    drops: goods.map(({ type, id, count }) => ({ type, id, sum: count })),
  }));
  const outcome = { result: isWon ? 1 : 0, time };

  if (type === BattleType.raid) player.send(S2C_BATTLE_END_RESPONSE, counts);
  else if (type === BattleType.survival) player.send(S2C_FISH_GAME_END_RESPONSE, { ...counts, logs });
  else if (type === BattleType.boss) player.send(S2C_BAMBOO_FIGHT_END_RESPONSE, { bossNum: bosses });
  else if (type === BattleType.tower) player.send(S2C_TOWER_RESULT_RESPONSE, outcome);
  else
    player.send(S2C_SOLDIER_KING_FINISH_RESPONSE, {
      ...outcome,
      zx: merit,
      killsum: kills,
      attsum: damage,
      logs,
    });
}
