/** The phone's build, in the browser: the device beneath it is simulated. */
import { startInBrowser } from './inBrowser';

/** Put in when the pages are made. */
declare const UPDATE_KEY: string;

/** Channel 2 pays through a web page, so that buying works here too. */
export const start = (screenReader: boolean) =>
  startInBrowser(
    {
      system: 'android',
      page: false,
      serverSelect: 0,
      hotUpdataSele: 2,
      LoginSelect: 1,
      gamechannel: 2,
      updateKey: UPDATE_KEY,
    },
    screenReader,
  );
