/** A purchase that the phone's own store has completed, kept until the server has heard of it. */
import { platform } from '../../../platform/platform';
import { gameLog } from '../../Manager/core/log';
import { network } from '../../net/network';
import { userDataModel } from '../../net/userDataModel';
import { rechargeHandler } from '../../shop/rechargeHandler';

interface Receipt {
  order_id: string;
  args1: string;
  _stime: number;
}

/** The player has paid for it, so it is only forgotten when it has been handed in. */
export function sendPendingReceipt(): void {
  const key = `${userDataModel.model.id}ios`;
  const stored = platform.storage.get(key);
  if (!stored || network._sock?.state !== 'open') return;
  const receipt = readReceipt(stored);
  if (receipt) rechargeHandler.C2S_RECHARGE_IOS_REQUEST(receipt.order_id, receipt.args1, receipt._stime);
  else gameLog(`an unreadable receipt, ${stored.length} characters`);
  platform.storage.remove(key);
}

function readReceipt(text: string): Receipt | null {
  try {
    const receipt = JSON.parse(text);
    return receipt?.order_id && receipt.args1 ? receipt : null;
  } catch {
    return null;
  }
}
