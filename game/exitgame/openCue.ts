/** The sound with which these dialogs open; it comes on top of whatever else is heard. */
import { AudioManager } from '../Manager/core/AudioManager';
import { getAudioByTag } from '../texts/stringGet';

const cue = 200004;
/** The player's own sounds come from here. */
const object = 21000;

export function playOpenCue(): void {
  AudioManager.getInstance().postEvent(getAudioByTag(cue), object);
}
