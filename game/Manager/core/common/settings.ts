/** The player's stored settings, and what they set. */
import { platform } from '../../../../platform/platform';
import { clamp } from '../../../config/numbers';
import { AudioManager } from '../AudioManager';
import { GlobalTTSManager } from '../root';

/** What goes from 0 to 100; stored under these names. */
export type LevelKey = 'TTSSpeed' | 'TTSVolume' | 'EffectVolume' | 'BGVolume';

/** What holds until the player chooses something else. */
function defaults(): Record<LevelKey, number> {
  if (platform.profile.system === 'ios')
    return { TTSSpeed: 1, TTSVolume: 80, EffectVolume: 30, BGVolume: 30 };
  const EffectVolume = platform.profile.system === 'android' ? 100 : 50;
  return { TTSSpeed: 50, TTSVolume: 50, EffectVolume, BGVolume: 30 };
}

const flags = ['AutoChangeGun', 'WallCollisionPrompt'];

/** A stored number; 0 is one too. */
export function storedNumber(key: string): number | undefined {
  const value = Number.parseInt(platform.storage.get(key) ?? '', 10);
  return Number.isNaN(value) ? undefined : value;
}

/** The volume or speed that holds now, stored or not. */
export function settingOf(key: LevelKey): number {
  return storedNumber(key) ?? defaults()[key];
}

/** Completes the settings, stores them and makes them heard. */
export function initGameSetting(): void {
  GlobalTTSManager.TTSSetSpeed(kept('TTSSpeed', settingOf('TTSSpeed')));
  GlobalTTSManager.TTSSetVolume(kept('TTSVolume', settingOf('TTSVolume')));
  GlobalTTSManager.dim(storedNumber('openclose') ?? 0);
  const audio = AudioManager.getInstance();
  audio.SetRTPCValue('KQ_Volume_UI_RTPC', kept('EffectVolume', percent(settingOf('EffectVolume'))), 0);
  audio.SetRTPCValue('KQ_Volume_BGM_RTPC', kept('BGVolume', percent(settingOf('BGVolume'))), 0);
  for (const flag of flags) getPeopleOtherState(flag);
}

/** One of the two switches, which are on until the player turns them off; any other key is off. */
export function getPeopleOtherState(key: string): boolean {
  if (!flags.includes(key)) return false;
  if (platform.storage.get(key) === null) platform.storage.set(key, 'true');
  return platform.storage.get(key) === 'true';
}

function kept(key: string, value: number): number {
  platform.storage.set(key, String(value));
  return value;
}

function percent(value: number): number {
  return clamp(value, 0, 100);
}
