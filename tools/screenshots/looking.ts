/** In the page: waits until a screen is all there, and has its picture taken, once. */
import { globalData } from '../../game/Manager/core/globalData';
import { type Button, platform } from '../../platform/platform';
import { panelInFront } from '../../play/driver/onScreen';

declare global {
  interface Window {
    takePicture(name: string, flaws: string[]): Promise<void>;
    /** Takes one of the server's commands for testers. */
    tellServer(command: string): Promise<string>;
  }
}

export interface Wishes {
  /** Only pictures whose names hold one of these; without any, all. */
  words: string[];
  byEar: boolean;
}

export const wishes: Wishes = { words: [], byEar: false };
const taken = new Set<string>();

export function isDue(name: string): boolean {
  const holds = (word: string) => name.toLowerCase().includes(word.toLowerCase());
  return !taken.has(name) && (wishes.words.length === 0 || wishes.words.some(holds));
}

export async function take(name: string): Promise<void> {
  taken.add(name);
  await window.takePicture(name, flaws());
}

/** In the units of a scene. */
const smallestLetters = 15;

/** Texts that have had to shrink too far, or leave their place all the same. */
function flaws(): string[] {
  const labels = [...document.querySelectorAll<HTMLElement>('[data-wraps]')];
  return labels.flatMap((label) => {
    const { textContent, clientHeight, style } = label;
    if (!textContent || clientHeight === 0 || !label.checkVisibility({ opacityProperty: true })) return [];
    const size = Number.parseFloat(style.fontSize);
    // What is too high stands out above as far as below.
    if (label.scrollHeight - clientHeight > size / 2) return `too high: ${textContent}`;
    return size < smallestLetters ? `too small: ${textContent}` : [];
  });
}

/** The panel in front, unless it is still empty or leaves meanwhile. */
export async function look(): Promise<void> {
  const panel = panelInFront(platform);
  if (!panel || !isDue(panel.node.name)) return;
  const isFilled = () => panel.list.rows?.length !== 0;
  await rest(100);
  await painted();
  await until(() => isFilled() && isDrawn(), 1);
  if (panelInFront(platform) !== panel || !isFilled()) return;
  platform.scenes.root?.find('GameShowTips')?.destroyNow();
  const showFor = (isBlind: boolean) => {
    globalData.GlobalData_TouchExplor = isBlind;
    panel.initItemList();
    panel.selectItem();
  };
  if (wishes.byEar) showFor(true);
  await (wishes.byEar ? rest(200) : painted());
  await take(panel.node.name);
  if (wishes.byEar) showFor(false);
}

function painted(): Promise<unknown> {
  return new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
}

function isDrawn(): boolean {
  return document.fonts.status === 'loaded' && !document.querySelector('[data-frame] > i:empty');
}

export function placeOf(): string {
  return panelInFront(platform)?.node.name ?? 'no panel';
}

export function press(button?: Button): void {
  button?.clicks.emit('click', button);
}

/** Says whether it has come true in time. */
export async function until(isTrue: () => unknown, seconds = 30): Promise<boolean> {
  const end = Date.now() + seconds * 1000;
  while (!isTrue() && Date.now() < end) await rest(40);
  return Boolean(isTrue());
}

export function rest(ms: number): Promise<void> {
  return new Promise((done) => setTimeout(done, ms));
}
