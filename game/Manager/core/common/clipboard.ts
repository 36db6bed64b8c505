/** Texts that the player takes along to other apps. */
import { platform } from '../../../../platform/platform';
import { getStringByTag } from '../../../texts/stringGet';
import { GlobalTTSManager } from '../root';

/** Copies a text and says so, or says that it could not be copied. */
export async function copyText(text: string): Promise<void> {
  const copied = await platform.copy(text);
  GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(copied ? 2050008 : 900002));
}
