/** What the page tells in writing, and to a screen reader, when the game's own voice can't. */

let noVoice: HTMLElement | undefined;

/** A missing voice is told once, and no longer than until one speaks after all. */
export function sayWhetherItSpeaks(speaks: boolean): void {
  if (speaks) noVoice?.remove();
  if (speaks || noVoice) return;
  noVoice = post(
    'This browser has no voice, so the game can’t speak. Install a voice on this computer, or try another browser.',
  );
  setTimeout(() => noVoice?.remove(), 15_000);
}

let isFailureKnown = false;

/**
 * A browser doesn't fetch a script again that it has failed to get, so only a new page helps. An old browser gets the
 * script, and can't read it.
 */
export function sayThatLoadingFailed(error: unknown): never {
  if (!isFailureKnown)
    post(
      'The game could not be loaded. Check the connection and load this page again, or try a newer browser.',
    );
  isFailureKnown = true;
  throw error;
}

function post(text: string): HTMLElement {
  const notice = Object.assign(document.createElement('p'), { className: 'notice', role: 'alert' });
  notice.textContent = text;
  return document.body.appendChild(notice);
}
