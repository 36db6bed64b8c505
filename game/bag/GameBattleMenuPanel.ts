/** The base: what the player prepares his battles with, and what is going on there. */
import { arsenalsDataModel } from '../arsenals/arsenalsDataModel';
import { arsenalscfg } from '../config/arsenalscfg';
import { Trainingcfg } from '../config/Trainingcfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { equipDataModel } from '../equip/equipDataModel';
import { touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { trainersHandler } from '../trainingBase/trainersHandler';
import { itemDataModel } from './itemDataModel';

/**
 * A menu whose labels also report progress: the texts for factory and trainers are put together
 * from the models when the panel is opened, the others are fixed tags.
 */
export class GameBattleMenuPanel extends touch {
  argsPanelData(): void {
    this.mark('equip', equipDataModel.checkShowEquipLevelUpRedPoint(), 2150031);
    this.mark('task', taskDataModel.isHasDailyReward(), 2128002);
    this.show({
      equip: 1100018,
      bag: 1100020,
      task: 1100022,
      factory: production(),
      trainers: training(),
      collection: 1100024,
    });
  }

  actions = {
    equip: () => this.go('equip/EquipMainPanel'),
    // The list asked here leaves out used-up items, those without table info, pieces, and common
    // items not marked for the bag. Someone who holds only such things hears the message instead
    // of entering an empty list.
    bag: () => {
      if (itemDataModel.getBagItemList().length > 0) this.go('bag/GameBagItemListPanel');
      else this.tell(2020017);
    },
    task: () => this.go('dailyTask/dailyTaskPanel', '1'),
    factory: () => this.go('arsenals/ArsenalsMainPanel'),
    trainers: () => this.go('trainingBase/TrainingListPanel'),
    collection: () => this.go('collectionroom/CollectionroommailPanel'),
  };

  back = 'main/GameMainPanel';
}

/** The arsenal, with what it is making. */
function production(): string {
  // Looks up the row of what is being produced; without one, a fixed text stands in. Otherwise the
  // name of the equipment that the row points to is put into the sentence.
  const order = arsenalscfg[arsenalsDataModel.produceInfo.produceId];
  if (!order) return getStringByTag(2020001);
  return getStringByTag(2020002, {
    num1: getStringByTag(equipDataModel.getEquipMessageById(order.ids)?.name),
  });
}

/** The training base, with what is being trained. */
function training(): string {
  // The -1 stands in for a missing type so that the lookup has a number; where no row is found,
  // the plain label is used.
  const running = Trainingcfg[trainersHandler.progressTrainData.type ?? -1];
  return running ? getStringByTag(2030001, { num1: getStringByTag(running.name) }) : getStringByTag(1100021);
}
