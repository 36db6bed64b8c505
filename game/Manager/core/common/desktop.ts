/** What only the native desktop build can do. */
import { platform } from '../../../../platform/platform';

/** Tries a speech volume without storing it. */
export function setTTSvalue(volume: number): void {
  if (isDesktopShell()) platform.host.call('NXSpeecher', 'setVolume', volume);
}

export function restartGame(): void {
  if (isDesktopShell()) platform.restart();
}

function isDesktopShell(): boolean {
  return platform.profile.system === 'windows' && !platform.profile.page;
}
