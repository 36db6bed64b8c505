/** Guns, armour and supplies. */
import { armscfg } from '../../game/config/armscfg';
import {
  S2C_ARMS_LIST_RESPONSE,
  S2C_ARMS_RESPONSE,
  S2C_MEMORIAL_ARMS_LIST_RESPONSE,
} from '../../game/proto/MessageArms_pb';
import { type Account, type Arm, countOf, Kind } from '../account';
import type { Feature } from '../feature';
import type { Player } from '../player';

export const arms: Feature = {
  entry(player) {
    const { account } = player;
    const owned = Object.keys(account.arms).map((id) => describe(account, Number(id)));
    player.send(S2C_ARMS_LIST_RESPONSE, { list: owned });
    player.send(S2C_MEMORIAL_ARMS_LIST_RESPONSE, { type: 1 });
  },
};

/** An arm as it comes: it and all its parts have the first level. */
export function newArm(id: number, worn = false): Arm {
  const parts = (armscfg[id]?.part ?? []).filter((part) => part > 0);
  return { worn, level: 1, components: Object.fromEntries(parts.map((part) => [part, 1])) };
}

export function sendArm(player: Player, id: number): void {
  player.send(S2C_ARMS_RESPONSE, describe(player.account, id));
}

function describe(account: Account, id: number): S2C_ARMS_RESPONSE {
  const { worn, level, components } = account.arms[id];
  return {
    tid: id,
    isequip: worn ? 1 : 0,
    lv: level,
    componentlist: Object.entries(components).map(([tid, lv]) => ({ tid: Number(tid), lv })),
    count: countOf(account, Kind.arm, id),
  };
}
