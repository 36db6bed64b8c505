/** The first page: small, so that it is there at once, while the game itself is on its way. */
import { sayThatLoadingFailed } from './notices';

const isPageBuild = document.body.dataset.build === 'page';
const game = isPageBuild ? import('./browserPage') : import('./androidInBrowser');
let isStarted = false;
// Some browsers need seconds to find their voices, and begin when they are first asked.
globalThis.speechSynthesis?.getVoices();

for (const button of document.querySelectorAll('button')) {
  button.addEventListener('click', () => start(button.value));
  // Whoever comes back, after a restart for instance, goes on with the Enter key. Orca misses an earlier focus.
  if (location.hash === `#${button.value}`) setTimeout(() => isStarted || button.focus(), 100);
  // The page itself marks a press that comes before this script.
  if (button.hasAttribute('data-pressed')) void start(button.value);
}

async function start(way: string): Promise<void> {
  if (isStarted) return;
  isStarted = true;
  // A browser's storage may be locked; the address never is. And as it names a part of the page, Orca doesn't read the
  // whole of it after a reload, which would keep the keys from the game.
  history.replaceState(null, '', `#${way}`);
  // Browsers let a page speak and sound only after something that its reader has done: this.
  // In some, the sound must begin in this very moment, and the game may take seconds to come.
  const context = new AudioContext();
  // Not an empty text: on Linux, Chromium would never speak again. Firefox needs none, and if its voice were slow to wake,
  // the game's first words would be lost with it.
  if (!navigator.userAgent.includes('Firefox'))
    globalThis.speechSynthesis?.speak(new SpeechSynthesisUtterance(' '));
  await game.then((build) => build.start(way === 'ear', context)).catch(sayThatLoadingFailed);
}
