/** The picture on a panel that moves as long as an answer is awaited. */
import { Animation } from '../../platform/platform';
import type { touch } from './touch';

export function showWaiting(panel: touch, isWaiting: boolean): void {
  const picture = panel.find('effect');
  if (!picture) return;
  picture.active = isWaiting;
  const animation = picture.component(Animation);
  if (isWaiting) animation?.play('effect');
  else animation?.stop();
}
