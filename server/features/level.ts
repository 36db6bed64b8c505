/** A player's level, and how far the next one is. */
import type { Feature } from '../feature';
import { sendLevel } from '../goods/holdings';

export const level: Feature = { entry: sendLevel };
