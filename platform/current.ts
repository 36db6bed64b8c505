import type { Platform } from './types';

/** The layer that the start file has put beneath the game. Nobody may use it while modules load. */
export let platform: Platform;

/** Called once by a start file, before anything else runs. */
export function usePlatform(chosen: Platform): void {
  platform = chosen;
}
