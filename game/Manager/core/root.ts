/** The root component, which lives through every scene: speech, toasts, reconnect and the device's facts. */
import type { TTSManager } from './TTSManager';

/** Set when the root component loads; nothing may speak before. */
export let GlobalTTSManager: TTSManager;

export function useRoot(root: TTSManager): void {
  GlobalTTSManager = root;
}
