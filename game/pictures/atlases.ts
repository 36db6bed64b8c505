/** Which frames each atlas holds, by its path. */
import { icons } from './icons.generated';

export const atlases: Record<string, readonly string[]> = { 'image/icons': icons };
