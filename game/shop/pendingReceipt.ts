/** A purchase that the phone's own store has completed, kept until the server has heard of it. */
import { platform } from '../../platform/platform';
import { gameLog } from '../Manager/core/log';
import { recordIn } from '../Manager/core/records';
import { network } from '../net/network';
import { userDataModel } from '../net/userDataModel';
import { rechargeHandler } from './rechargeHandler';

/** The player has paid for it, so it is only forgotten when it has been handed in. */
export function sendPendingReceipt(): void {
  const key = `${userDataModel.model.id}ios`;
  const stored = platform.storage.get(key);
  if (!stored || network._sock?.state !== 'open') return;
  const { order_id, args1, _stime } = recordIn(stored) ?? {};
  if (order_id && args1) {
    rechargeHandler.C2S_RECHARGE_IOS_REQUEST(String(order_id), String(args1), Number(_stime));
  } else gameLog(`an unreadable receipt, ${stored.length} characters`);
  platform.storage.remove(key);
}
