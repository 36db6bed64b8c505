/** Gold and energy for diamonds: one pack after the other, each once a day. */
import { canPay, diamonds, youHave } from '../bag/amounts';
import { NUMBERTYPE } from '../bag/itemKinds';
import { ShopCommoncfg } from '../config/ShopCommoncfg';
import type { touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { shopDataModel } from './shopDataModel';

/** What the packs hold as their table names it, the dialog that asks, and the texts. */
const kinds = {
  gold: { goods: NUMBERTYPE.GOLD, type: 4, question: 2150008, allBought: 2150007 },
  energy: { goods: NUMBERTYPE.ENERGY2, type: 5, question: 2150005, allBought: 2150004 },
} as const;

/** Leads from a hub to the question, or says why there is none. */
export function offerNextPack<Row>(hub: touch<Row>, kind: keyof typeof kinds): void {
  const { goods, type, question, allBought } = kinds[kind];
  const pack = Object.values(ShopCommoncfg).find(
    ({ id, ids1 }) => ids1 === goods && !shopDataModel.finishBuyList.some(({ tid }) => tid === id),
  );
  if (!pack) {
    hub.tell(allBought);
    return;
  }
  const price = diamonds(pack.num2[0]);
  const offer = getStringByTag(question, { num1: price.count, num2: pack.num1 });
  const message = `${offer}\n${youHave([price])}`;
  if (canPay(price)) hub.go('common/ConfirmPanel1', { type, obj: pack, message });
  else hub.tell(1300053);
}
