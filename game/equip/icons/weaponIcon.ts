/** An arm for the eye: its picture, name, fire power and feature, and whether it is worn. */
import type { Atlas } from '../../../platform/platform';
import { arsenalsDataModel, type Product } from '../../arsenals/arsenalsDataModel';
import type { ArmsRow } from '../../config/armscfg';
import * as commonUtils from '../../Manager/core/commonUtils';
import { getStringByTag } from '../../texts/stringGet';
import type { Equip } from '../arms';
import { equipDataModel } from '../equipDataModel';
import { ArmsIcon } from './armsIcon';

/** What another player wears. */
interface FriendsArm {
  id: number;
  score: number;
  /**
   * The presence of this key tells the shape from a `Product` in `initSpecialData`; its value
   * isn't read.
   */
  friendDisplay: true;
}

export class weaponIcon extends ArmsIcon {
  /** The prefab fills it. */
  WeaponPartList: Atlas | null = null;

  initData(arm: Equip): void {
    const level = arm.armsLevelInfo;
    // The feature is written even when it is empty, because an icon that already stands in its
    // place is used again and would keep the text of the arm before.
    this.fill(arm.armsInfo, {
      Label2: String(equipDataModel.checkFireNumByData(arm)),
      Label3: level?.characteristicid ? getStringByTag(level.characteristicnameid) : '',
    });
    this.setIsWearNodeShow(arm.isEquip !== 0);
  }

  initSpecialData(shown: Product | FriendsArm): void {
    if ('friendDisplay' in shown) this.showFriends(shown);
    else this.showProduct(shown);
  }

  setNameNodeShow(isShown: boolean): void {
    this.reveal(isShown, 'weaponNameBg', 'Label1');
  }

  setFireNodeShow(isShown: boolean): void {
    this.reveal(isShown, 'huolizhi', 'Label2');
  }

  setFeaturesNodeShow(isShown: boolean): void {
    this.reveal(isShown, 'Label3');
  }

  setIsWearNodeShow(isShown: boolean): void {
    this.reveal(isShown, 'isWear');
  }

  /** Everything but the picture. */
  setWeaponNodeShow(isShown: boolean): void {
    this.setNameNodeShow(isShown);
    this.setFireNodeShow(isShown);
    this.setFeaturesNodeShow(isShown);
    // `initData` sets this mark anew from the arm, so whoever wants it hidden calls this after the
    // data is filled in.
    this.setIsWearNodeShow(isShown);
  }

  /**
   * The score comes with the friend's data and isn't worked out from an arm of the player. An
   * unknown id leaves picture and texts alone, but the mark is hidden all the same.
   */
  private showFriends({ id, score }: FriendsArm): void {
    const arm = equipDataModel.getEquipMessageById(id);
    if (arm) this.fill(arm, { Label2: String(score), Label3: '' });
    this.setIsWearNodeShow(false);
  }

  private showProduct({ armsInfo, weaponId, configId, isEquip }: Product): void {
    this.fill(armsInfo, {
      Label1: `${getStringByTag(armsInfo.name)}×${arsenalsDataModel.getWeaponCount(weaponId)}`,
      Label3: arsenalsDataModel.getIsCanProduce(configId) ? getStringByTag(2020009) : '',
    });
    this.setIsWearNodeShow(Boolean(isEquip));
    // No `Label2` is passed above, so the number there may be that of an earlier arm.
    this.setFireNodeShow(false);
  }

  private fill({ icon, name }: ArmsRow, texts: Record<string, string>): void {
    this.draw(this.node.find('weaponIcon'), this.WeaponPartList, icon, 'item_bg');
    // The name is only the default for `Label1`: `texts` is spread after it, which lets
    // `showProduct` put the name with its count there. A label that neither names keeps its text.
    for (const [label, text] of Object.entries({ Label1: getStringByTag(name), ...texts })) {
      commonUtils.writeLabel(this.node, label, text);
    }
  }
}
