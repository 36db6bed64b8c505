/** Plays as a blind player does: with a finger or keys, and by ear. Nothing here reads the screen. */
import type { Machine } from '../../platform/assemble';
import { createChance } from '../../platform/headless/chance';
import type { Ear, Heard } from '../../platform/heard';
import { restsIn } from '../../platform/input/keys/rests';
import type { SceneNode } from '../../platform/nodes/node';
import type { Point } from '../../platform/types';
import { createHand, type Hand } from './hand';
import { frameSeconds, type Wait } from './time';
import { lastSpoken, transcriptOf } from './transcript';

/** As a hand it plays on the panel in front. */
export interface Player extends Hand {
  readonly heard: readonly Heard[];
  /** The two halves of a battle's screen. */
  leftZone: Hand;
  rightZone: Hand;
  /** Holds the joystick: 0 degrees is right, 90 is up. Other fingers stay free. */
  walk(degrees: number, seconds: number): Promise<void>;
  /** Slides to the item that is spoken with this text. */
  focus(text: string): Promise<void>;
  /** The same, and double taps it; then the next one, on whatever panel that has led to. */
  choose(...texts: string[]): Promise<void>;
  /** Moves a finger over the screen until this text is spoken; the top bar is reached in no other way. */
  explore(text: string): Promise<void>;
  /** Double taps an item of the top bar, and goes on from item to item. */
  goTo(top: string, ...items: string[]): Promise<void>;
  /** Slides to an item, and answers all that it says, on one line. */
  read(text: string): Promise<string>;
  /** An Android phone's own key, which works everywhere. */
  backKey(): Promise<void>;
  key(name: KeyName): Promise<void>;
  /** Keeps a key down while he does something else. */
  holdKey(name: KeyName, meanwhile: () => Promise<unknown>): Promise<void>;
  wait: Wait;
  /** Waits for speech or a sound; each call listens on from where the one before ended. */
  hears(what: string | RegExp, withinSeconds?: number): Promise<Heard>;
}

const keyCodes = {
  Backspace: 8,
  Tab: 9,
  Enter: 13,
  Escape: 27,
  Space: 32,
  ArrowLeft: 37,
  ArrowUp: 38,
  ArrowRight: 39,
  ArrowDown: 40,
  ShiftLeft: 16,
  Digit1: 49,
  Digit2: 50,
  Numpad0: 96,
  KeyA: 65,
  KeyD: 68,
  KeyE: 69,
  KeyQ: 81,
  KeyS: 83,
  KeyW: 87,
};

export type KeyName = keyof typeof keyCodes;

const denied = 'KQ_UI_Deny';
/** The finest things on the screen are larger than the finger's steps. */
const exploringStep = { x: 60, y: 40 };
const stickReach = 80;
/** What a scene shows of itself: on a long phone, on a tablet, and on a phone that is held upright. */
const screens = [
  { width: 2400, height: 1080 },
  { width: 1920, height: 1440 },
  { width: 1920, height: 4160 },
];
/** Nobody begins so near the edge of his screen that he can't slide that way. */
const edge = 130;

export function createPlayer({ platform, host, touch, key }: Machine, ear: Ear, wait: Wait): Player {
  const { heard } = ear;
  let last: Heard | undefined;
  /** What has followed the last match in the same breath, for a note is spoken together with the next words. */
  let rest = '';

  const panel = createHand(1, () => ({ x: 0, y: 0 }), touch, wait);

  /** The newest speech, once it has been understood. */
  async function newestSpeech(): Promise<Heard | undefined> {
    for (;;) {
      const newest = heard.findLast(({ speech }) => speech !== undefined);
      if (!newest || ear.isSure(newest)) return newest;
      await wait(frameSeconds);
    }
  }

  /** Whether this text was spoken last; if so, listening goes on from there. */
  async function isSpoken(text: string): Promise<boolean> {
    const newest = await newestSpeech();
    if (!newest?.speech?.includes(text)) return false;
    last = newest;
    rest = '';
    return true;
  }

  /** Slides one way until the text is spoken or the list ends. Where no panel is open, it never does. */
  async function search(text: string, way: 'left' | 'right'): Promise<boolean> {
    for (let slides = 0; slides < 300; slides += 1) {
      const before = heard.length;
      await panel.slide(way);
      if (await isSpoken(text)) return true;
      if (heard.slice(before).some(({ sound }) => sound === denied)) return false;
    }
    return false;
  }

  async function focus(text: string): Promise<void> {
    await wait(0.1);
    if ((await isSpoken(text)) || (await search(text, 'right')) || (await search(text, 'left'))) return;
    throw new Error(`No item speaks "${text}". Heard:\n${transcriptOf(heard)}`);
  }

  async function choose(...texts: string[]): Promise<void> {
    for (const text of texts) {
      await focus(text);
      await panel.doubleTap();
    }
  }

  async function explore(text: string): Promise<void> {
    const { width, height } = platform.view.designSize;
    const at = { x: -width / 2, y: height / 2 };
    touch('start', 1, { ...at });
    await wait(0.4);
    for (; at.y >= -height / 2; at.y -= exploringStep.y) {
      for (at.x = -width / 2; at.x <= width / 2; at.x += exploringStep.x) {
        const before = heard.length;
        touch('move', 1, { ...at });
        await wait(frameSeconds);
        if (heard.length === before || !(await isSpoken(text))) continue;
        touch('end', 1, { ...at });
        return;
      }
    }
    touch('end', 1, { ...at });
    throw new Error(`Nothing on the screen speaks "${text}". Heard:\n${transcriptOf(heard)}`);
  }

  async function holdKey(code: KeyName, meanwhile: () => Promise<unknown>): Promise<void> {
    key('down', { code, keyCode: keyCodes[code] });
    await meanwhile();
    key('up', { code, keyCode: keyCodes[code] });
  }

  const chance = createChance(13);

  /** He doesn't know the place: each time his thumb comes down anywhere on its side, of a screen of any shape. */
  function anywhere(side: 'left' | 'right'): Point {
    const { root } = platform.scenes;
    if (!root || restsIn(root as SceneNode, side).length === 0) throw new Error('Here no battle is running');
    const { width, height } = screens[Math.floor(chance() * screens.length)];
    const x = chance() * (width / 2 - edge);
    return { x: side === 'left' ? -x : x, y: (chance() - 0.5) * (height - 2 * edge) };
  }

  return {
    ...panel,
    heard,
    wait,
    leftZone: createHand(2, () => anywhere('left'), touch, wait),
    rightZone: createHand(3, () => anywhere('right'), touch, wait),

    async walk(degrees, seconds) {
      const from = anywhere('left');
      const angle = (degrees * Math.PI) / 180;
      const at = { x: from.x + stickReach * Math.cos(angle), y: from.y + stickReach * Math.sin(angle) };
      touch('start', 4, from);
      touch('move', 4, at);
      await wait(seconds);
      touch('end', 4, at);
    },

    focus,
    choose,
    explore,

    async goTo(top, ...items) {
      await explore(top);
      await panel.doubleTap();
      await choose(...items);
    },

    async read(text) {
      await focus(text);
      return lastSpoken(ear).replace(/\s+/g, ' ');
    },

    async backKey() {
      host.reports.Android_HostCallback('onBackPressed', '');
      await wait(0.1);
    },

    key: (name) => holdKey(name, () => wait(frameSeconds)),
    holdKey,

    async hears(what, withinSeconds = 5) {
      /** What follows the words that fit; nothing if none do. */
      const behind = (text = '') => {
        const words = typeof what === 'string' ? what : what.exec(text)?.[0];
        const place = words === undefined ? -1 : text.indexOf(words);
        return place < 0 ? undefined : text.slice(place + (words?.length ?? 0)).replace(/^[.,\s]+/, '');
      };
      const fits = (text?: string) => behind(text) !== undefined;
      if (last && fits(rest)) {
        rest = behind(rest) ?? '';
        return last;
      }
      for (let waited = 0; ; waited += frameSeconds) {
        const next = last ? heard.lastIndexOf(last) + 1 : 0;
        const found = heard
          .slice(next)
          .find((one) => (fits(one.speech) && ear.isSure(one)) || fits(one.sound));
        if (found) {
          last = found;
          rest = behind(found.speech) ?? '';
          return found;
        }
        if (waited >= withinSeconds) {
          throw new Error(
            `Not heard within ${withinSeconds} s: ${what}. Heard since the last match:\n${transcriptOf(heard.slice(next))}`,
          );
        }
        await wait(frameSeconds);
      }
    },
  };
}
