/** Store points, in words. They come with diamonds that are bought, and only the points shop takes them. */
import { itemDataModel } from '../bag/itemDataModel';
import { afterNumber, counted } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';

const name = 1700032;

export function pointsName(): string {
  return getStringByTag(name);
}

export function inPoints(count: number): string {
  return counted(pointsName(), count);
}

export function pointsAfter(count: number): string {
  return afterNumber(count, name);
}

/** How many of them a purchase brings just now. */
export function pointsRate(): string {
  return getStringByTag(1700037, { num1: `${itemDataModel.userPercent}%` });
}
