/** The phone's build, in the browser: the device beneath it is simulated. */
import { developers, phone } from './builds';
import { startInBrowser } from './inBrowser';

/** Put in when the pages are made. */
declare const UPDATE_KEY: string;

const build = document.body.dataset.build === 'developer' ? developers : phone;

export const start = (screenReader: boolean, context?: AudioContext) =>
  startInBrowser({ ...build, updateKey: UPDATE_KEY }, screenReader, context);
