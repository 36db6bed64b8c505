/** The lucky wheel. */
import { range } from '../../game/config/rows';
import { S2C_LONG_INFO_RESPONSE } from '../../game/proto/MessageActivity_pb';
import type { Feature } from '../feature';
import type { Player } from '../player';

const wheel = { longId: 1, begins: 1766678400, ends: 1766937599 };

/** Whether the wheel turns on this day; while it does, the shop sells tickets for it. */
export function isWheelOpen({ world }: Player): boolean {
  const now = world.clock.seconds();
  return wheel.begins <= now && now <= wheel.ends;
}

export const draws: Feature = {
  entry(player) {
    const indexlist = range(1, 9).map((index) => ({ index }));
    const turn = isWheelOpen(player) ? { longId: wheel.longId, round: 1, indexlist } : {};
    player.send(S2C_LONG_INFO_RESPONSE, turn);
  },
};
