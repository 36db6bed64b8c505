/** The phone's build, in the browser: the device beneath it is simulated. */
import { phone } from './builds';
import { startInBrowser } from './inBrowser';

/** Put in when the pages are made. */
declare const UPDATE_KEY: string;

export const start = (screenReader: boolean) =>
  startInBrowser({ ...phone, updateKey: UPDATE_KEY }, screenReader);
