/** Texts that the player takes along to other apps. */
import { platform } from '../../../../platform/platform';
import { getStringByTag } from '../../../texts/stringGet';
import { callAndroid, callIos, isPhone } from '../phone';
import { GlobalTTSManager } from '../root';

/** Resolves to false when the clipboard refused, of which a phone tells nothing. */
export async function copy(text: string): Promise<boolean> {
  if (!isPhone()) return platform.copy(text);
  callAndroid('copyText', text);
  callIos('IOSTTSBridge', 'copyToBoard:', text);
  return true;
}

/** Copies a text and says so, or says that it could not be copied. */
export async function copyText(text: string): Promise<void> {
  const copied = await copy(text);
  GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(copied ? 2050008 : 900002));
}
