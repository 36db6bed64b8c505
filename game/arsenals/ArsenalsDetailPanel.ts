/** One recipe: what it needs, or how far its order is; and the ways to order. */
import { nameOf } from '../bag/amounts';
import type { ItemAmount } from '../bag/itemKinds';
import { range } from '../config/rows';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { type Texts, touch } from '../framework/touch';
import { armPicture } from '../pictures/ofRows';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { arsenalsDataModel, type Product } from './arsenalsDataModel';
import { arsenalsHandler } from './arsenalsHandler';

/**
 * Must agree with item1 to item8 in the layout. A ninth material of a recipe would be neither
 * shown nor spoken.
 */
const materialPlaces = 8;

export class ArsenalsDetailPanel extends touch {
  private recipe = 0;

  /**
   * The recipe is set before anything else, because the order's state, the progress and the
   * materials are all worked out from it.
   */
  argsPanelData({ configId, armsInfo }: Product): void {
    this.recipe = configId;
    this.hear(S2CMsgDefine.S2C_PRODUCING_PROGRESS_INFO_RESPONSE, this.orderChanged);
    // Time passes without a message from the server, so the progress line is written anew each
    // second, and nothing else is.
    this.everySecond(() => this.write('demo14', { Label3: this.progress }));
    this.paint('demo13/arms', armPicture(armsInfo));
    this.show({ demo13: armsInfo.name, demo15: 2020012, ...this.showOrder() });
  }

  actions = {
    demo15: () => this.order(1),
    // The largest count is worked out again at the press, so it follows the materials of that
    // moment and not the number last shown.
    demo16: () => this.order(arsenalsDataModel.getProducibleCountMax(this.recipe)),
  };

  back = 'arsenals/ArsenalsMakeListPanel';

  private order(count: number): void {
    // Only an order for another recipe blocks. With recipe 3 open, a running order for 5 ends
    // here, while one for 3 goes on to the check of the materials.
    if (arsenalsDataModel.produceInfo.produceId && !this.isRunning) this.tell(2020021);
    else if (!arsenalsDataModel.getIsCanProduce(this.recipe)) this.tell(2100016);
    else this.askServer(() => arsenalsHandler.C2S_PRODUCE_BEGIN_REQUEST({ tid: this.recipe, count }));
  }

  private orderChanged(): void {
    // This comes before the choice below because it also redraws the material places, which both
    // branches need.
    const texts = this.showOrder();
    // "Make all" may go with the last materials: the order is then what he stands on, and not the way back.
    if (this.focusedName === 'demo16' && texts.demo16 === null) this.show(texts, 'demo14');
    else {
      this.refresh(texts);
      if (this.isRunning) this.say(this.progress);
    }
  }

  /**
   * Does two things: it shows or hides the material places directly, and answers the texts for the
   * two items that depend on the order. The caller still has to put those texts on the panel.
   */
  private showOrder(): Record<string, Texts | null> {
    const { recipe, isRunning } = this;
    const most = arsenalsDataModel.getProducibleCountMax(recipe);
    // An empty list while the order runs hides all the places and leaves Label5 empty, so that the
    // progress takes their room.
    const materials = isRunning ? [] : arsenalsDataModel.getWeaponMaterials(recipe);
    const pace = {
      num1: arsenalsDataModel.getProduceNumOnce(recipe),
      num2: arsenalsDataModel.getProduceOneTime(recipe),
    };
    // Places count from 1 and the list from 0: item1 shows materials[0]. A recipe of three
    // materials leaves item4 to item8 hidden.
    const lines = range(1, materialPlaces).map((place) =>
      this.showMaterial(`demo14/item${place}`, materials[place - 1]),
    );
    // When nothing can be made, demo16 is null rather than an empty text; orderChanged tests for
    // just that.
    return {
      demo14: {
        Label1: isRunning ? '' : getStringByTag(2020020, pace),
        Label3: this.progress,
        Label5: lines.join(''),
      },
      demo16: most > 0 ? getStringByTag(2020013, { num1: most }) : null,
    };
  }

  /** Answers its words. */
  private showMaterial(place: string, material: ItemAmount | undefined): string {
    // Done even without a material, or a place filled earlier would stay in view.
    this.reveal(place, material !== undefined);
    if (!material) return '';
    const name = nameOf(material);
    const haveCount = arsenalsDataModel.getMaterialCount(material.id);
    showItemIcon(this.find(`${place}/item_zhiliudianji`), { ...material, haveCount }, 0.9);
    this.write(place, { Label1: name });
    return name + getStringByTag(2020019, { num1: material.count, num2: haveCount });
  }

  /**
   * With no order, produceId is 0, and so is the recipe before argsPanelData has set it; the
   * answer means something only after that.
   */
  private get isRunning(): boolean {
    return arsenalsDataModel.produceInfo.produceId === this.recipe;
  }

  /**
   * Worked out at each reading, as it depends on the clock. It is empty unless this very recipe is
   * being made.
   */
  private get progress(): string {
    const left = {
      num1: arsenalsDataModel.getLeftProduceTimes(),
      num2: arsenalsDataModel.getPoduceTimeDisplay(),
    };
    return this.isRunning ? getStringByTag(2020018, left) : '';
  }
}
