/** What the simulated device tells about itself. */
import type { Ends } from '../ends';

/** The version that the server's configuration asks for; any other is sent to an update. */
export const appVersion = '14';

/** The same for every run on one device. */
export function deviceId(ends: Ends): string {
  const kept = ends.storage.get('deviceId');
  if (kept) return kept;
  const digits = Array.from({ length: 16 }, () => Math.floor(ends.random() * 16).toString(16)).join('');
  ends.storage.set('deviceId', digits);
  return digits;
}
