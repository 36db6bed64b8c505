/** Guns, armour and supplies: wearing them, and raising them and their parts. */
import { armscfg } from '../../game/config/armscfg';
import { armslevelcfg } from '../../game/config/armslevelcfg';
import { componentlevelcfg } from '../../game/config/componentlevelcfg';
import { amountsOf, levelKey, type Triples } from '../../game/config/rows';
import {
  C2S_ARMS_COMPONENT_UPDATE_REQUEST,
  C2S_ARMS_UPDATE_REQUEST,
  C2S_ARMS_WEAR_REQUEST,
  C2S_MEMORIAL_ARMS_WEAR_REQUEST,
  S2C_ARMS_LIST_RESPONSE,
  S2C_MEMORIAL_ARMS_LIST_RESPONSE,
} from '../../game/proto/MessageArms_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { countDeed } from '../accounts/deeds';
import { ownedArms } from '../accounts/loadout';
import { type Feature, on } from '../feature';
import { describeArm, sendArm } from '../goods/holdings';
import { canPay, trade } from '../goods/trade';
import type { Player } from '../player';

/**
 * Sent as the type with each list of pieces. The request has a type too, but the rule for it reads
 * just the list.
 */
const wornPieces = 1;

export const arms: Feature = {
  requests: [
    // One list for each request: whoever puts on a whole relation counts them.
    on(C2S_ARMS_WEAR_REQUEST, (player, { tid }) => {
      // Being in account.arms isn't enough: the choice has to be among ownedArms, which also tells
      // the slot of each arm.
      const owned = ownedArms(player.account);
      const chosen = owned.find(({ id }) => id === tid);
      if (!chosen) return ErrorCode.ERROR_ARMS_NOT_EXISTS;
      // Goes through the whole slot, so that putting one arm on takes the others off. Wearing
      // 11002 takes off 11001 and leaves 12001, in another slot, as it was.
      for (const { id, slot } of owned) if (slot === chosen.slot) player.account.arms[id].worn = id === tid;
      sendArms(player);
    }),

    // Both name the level to rise from, so that a second tap doesn't pay for a second level.
    on(C2S_ARMS_UPDATE_REQUEST, (player, { tid, level }) => {
      const arm = player.account.arms[tid];
      if (!arm) return ErrorCode.ERROR_ARMS_NOT_EXISTS;
      if (level !== arm.level) return ErrorCode.ERROR_PARAM;
      const key = levelKey(tid, level);
      // Keys of neighbouring levels differ by one, so a missing next row means that the arm is at
      // its last level. The price stands in the row of the level to rise from: going from 1 to 2
      // pays row 1.
      if (!armslevelcfg[key + 1]) return ErrorCode.ERROR_LEVEL_MAX;
      return raise(player, tid, armslevelcfg[key], () => arm.level++);
    }),

    on(C2S_ARMS_COMPONENT_UPDATE_REQUEST, (player, { tid1, tid2, level }) => {
      const arm = player.account.arms[tid1];
      if (!arm) return ErrorCode.ERROR_ARMS_NOT_EXISTS;
      // A level of 0 counts as missing too, so a part that can be raised has at least level 1.
      if (!arm.components[tid2]) return ErrorCode.ERROR_ARMS_COMPONENT_NOT_EXISTS;
      if (level !== arm.components[tid2]) return ErrorCode.ERROR_PARAM;
      const key = levelKey(tid2, level);
      if (!componentlevelcfg[key + 1]) return ErrorCode.ERROR_LEVEL_MAX;
      // The row of the part's present level names the level that the arm itself must have reached.
      // This comes before the price, so a part that is too far ahead is refused for that reason
      // even if the player couldn't pay.
      if (componentlevelcfg[key].arms_level > arm.level) return ErrorCode.ERROR_ARMS_LEVEL;
      return raise(player, tid1, componentlevelcfg[key], () => arm.components[tid2]++);
    }),

    on(C2S_MEMORIAL_ARMS_WEAR_REQUEST, (player, { list }) => {
      const { account } = player;
      // Naming a piece twice counts once. One bad id refuses the whole list and keeps the old one,
      // while an empty list passes the check and takes off all pieces.
      const chosen = [...new Set(list.map(({ id }) => id))];
      if (chosen.every((id) => account.arms[id] && armscfg[id]?.commemorative)) account.wornPieces = chosen;
      else player.refuse(ErrorCode.ERROR_ARMS_NOT_EXISTS);
      // Also after a refusal: the client has changed its list already.
      sendPieces(player);
    }),
  ],

  entry(player) {
    sendArms(player);
    sendPieces(player);
  },
};

/** The arm comes before its price, on which the client draws it anew. */
function raise(player: Player, id: number, price: Triples, rise: () => void): ErrorCode | undefined {
  // Whether he can pay is settled before anything changes, because the level rises before the
  // trade and isn't taken back. The rise comes in as a function, so arms and parts share this
  // order.
  const pay = amountsOf(price);
  if (!canPay(player.account, pay)) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
  rise();
  sendArm(player, id);
  trade(player, { pay });
  countDeed(player, 'armRaised');
}

function sendArms(player: Player): void {
  const list = Object.keys(player.account.arms).map((id) => describeArm(player.account, Number(id)));
  player.send(S2C_ARMS_LIST_RESPONSE, { list });
}

function sendPieces(player: Player): void {
  const list = player.account.wornPieces.map((id) => ({ id }));
  player.send(S2C_MEMORIAL_ARMS_LIST_RESPONSE, { type: wornPieces, list });
}
