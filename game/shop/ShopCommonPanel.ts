/** What is always on sale. */
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { PagedShop } from './shopPanel';

export class ShopCommonPanel extends PagedShop {
  protected readonly shopType = 'common';
  protected readonly answer = S2CMsgDefine.S2C_SHOP_COMMON_BUY_RESPONSE;
}
