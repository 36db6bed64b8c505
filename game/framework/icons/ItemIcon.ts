/** The picture, the amount and the spoken name of anything that can be held, paid or won. */
import { type Atlas, Label, Sprite } from '../../../platform/platform';
import { itemDataModel } from '../../bag/itemDataModel';
import { ITEMTYEP, NUMBERTYPE } from '../../bag/itemKinds';
import { gameLog } from '../../Manager/core/log';
import { getStringByTag } from '../../texts/stringGet';
import { Icon } from './icon';

declare module '../../../platform/platform' {
  interface NodeProperties {
    /** On an item's icon: its spoken name, and the amounts as they were given. */
    showLabel?: string;
    showNum?: number;
    haveCount?: number | null;
  }
}

export interface ShownItem {
  id: number;
  type: number;
  count?: number;
  /** How much the player owns, where an amount is needed. */
  haveCount?: number | null;
}

const { DIAMOND, GOLD, ENERGY, ENERGY2, EXPERIENCE } = NUMBERTYPE;
/** The currencies that are called by name; what others are is said around the icon. */
const namedCurrencies: number[] = [DIAMOND, GOLD, ENERGY, ENERGY2, EXPERIENCE];

export class ItemIcon extends Icon {
  // The prefab fills these.
  numberList: Atlas | null = null;
  commonPicList: Atlas | null = null;
  weaponPlist: Atlas | null = null;
  medalPlist: Atlas | null = null;

  /** Something that no table knows leaves the icon as it is. */
  initData(item: ShownItem): void {
    const { node } = this;
    const { id, type, count, haveCount } = item;
    const picture = node.find('ItemIcon')?.component(Sprite);
    if (type === ITEMTYEP.DIAMOUD) {
      if (id === 0) node.showLabel = '';
      else if (namedCurrencies.includes(id)) node.showLabel = getStringByTag(id);
      if (picture) picture.frame = this.numberList?.frame(`numb${id}`) ?? null;
    } else {
      const info = itemDataModel.getItemInfoByIdAndType(id, type);
      if (!info) return;
      const frame = this.atlasOf(type)?.frame(String(info.icon));
      if (frame && picture) picture.frame = frame;
      else gameLog(`WeaponPartItem,碎片道具图片不存在， ID:${id}  TYPE:${type}  图片ID:${info.icon}`);
      node.showLabel = getStringByTag(info.name);
    }
    const number = node.find('number')?.component(Label);
    const owned = haveCount ?? null;
    if (number) number.text = owned === null ? String(count || '') : `${count || 0}/${owned}`;
    node.showNum = count;
    node.haveCount = haveCount;
  }

  getShowLabel(): string {
    return this.node.showLabel ?? '';
  }

  getShowNum(): number | undefined {
    return this.node.showNum;
  }

  getShowLabelAndNum(): string {
    return `${this.getShowLabel()}:${this.getShowNum() ?? ''}`;
  }

  getShowLabelAndNumAndHaveCount(): string {
    const owned = this.node.haveCount ?? -1;
    return this.getShowLabelAndNum() + (owned >= 0 ? getStringByTag(900059, { number: owned }) : '');
  }

  setBackGroundShow(shown: boolean): void {
    this.reveal(shown, 'bg');
  }

  setNumberShow(shown: boolean): void {
    this.reveal(shown, 'number');
  }

  private atlasOf(type: number): Atlas | null {
    if (type === ITEMTYEP.COMMON || type === ITEMTYEP.PACKAGE) return this.commonPicList;
    if (type === ITEMTYEP.WEAPON) return this.weaponPlist;
    return type === ITEMTYEP.MEDAL ? this.medalPlist : null;
  }
}
