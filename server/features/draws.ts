/** The lucky wheel. */
import { range } from '../../game/config/rows';
import { S2C_LONG_INFO_RESPONSE } from '../../game/proto/MessageActivity_pb';
import type { Feature } from '../feature';

const wheel = { longId: 1, begins: 1766678400, ends: 1766937599 };

export const draws: Feature = {
  entry(player) {
    const now = player.world.clock.seconds();
    const turns = wheel.begins <= now && now <= wheel.ends;
    const indexlist = range(1, 9).map((index) => ({ index }));
    player.send(S2C_LONG_INFO_RESPONSE, turns ? { longId: wheel.longId, round: 1, indexlist } : {});
  },
};
