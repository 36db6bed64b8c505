/** The build for browsers on a desktop: by sight at first, without the phone's services. */
import { startInBrowser } from './inBrowser';

export const start = () =>
  startInBrowser(
    {
      system: navigator.platform.startsWith('Mac') ? 'macos' : 'windows',
      page: true,
      lan: new URLSearchParams(location.search).get('lan') ?? '',
      serverSelect: 0,
      hotUpdataSele: 2,
      LoginSelect: 1,
      gamechannel: 2,
    },
    false,
  );
