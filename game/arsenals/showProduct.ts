import type { Node } from '../../platform/platform';
import { weaponIconIn } from '../equip/icons/placeIcon';
import type { Texts } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { arsenalsDataModel, type Product } from './arsenalsDataModel';

/** A row of the lists of supplies: whether it is worn and can be made, how many there are, and what it is for. */
export function showProduct(product: Product, item: Node): Texts {
  const { armsInfo, configId, weaponId, isEquip } = product;
  const icon = weaponIconIn(item.find('icon'), 1.3);
  icon?.initSpecialData(product);
  icon?.setNameNodeShow(false);
  icon?.setFeaturesNodeShow(false);
  const lines = [
    getStringByTag(armsInfo.name),
    isEquip ? getStringByTag(2100024) : '',
    arsenalsDataModel.getIsCanProduce(configId) ? getStringByTag(2020009) : '',
    getStringByTag(2020010, { num1: arsenalsDataModel.getWeaponCount(weaponId) }),
  ];
  return { Label: lines.filter(Boolean).join('\n'), Label1: getStringByTag(armsInfo.des) };
}
