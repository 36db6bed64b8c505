import type { touch } from '../framework/touch';
import { arsenalsDataModel } from './arsenalsDataModel';

/** Leads to the player's throwables or medical kits, or says that he has none. */
export function openSupplies(from: touch, kind: number): void {
  if (arsenalsDataModel.getWeaponList(kind).length > 0) from.go('arsenals/ArsenalsListPanel', kind);
  else from.tell(2020017);
}
