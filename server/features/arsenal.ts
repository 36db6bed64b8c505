/** Where supplies are made, one after the other and by one recipe at a time. */
import { arsenalscfg } from '../../game/config/arsenalscfg';
import { amountsIn } from '../../game/config/rows';
import {
  C2S_PRODUCE_BEGIN_REQUEST,
  C2S_PRODUCING_GET_REQUEST,
  S2C_PRODUCING_PROGRESS_INFO_RESPONSE,
} from '../../game/proto/MessageArms_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { type Feature, on } from '../feature';
import { Kind } from '../goods/goods';
import { trade } from '../goods/trade';
import type { Player } from '../player';

export const arsenal: Feature = {
  requests: [
    on(C2S_PRODUCE_BEGIN_REQUEST, (player, { tid, count }) => {
      const { account } = player;
      const recipe = arsenalscfg[tid];
      // The maximum holds for one request; what is ordered behind a running production is added to
      // its count.
      if (!recipe || count < 1 || count > recipe.max) return ErrorCode.ERROR_PARAM;
      const order = account.production ?? { recipe: tid, count: 0, ends: 0 };
      // Finished supplies that wait to be collected also keep the recipe occupied, since
      // production becomes null just when the last of them is fetched.
      if (order.recipe !== tid) return ErrorCode.ERROR_ARSENALSBUILDING;
      const needed = recipe.counts1.map((each) => each * count);
      if (!trade(player, { pay: amountsIn(recipe.types1, recipe.ids1, needed) }))
        return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
      // New pieces begin when the earlier ones end, or now if those are done. With 600 seconds a
      // piece, two ordered at 10000 behind an order that ended at 4000 are ready at 11200, not at
      // 5200.
      const ends = Math.max(player.world.clock.seconds(), order.ends) + count * recipe.time;
      account.production = { recipe: tid, count: order.count + count, ends };
      sendOrder(player);
    }),

    on(C2S_PRODUCING_GET_REQUEST, (player) => {
      const { account } = player;
      const order = account.production;
      if (!order) return ErrorCode.ERROR_ITEMNOTFOUND;
      const { ids, time, counts } = arsenalscfg[order.recipe];
      // Counted back from the end, with a piece in progress rounded up as unfinished. If 12 pieces
      // end at 11200 and each takes 600, then at 10000 two are unfinished and ten can be fetched.
      const unfinished = Math.max(0, Math.ceil((order.ends - player.world.clock.seconds()) / time));
      if (unfinished >= order.count) return ErrorCode.ERROR_ARSENALSBUILDING;
      // The end stays as it is, because the remaining pieces are still counted back from it. The
      // gain below uses the old order, whose count is untouched by this new object.
      account.production = unfinished > 0 ? { ...order, count: unfinished } : null;
      trade(player, { gain: [{ type: Kind.arm, id: ids, count: (order.count - unfinished) * counts }] });
      sendOrder(player);
    }),
  ],

  entry: sendOrder,
};

function sendOrder(player: Player): void {
  // Without a production the three fields are undefined, which the client reads as zeros.
  const { recipe, count, ends } = player.account.production ?? {};
  player.send(S2C_PRODUCING_PROGRESS_INFO_RESPONSE, { tid: recipe, count, endtime: ends });
}
