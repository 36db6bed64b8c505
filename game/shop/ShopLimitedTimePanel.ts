/** What is on sale for a few days. */
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { PagedShop } from './shopPanel';

export class ShopLimitedTimePanel extends PagedShop {
  protected readonly shopType = 'timer';
  protected readonly answer = S2CMsgDefine.S2C_SHOP_TIMER_BUY_RESPONSE;
}
