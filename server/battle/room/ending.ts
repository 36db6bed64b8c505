/** The end of a battle for one player. It is kept with his account, so that he hears it whenever he comes back. */
import {
  S2C_BAMBOO_FIGHT_END_RESPONSE,
  S2C_BATTLE_END_RESPONSE,
  S2C_FISH_GAME_END_RESPONSE,
  S2C_SOLDIER_KING_FINISH_RESPONSE,
  S2C_TOWER_RESULT_RESPONSE,
} from '../../../game/proto/MessageBattle_pb';
import { counterOf } from '../../accounts/account';
import { Counter, counted, type Goods } from '../../goods/goods';
import { Reason, tellGainAgain, tellHeldBefore, trade } from '../../goods/trade';
import type { Player } from '../../player';
import type { BattleEnd, BattleResult } from '../result';
import { BattleType, type RunningBattle } from '../running';
import { type FieldType, protocols } from './wire';

/** A result screen shows the last change of its own reason. */
const reasons: Record<FieldType, number> = {
  [BattleType.raid]: 18,
  [BattleType.survival]: 24,
  [BattleType.boss]: 31,
  [BattleType.tower]: 33,
  [BattleType.hegemony]: Reason.quiet,
};

/** For one who wasn't there at the end the battle still runs: that leads his client to the field, where he is told. */
export class UnheardEnd implements RunningBattle {
  readonly type: FieldType;
  readonly decide = tellEnd;

  constructor(private readonly end: BattleEnd) {
    this.type = end.result.type;
  }

  announce(player: Player): void {
    const { end } = this;
    // The field remembers the tier with which he comes, for the result to compare.
    if (end.state === 'sent') tellHeldBefore(player, gainOf(end));
    // At its start a raid's client asks for the voice channel of its team, and this one has parted.
    if (this.type === BattleType.raid) return;
    const Stime = Math.floor(player.world.clock.now());
    player.send(protocols[this.type].start, { Stime, Mapid: end.mapId });
  }

  stop(): void {}
}

/** Pays what is still owed, and sends the message on which a client leaves the field. */
export function tellEnd(player: Player): void {
  const { account, world } = player;
  const end = account.lastBattle;
  if (!end) return;
  const { result } = end;
  if (world.battles.of(account) instanceof UnheardEnd) world.battles.leave(account);
  if (end.state === 'owed') pay(player, end);
  else tellGainAgain(player, gainOf(end), reasons[result.type]);
  sendEnd(player, result.type, result);
  player.whenReceived(() => {
    end.state = 'heard';
  });
}

function pay(player: Player, end: BattleEnd): void {
  const { result } = end;
  end.state = 'sent';
  // Nobody loses more than he has, and his result says what he has really lost.
  result.merit = Math.max(result.merit, -counterOf(player.account, Counter.merit));
  const gain = gainOf(end);
  if (gain.length > 0) trade(player, { gain, reason: reasons[result.type] });
  for (const feature of player.world.features) feature.battleEnded?.(player, result);
}

function gainOf({ gain, result: { merit } }: BattleEnd): Goods[] {
  return merit === 0 ? gain : [...gain, counted(Counter.merit, merit)];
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
