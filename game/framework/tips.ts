/** Short notes that lie over the panels for a moment and are spoken. */
import { platform } from '../../platform/platform';
import { AudioManager } from '../Manager/core/AudioManager';
import { globalData } from '../Manager/core/globalData';
import { type Ended, speakNote } from '../Manager/core/speech/speech';
import type { GameShowTips } from './GameShowTips';

const noteCue = 90066;

/** The words come at once, before those of a panel that opens next, and even where no note can be shown. */
export async function showTips(text: string, withCue: boolean, ended?: Ended): Promise<void> {
  if (withCue) AudioManager.getInstance().playPlayerCue(noteCue);
  if (globalData.GlobalData_TouchExplor) speakNote(text, ended);
  const prefab = await platform.assets.prefab('prefabs/ui/tips/GameShowTips');
  const { scenes } = platform;
  // Two notes in one place can't be read.
  scenes.root?.find('GameShowTips')?.destroy();
  const note = prefab?.create();
  // A reconnect may lead to another scene at once, and whoever sees must still read what he is told.
  if (note) scenes.keep(note);
  note?.component<GameShowTips>('GameShowTips')?.argsPanelData(text);
  if (!globalData.GlobalData_TouchExplor) ended?.();
}
