/** The collector's pieces that no shop sells: each victory in hegemony brings one, by mail. */
import { ShopCommoncfg } from '../../game/config/ShopCommoncfg';
import { Zelvor_armscfg } from '../../game/config/Zelvor_armscfg';
import { BattleType } from '../battle/running';
import type { Feature } from '../feature';
import { Kind } from '../goods/goods';
import type { Player } from '../player';
import { sendMail } from './mail';

const unsold = Object.values(Zelvor_armscfg)
  .map(({ id }) => id)
  .filter(
    (id) => !Object.values(ShopCommoncfg).some(({ types1, ids1 }) => types1 === Kind.arm && ids1 === id),
  );

export const prizes: Feature = {
  battleEnded(player, { type, isWon }) {
    const id = unsold.find((piece) => !hasOrAwaits(player, piece));
    if (type !== BattleType.hegemony || !isWon || !id) return;
    sendMail(player, 'prize_mailTitle', 'prize_mailText', [{ type: Kind.arm, id, count: 1 }]);
  },
};

/** One whose mail has expired can be won again. */
function hasOrAwaits({ account, world }: Player, piece: number): boolean {
  const waiting = account.mails.filter(({ expires }) => expires > world.clock.seconds());
  return piece in account.arms || waiting.some(({ items }) => items.some(({ id }) => id === piece));
}
