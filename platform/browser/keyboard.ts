/** Keys, while the game has the keyboard. */
import type { Machine } from '../assemble';

export function listenToKeys(view: HTMLElement, machine: Pick<Machine, 'key' | 'loseKeys'>): void {
  view.addEventListener('keydown', (event) => {
    // Text fields keep their keys, the browser its own combinations and, below, its function keys. Tab leads into
    // pages of the web within the game, and out of it.
    if (event.target !== view || event.ctrlKey || event.altKey || event.metaKey) return;
    if (!/^(F\d|Tab)/.test(event.key)) event.preventDefault();
    machine.key(event.repeat ? 'repeat' : 'down', event);
  });
  view.addEventListener('keyup', (event) => machine.key('up', event));
  view.addEventListener('blur', () => machine.loseKeys());
}

/** Tells when Tab has led out of the view, and whether Shift was held with it. */
export function onTabbingOut(view: HTMLElement, left: (backwards: boolean) => void): void {
  view.addEventListener('keydown', ({ key, shiftKey, ctrlKey, altKey, metaKey }) => {
    if (key !== 'Tab' || ctrlKey || altKey || metaKey) return;
    // It leads into a page of the web, where the focus may take its time to arrive.
    if (!shiftKey && view.querySelector('iframe')) return;
    // The browser moves the focus after this event.
    setTimeout(() => {
      if (!document.hasFocus() || !view.contains(document.activeElement)) left(shiftKey);
    });
  });
}
