/** What an item is for. From a choice package the player takes one of the things in it. */
import { ItemSelectcfg } from '../config/ItemSelectcfg';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { type Texts, touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { nameOf } from './amounts';
import { itemDataModel } from './itemDataModel';
import { ITEMTYEP, type ItemAmount } from './itemKinds';

/** Told in place of a name, for a thing that the game doesn't have: nobody should meet silence. */
const notOpenYet = 900074;

/**
 * Shows a package and up to three things that may be taken from it. Picking one spends nothing
 * yet: the package and the choice go on to the panel that asks how many to open.
 */
export class GameBagSelectItemPanel extends touch {
  private item!: ItemAmount;

  argsPanelData(item: ItemAmount): void {
    // Stored before anything is shown, since the choices are worked out from this item.
    this.item = item;
    const { id, type, count, info } = item;
    const held = getStringByTag(1400015, { num1: count });
    showItemIcon(this.find('ItemMessage/itemIcon'), { id, type }, 1.1)?.setBackGroundShow(false);
    this.show({
      ItemMessage: { Label1: info?.name ?? '', Label2: info?.des ?? '', Label3: held },
      choice1: this.showChoice(0),
      choice2: this.showChoice(1),
      choice3: this.showChoice(2),
    });
  }

  actions = {
    choice1: () => this.choose(0),
    choice2: () => this.choose(1),
    choice3: () => this.choose(2),
  };

  back = 'bag/GameBagItemListPanel';

  /**
   * Pairs the row's two parallel lists: the id at place 1 belongs to the type at place 1. A
   * package of another kind, or one without a row, gives an empty list.
   */
  private get choices(): { id: number; type: number }[] {
    const row = this.item.type === ITEMTYEP.PACKAGE_SELECTED ? ItemSelectcfg[this.item.id] : null;
    return row ? row.ids.map((id, index) => ({ id, type: row.types[index] })) : [];
  }

  /**
   * Counts from 0 while the nodes count from 1, so index 2 paints choice3/itemIcon. Past the end
   * of the list it answers null and paints no icon.
   */
  private showChoice(index: number): Texts | null {
    const choice = this.choices[index];
    if (!choice) return null;
    showItemIcon(this.find(`choice${index + 1}/itemIcon`), choice, 0.8);
    return nameOf(choice) || notOpenYet;
  }

  private choose(index: number): void {
    const { id, type } = this.choices[index];
    const info = itemDataModel.getItemInfoByIdAndType(id, type);
    // The next panel needs the info for its name, description and time left, so a thing without
    // any is told of here and the player stays.
    if (!info) this.tell(getStringByTag('GameBagSelectItemPanel_noSuchItem', { id, type }));
    else this.go('bag/GameBagSelectSellAndOpenPanel', { held: this.item, choice: { id, type, info, index } });
  }
}
