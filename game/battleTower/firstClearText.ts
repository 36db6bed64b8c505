import { getStringByTag } from '../texts/stringGet';
import type { FirstClear } from './towerDataModel';

/** Names a floor, and who has cleared it first, if anybody has. */
export function firstClearText(floor: number, first: FirstClear | undefined): string {
  return getStringByTag(first ? 1200070 : 1200068, { num1: floor }) + (first?.name ?? '');
}
