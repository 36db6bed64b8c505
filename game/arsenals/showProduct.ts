import type { Node } from '../../platform/platform';
import { weaponIconIn } from '../equip/icons/placeIcon';
import type { Texts } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { arsenalsDataModel, type Product } from './arsenalsDataModel';

/** A row of the lists of supplies: the product, and what it is for. */
export function showProduct(product: Product, item: Node): Texts {
  const icon = weaponIconIn(item.find('icon'), 1.3);
  icon?.initSpecialData(product);
  icon?.setNameNodeShow(false);
  icon?.setFeaturesNodeShow(false);
  return {
    Label: getShowLabelInWeaponListForSpecial1(product),
    Label1: getStringByTag(arsenalsDataModel.getWeaponDescId(product.weaponId)),
  };
}

/** Whether it is worn and can be made, and how many there are. */
function getShowLabelInWeaponListForSpecial1({ armsInfo, configId, weaponId, isEquip }: Product): string {
  const lines = [
    getStringByTag(armsInfo.name),
    isEquip ? getStringByTag(2100024) : '',
    arsenalsDataModel.getIsCanProduce(configId) ? getStringByTag(2020009) : '',
    getStringByTag(2020010, { num1: arsenalsDataModel.getWeaponCount(weaponId) }),
  ];
  return lines.filter(Boolean).join('\n');
}
