/** The icon in a place of a panel: the one that stands there, or a new one. Null as long as icons still load. */
import type { Node, Prefab } from '../../../platform/platform';
import { equipDataModel } from '../equipDataModel';
import type { ArmsIcon } from './armsIcon';
import type { componentIcon } from './componentIcon';
import type { skillIcon } from './skillIcon';
import type { weaponIcon } from './weaponIcon';

export function weaponIconIn(place: Node | null, scale = 1): weaponIcon | null {
  return iconIn(place, 'weaponIcon', equipDataModel.getWeaponPrefab(), scale);
}

export function componentIconIn(place: Node | null, scale = 1): componentIcon | null {
  return iconIn(place, 'componentIcon', equipDataModel.getComponentPrefab(), scale);
}

export function skillIconIn(place: Node | null, scale = 1): skillIcon | null {
  return iconIn(place, 'skillIcon', equipDataModel.getSkillPrefab(), scale);
}

function iconIn<Icon extends ArmsIcon>(
  place: Node | null,
  name: string,
  template: Prefab | null,
  scale: number,
): Icon | null {
  if (template && place && !place.find(name)) place.add(template.create());
  const icon = place?.find(name)?.component<Icon>(name) ?? null;
  icon?.setIconNodeScale(scale);
  return icon;
}
