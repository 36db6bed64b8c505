/** Store points, in words. They come with diamonds that are bought, and only the points shop takes them. */
import { itemDataModel } from '../bag/itemDataModel';
import { counted } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';

export function pointsName(): string {
  return getStringByTag(1700032);
}

export function inPoints(count: number): string {
  return counted(pointsName(), count);
}

/** How many of them a purchase brings just now. */
export function pointsRate(): string {
  return getStringByTag(1700037, { num1: `${itemDataModel.userPercent}%` });
}
