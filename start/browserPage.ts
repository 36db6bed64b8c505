/** The build for browsers on a desktop. */
import { desktopPage } from './builds';
import { startInBrowser } from './inBrowser';

/**
 * The caller's wish for a screen reader is passed over, and the system follows the browser's
 * platform, not the profile.
 */
export const start = (_screenReader: boolean, context: AudioContext) =>
  startInBrowser(
    {
      ...desktopPage,
      system: navigator.platform.startsWith('Mac') ? 'macos' : 'windows',
      lan: new URLSearchParams(location.search).get('lan') ?? '',
    },
    false,
    context,
  );
