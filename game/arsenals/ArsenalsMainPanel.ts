/** The arsenal: materials, supplies, and the production, where what is finished is collected. */
import { nameOf } from '../bag/amounts';
import { itemDataModel } from '../bag/itemDataModel';
import { ITEMTYEP, type ItemChange } from '../bag/itemKinds';
import { Visit } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { beginAtBase } from '../equip/loadoutReturn';
import { touch } from '../framework/touch';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { counted } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { arsenalsDataModel, Supplies } from './arsenalsDataModel';
import { arsenalsHandler } from './arsenalsHandler';
import { openSupplies } from './openSupplies';

export class ArsenalsMainPanel extends touch {
  override onLoad(): void {
    super.onLoad();
    taskDataModel.noteVisit(Visit.arsenal);
  }

  argsPanelData(): void {
    beginAtBase();
    // Shared by the message and the clock: units finish as time passes, so the text may have to
    // change although the server says nothing. For an order of 5 with 2 still to make, 3 are ready
    // and the item offers to collect them.
    const showProduction = () => this.write('demo16', productionTag());
    this.hear(S2CMsgDefine.S2C_PRODUCING_PROGRESS_INFO_RESPONSE, showProduction);
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this.received);
    this.everySecond(showProduction);
    this.show({ demo13: 2020003, demo14: 2020004, demo15: 2020005, demo16: productionTag() });
  }

  actions = {
    demo13: () => {
      // An empty list is caught here, because ArsenalsBagPanel shows its rows without checking.
      if (itemDataModel.getType2ItemList().length > 0) this.go('arsenals/ArsenalsBagPanel');
      else this.tell(2020023);
    },
    demo14: () => openSupplies(this, Supplies.throwables),
    demo15: () => openSupplies(this, Supplies.medical),
    demo16: () => {
      // Uses the same condition as productionTag, so that the item does what its text says. The
      // count is read at the press: with nothing finished it leads to the recipes, otherwise it
      // collects, even while the rest of the order is still running.
      if (arsenalsDataModel.getProducedNum() === 0) this.go('arsenals/ArsenalsMakeListPanel');
      else this.askServer(arsenalsHandler.C2S_PRODUCING_GET_REQUEST);
    },
  };

  back = 'bag/GameBattleMenuPanel';

  /** Here arms come only from the production, whatever reason the server gives. */
  private received(change: ItemChange): void {
    // One change may bring several arms, and each is named and gets its own sound. Items of other
    // types are passed over in silence.
    for (const arm of itemDataModel.checkRewardtItem(change).filter(({ type }) => type === ITEMTYEP.WEAPON)) {
      this.tell(getStringByTag(2150017) + counted(nameOf(arm), arm.addCount ?? 0));
      messageAudioManager.playReceiveRewardAudio();
    }
  }
}

/**
 * Must stay in step with the action of demo16, which tests the same number.
 */
function productionTag(): number {
  return arsenalsDataModel.getProducedNum() > 0 ? 2020022 : 2020006;
}
