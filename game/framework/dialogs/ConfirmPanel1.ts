/** Asks before the player leaves the game, darkens the screen, or buys gold or energy. */
import { platform } from '../../../platform/platform';
import type { ShopCommonRow } from '../../config/ShopCommoncfg';
import { leaveGame } from '../../exitgame/leaveGame';
import * as commonUtils from '../../Manager/core/commonUtils';
import { sendEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { GlobalTTSManager } from '../../Manager/core/root';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { shopDataModel } from '../../shop/shopDataModel';
import { shopHandler } from '../../shop/shopHandler';
import { touch } from '../touch';

interface Question {
  /** 1 leave the game, 2 about the account, 3 darken the screen, 4 buy gold, 5 buy energy. */
  type: 1 | 2 | 3 | 4 | 5;
  message: string;
  /** The pack that is bought. */
  obj?: ShopCommonRow;
}

const askedFrom = {
  1: 'people/PeopleAccountPanel',
  2: 'people/PeopleAccountPanel',
  3: 'people/PeopleAudioPanel',
  4: 'gold/goldMainPanel',
  5: 'energy/energyMainPanel',
};

const dark = 200;

export class ConfirmPanel1 extends touch {
  protected override isCostly = true;
  private question!: Question;

  argsPanelData(question: Question): void {
    const { obj } = question;
    this.question = question;
    // A pack is only offered until the list holds it. So what comes now has been bought, here or when he was asked before.
    this.hear(S2CMsgDefine.S2C_SHOP_COMMON_BUY_RESPONSE, () => {
      const isBought = shopDataModel.finishBuyList.some(({ tid }) => tid === obj?.id);
      if (obj && isBought && !globalData.GlobalData_ReConetPanel) this.tellPack(obj);
    });
    this.show({ itemdetails: question.message, confirm: 1300039 });
  }

  actions = {
    confirm: () => {
      const { type, obj } = this.question;
      if (type === 1) leaveGame();
      else if (type === 2) this.tellAndReturn(1300019);
      else if (type === 3) this.darken();
      else if (obj) this.askServer(() => shopHandler.C2S_SHOP_COMMON_BUY_REQUEST(obj.id, 1));
    },
  };

  back(): void {
    this.go(askedFrom[this.question.type]);
  }

  /** Only the slide up and the return item lead back. */
  override onSlideEsc(): void {}

  private darken(): void {
    const opacity = commonUtils.storedNumber('openclose') ? 0 : dark;
    GlobalTTSManager.dim(opacity);
    platform.storage.set('openclose', String(opacity));
    this.tellAndReturn(opacity === dark ? 1300056 : 1300055);
  }

  private tellAndReturn(text: number): void {
    this.tell(text);
    this.back();
  }

  private tellPack({ types1: type, ids1: id, num1: count }: ShopCommonRow): void {
    this.back();
    // The panel behind reads itself again when the dialog has closed.
    GlobalTTSManager.TTSSpeak('');
    sendEvent('popupRewardItemPanel', { itemList: [{ type, id, count, addCount: count }] });
  }
}
