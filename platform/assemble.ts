/** Puts the layer together: one of its two ends beneath, the game's content above. */
import type { Content } from './assets/content';
import { Loader } from './assets/loader';
import * as sound from './audio/engine';
import { usePlatform } from './current';
import type { Ends, Machine } from './ends';
import { forgetErrorListeners, onScriptError, reportScriptError } from './errors';
import { EventHub } from './events';
import { FrameLoop } from './frame';
import { createHost } from './hosts/host';
import { Touches } from './input/touches';
import { registerComponents } from './nodes/componentNames';
import { SceneSwitch } from './nodes/scenes';
import { Stage, useStage } from './nodes/stage';
import type { AudioEngine, BuildProfile, Platform } from './types';
import { Window } from './view';
import { widgets } from './widgets/names';

export function assemble(profile: BuildProfile, ends: Ends, content: Content): Machine {
  forgetErrorListeners();
  const stage = new Stage(ends.clock);
  useStage(stage);
  registerComponents(widgets);
  registerComponents(content.components);

  const log = (line: string) => ends.log(line);
  const assets = new Loader(content, log);
  const systemEvents = new EventHub();
  const scenes = new SceneSwitch(ends.clock, {
    create: (name) => assets.scene(name),
    useSize: (size) => {
      view.designSize = size;
    },
  });
  const view = new Window(ends, () => scenes);
  const host = createHost(profile, ends);
  const hidden: (() => void)[] = [];
  const shown: (() => void)[] = [];

  const platform: Platform = {
    profile,
    clock: ends.clock,
    random: () => ends.random(),
    host,
    audio: sound.createAudioEngine?.(ends, host, content.sounds) ?? silence,
    events: new EventHub(),
    systemEvents,
    scenes,
    assets,
    physics: { rayCast: () => [] },
    view,
    storage: ends.storage,
    files: ends.files,
    audioClips: ends.audioClips,
    get: (address, headers, timeoutMs) => ends.get(address, headers, timeoutMs),
    connect: (address, on) => ends.connect(address, on),
    updater: () => {
      throw new Error('This build brings all of its files with it');
    },
    onHide: (run) => hidden.push(run),
    onShow: (run) => shown.push(run),
    restart: () => ends.restart(),
    speech: {
      speak: (text, rate, pitch, language, ended = () => {}) =>
        ends.speaker.speak(text, { language, rate: rate / 10, pitch, volume: 1 }, ended),
      cancel: () => ends.speaker.cancel(),
    },
    copy: (text) => ends.copy(text),
    log,
    onScriptError,
  };
  usePlatform(platform);

  const touches = new Touches(() => scenes.root);
  const frames = new FrameLoop(stage, (changed) => ends.draw(changed, view.designSize));
  return {
    platform,
    touch(kind, id, at) {
      if (kind === 'start') host.acted();
      touches.take(kind, id, at);
    },
    key(kind, keyCode) {
      if (kind === 'down') host.acted();
      systemEvents.emit(kind === 'down' ? 'keydown' : 'keyup', { keyCode });
    },
    frame: () => frames.run(),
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

const refuse = () => 0;
const ignore = () => {};

/** An engine that never gets ready. */
const silence: AudioEngine = {
  ready: false,
  init: () => false,
  update: ignore,
  pauseAll: ignore,
  resumeAll: ignore,
  setBasePath: ignore,
  addBasePath: ignore,
  loadFilePackage: refuse,
  loadBank: refuse,
  register: ignore,
  unregister: ignore,
  place: ignore,
  placeListener: ignore,
  post: refuse,
  idOf: refuse,
  stop: ignore,
  stopObject: ignore,
  setSwitch: refuse,
  setParameter: refuse,
  setVolume: ignore,
};
