/** The messages that follow a trade where its change alone would not tell all. A client gets them on entering too. */
import { S2C_ARMS_RESPONSE } from '../../game/proto/MessageArms_pb';
import { S2C_CURRENCY_INFO_RESPONSE, S2C_LEVEL_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import { type Account, counterOf, countOf, energyCap } from '../accounts/account';
import type { Player } from '../player';
import { Counter, Kind } from './goods';

export function sendArm(player: Player, id: number): void {
  player.send(S2C_ARMS_RESPONSE, describeArm(player.account, id));
}

export function describeArm(account: Account, id: number): S2C_ARMS_RESPONSE {
  const { worn, level, components } = account.arms[id];
  return {
    tid: id,
    isequip: worn ? 1 : 0,
    lv: level,
    componentlist: Object.entries(components).map(([tid, lv]) => ({ tid: Number(tid), lv })),
    count: countOf(account, Kind.arm, id),
  };
}

/** All that is only counted; the cap of the energy travels nowhere else. */
export function sendCounters(player: Player): void {
  const count = (id: number) => counterOf(player.account, id);
  player.send(S2C_CURRENCY_INFO_RESPONSE, {
    gold: count(Counter.gold),
    diamond: count(Counter.diamonds),
    energy: count(Counter.energy),
    energymax: energyCap(player.account),
    fbenternum: count(Counter.raids),
    fishenternum: count(Counter.survivals),
    lottery: count(Counter.draws),
    dum: count(Counter.points),
    zx: count(Counter.merit),
    kingenternum: count(Counter.hegemonies),
    bambooenternum: count(Counter.bosses),
  });
}

export function sendLevel(player: Player): void {
  player.send(S2C_LEVEL_INFO_RESPONSE, {
    level: counterOf(player.account, Counter.level),
    experience: counterOf(player.account, Counter.experience),
  });
}
