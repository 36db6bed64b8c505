/** Keys, while the game has the keyboard. */
import type { Machine } from '../assemble';

export function listenToKeys(view: HTMLElement, machine: Pick<Machine, 'key' | 'loseKeys'>): void {
  /** How each held key was pressed. */
  const presses = new Map<string, KeyboardEvent>();
  view.addEventListener('keydown', (event) => {
    // Text fields keep their keys.
    if (event.target !== view) return;
    if (!event.repeat) presses.set(event.code, event);
    // The browser keeps its own combinations. But a key that is held stays the game's, whatever joins it: Firefox would
    // take its repeats for commands.
    const { ctrlKey, altKey, metaKey } = presses.get(event.code) ?? event;
    if (ctrlKey || altKey || metaKey) return;
    // It also keeps its function keys, and Tab, which leads into pages of the web within the game, and out of it.
    if (!/^(F\d|Tab)/.test(event.key)) event.preventDefault();
    machine.key(event.repeat ? 'repeat' : 'down', event);
  });
  view.addEventListener('keyup', (event) => {
    presses.delete(event.code);
    machine.key('up', event);
    // On a Mac, only Shift and its like are reported to come up while Command is down. The others come up with it, and
    // whoever still holds one must press it again.
    if (event.key !== 'Meta' || !navigator.platform.startsWith('Mac')) return;
    for (const press of presses.values())
      if (!/^(Shift|Alt|Control)/.test(press.code)) machine.key('up', press);
  });
  view.addEventListener('blur', () => {
    presses.clear();
    machine.loseKeys();
  });
  // Whoever comes back from the browser's own buttons and questions finds the focus on the page, not on the game.
  const takeFocus = () => {
    if (document.activeElement?.matches('html, body')) view.focus();
  };
  window.addEventListener('focus', takeFocus);
  window.addEventListener('keyup', (event) => {
    // Alone, Alt would open Firefox's menus, which then have the keys.
    if (event.key === 'Alt') event.preventDefault();
    takeFocus();
  });
}

/** Tells when Tab has led out of the view, and whether Shift was held with it. */
export function onTabbingOut(view: HTMLElement, left: (backwards: boolean) => void): void {
  let isTabbing = false;
  // From the browser's buttons nothing may lead back, so Tab stops here first, and again for hands that press it twice.
  for (const _tab of [1, 2]) {
    const end = document.createElement('div');
    end.tabIndex = 0;
    // Whoever comes from elsewhere wants to play, and a screen reader comes here by an arrow key, too.
    end.addEventListener('focus', ({ relatedTarget }) => {
      const isLeaving = relatedTarget === view ? isTabbing : relatedTarget === end.previousElementSibling;
      if (!isLeaving) view.focus();
    });
    view.after(end);
  }
  view.addEventListener('keydown', ({ key, shiftKey, ctrlKey, altKey, metaKey }) => {
    if (key !== 'Tab' || ctrlKey || altKey || metaKey) return;
    // It leads into a page of the web, where the focus may take its time to arrive.
    if (!shiftKey && view.querySelector('iframe')) return;
    isTabbing = true;
    // The browser moves the focus after this event, and Firefox some milliseconds later.
    setTimeout(() => {
      isTabbing = false;
      if (!document.hasFocus() || !view.contains(document.activeElement)) left(shiftKey);
    }, 100);
  });
}
