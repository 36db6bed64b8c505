/** The arsenal: materials, supplies, and the production, where what is finished is collected. */
import { itemDataModel } from '../bag/itemDataModel';
import { ITEMTYEP } from '../bag/itemKinds';
import { arsenalscfg } from '../config/arsenalscfg';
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
  /** The order as it stood when the player asked for what was finished. */
  private collected: { produceId: number; count: number } | null = null;

  override onLoad(): void {
    super.onLoad();
    taskDataModel.noteVisit(Visit.arsenal);
  }

  argsPanelData(): void {
    beginAtBase();
    this.collected = null;
    this.hear(S2CMsgDefine.S2C_PRODUCING_PROGRESS_INFO_RESPONSE, this.orderChanged);
    this.everySecond(() => this.write('demo16', productionTag()));
    this.show({ demo13: 2020003, demo14: 2020004, demo15: 2020005, demo16: productionTag() });
  }

  actions = {
    demo13: () => {
      if (itemDataModel.getType2ItemList().length > 0) this.go('arsenals/ArsenalsBagPanel');
      else this.tell(2020023);
    },
    demo14: () => openSupplies(this, Supplies.throwables),
    demo15: () => openSupplies(this, Supplies.medical),
    demo16: () => {
      if (arsenalsDataModel.getProducedNum() === 0) this.go('arsenals/ArsenalsMakeListPanel');
      else this.askServer(() => this.collect());
    },
  };

  back = 'bag/GameBattleMenuPanel';

  private collect(): void {
    this.collected = arsenalsDataModel.produceInfo;
    arsenalsHandler.C2S_PRODUCING_GET_REQUEST();
  }

  /** What the order has lost is what the player has got. */
  private orderChanged(): void {
    const [before, now] = [this.collected, arsenalsDataModel.produceInfo];
    const count = before ? before.count - (now.produceId ? now.count : 0) : 0;
    this.collected = null;
    this.write('demo16', productionTag());
    if (!before || count <= 0) return;
    const name = itemDataModel.getItemNameByIdAndType(arsenalscfg[before.produceId].ids, ITEMTYEP.WEAPON);
    this.tellOutcome(getStringByTag(2150017) + counted(name, count));
    messageAudioManager.playReceiveRewardAudio();
  }
}

function productionTag(): number {
  return arsenalsDataModel.getProducedNum() > 0 ? 2020022 : 2020006;
}
