/** Puts the layer together: one of its two ends beneath, the game's content above. */
import type { Content } from './assets/content';
import { Loader } from './assets/loader';
import { createUpdater } from './assets/updater';
import { createClipPlayer } from './audio/clipPlayer';
import { createAudioEngine } from './audio/engine';
import { createSoundList } from './audio/soundList';
import { usePlatform } from './current';
import type { Ends } from './ends';
import { forgetErrorListeners, onScriptError, reportScriptError } from './errors';
import { EventHub } from './events';
import { FrameLoop } from './frame';
import { createHost, type SimulatedHost } from './hosts/host';
import { Keyboard, type KeyKind, type RawKey } from './input/keys/keyboard';
import { nodeUnder, pressableOf } from './input/reach';
import { Touches } from './input/touches';
import { registerComponents } from './nodes/componentNames';
import { SceneSwitch } from './nodes/scenes';
import { Stage, useStage } from './nodes/stage';
import { physics } from './physics/bodies';
import type { BuildProfile, Platform, Point, TouchKind } from './types';
import { GameView } from './view';
import * as widgets from './widgets';

/** What a start file and the test driver hold: the layer, and the doors through which the player comes in. */
export interface Machine {
  platform: Platform;
  /** The simulated device, with all that the game has asked of it. */
  host: SimulatedHost;
  /** The one door for fingers, mouse, keyboard finger and tests; in view units from the view's middle, y upwards. */
  touch(kind: TouchKind, id: number, at: Point, by?: Platform['lastInput'], waited?: number): void;
  /** Whether a finger would press something there. */
  isButtonAt(at: Point): boolean;
  key(kind: KeyKind, key: RawKey): void;
  /** Whatever is held down is let go. */
  loseKeys(): void;
  /** Runs one frame at the clock's present time. */
  frame(): void;
  hide(): void;
  show(): void;
  /** An error that nobody has caught: the page's own error event, for instance. */
  scriptError(message: string, stack: string): void;
}

export function assemble(profile: BuildProfile, ends: Ends, content: Content): Machine {
  const { clock, random, storage, files, speaker, get, connect, restart, copy, log } = ends;
  forgetErrorListeners();
  const stage = new Stage(clock, ends.calm);
  useStage(stage);
  registerComponents(widgets);
  registerComponents(content.components);

  const assets = new Loader(content, log);
  const systemEvents = new EventHub();
  const view = new GameView(ends);
  const scenes = new SceneSwitch(clock, assets, view);
  const host = createHost(profile, ends);
  const sounds = createSoundList(content.sounds);
  const hidden: (() => void)[] = [];
  const shown: (() => void)[] = [];

  const platform: Platform = {
    profile,
    clock,
    random,
    host,
    audio: createAudioEngine(ends, host, sounds),
    events: new EventHub(),
    systemEvents,
    scenes,
    assets,
    physics,
    view,
    get lateFrame() {
      return frames.lateAt;
    },
    lastInput: 'mouse',
    storage,
    files,
    audioClips: createClipPlayer(ends, sounds),
    get,
    connect,
    updater: (manifest, folder, compare) => createUpdater(ends, profile.updateKey, manifest, folder, compare),
    onHide: (run) => hidden.push(run),
    onShow: (run) => shown.push(run),
    restart,
    speech: {
      speak: (text, rate, pitch, language, ended = () => {}) =>
        speaker.speak(text, { language, rate: rate / 10, pitch, volume: 1 }, ended),
      cancel: () => speaker.cancel(),
    },
    copy,
    log,
    onScriptError,
  };
  usePlatform(platform);

  const touches = new Touches(
    () => scenes.root,
    () => clock.now(),
  );
  const frames = new FrameLoop(stage, (changed) => ends.draw(changed, view.designSize));
  const keyboard = new Keyboard({
    root: () => scenes.root,
    now: () => clock.now(),
    touch: (kind, id, at) => touches.take(kind, id, at),
    explore: (at) => systemEvents.emit('explore', at),
    key: (kind, keyCode) => systemEvents.emit(kind, { keyCode }),
  });
  return {
    platform,
    host,
    touch(kind, id, at, by = 'finger', waited) {
      platform.lastInput = by;
      touches.take(kind, id, at, waited);
    },
    isButtonAt(at) {
      const node = scenes.root && nodeUnder(scenes.root, at);
      return node !== null && pressableOf(node) !== null;
    },
    key(kind, key) {
      platform.lastInput = 'keys';
      keyboard.take(kind, key);
    },
    loseKeys: () => keyboard.cancel(),
    frame() {
      frames.run();
      keyboard.frame();
    },
    hide() {
      touches.cancelAll();
      for (const run of hidden) run();
    },
    show() {
      for (const run of shown) run();
    },
    scriptError: (message, stack) => reportScriptError('event', message, stack),
  };
}
