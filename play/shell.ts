/** The game's shell on a simulated device: the panels only note their openings, the test is the game server. */
import { touch } from '../game/framework/touch';
import { createEnds, type HeadlessOptions } from '../platform/headless/ends';
import type { SimulatedHost } from '../platform/hosts/host';
import type { BuildProfile, Component, ComponentType } from '../platform/platform';
import { startHeadless } from '../start/headless';
import { contentWith } from './driver/enterPanel';
import { Line } from './driver/line';
import { createWait } from './driver/time';

/** The panels that the shell opens by itself. */
const panels = [
  'whitepeople/ErrorPanel',
  'reconnect/GameReConPanel',
  'exitgame/BanExitGame',
  'exitgame/exitPanel',
];

/**
 * Starts the game headless and returns, beside the machine and its wait, the arrays into which
 * connections, panel openings and speech are written. They keep growing after the return, so a
 * test reads them live.
 */
export async function startShell(build: Partial<BuildProfile> = {}, options: HeadlessOptions = {}) {
  /** One for each connection, oldest first. */
  const lines: Line[] = [];
  const opened: { panel: string; data: unknown }[] = [];
  const spoken: string[] = [];
  const ends = createEnds({
    connect(address, on) {
      const line = new Line(address, on);
      lines.push(line);
      return line.socket;
    },
    ...options,
  });
  const { speak } = ends.speaker;
  // The original speak is taken off beforehand and called here. Looked up at call time, it would
  // be this wrapper itself.
  ends.speaker.speak = (text, how, ended) => {
    spoken.push(text);
    speak(text, how, ended);
  };

  // The component goes by the bare name, the prefab by its whole path: 'exitgame/exitPanel' gives
  // 'exitPanel' and 'ui/exitgame/exitPanel'.
  const names = panels.map((path) => path.slice(path.indexOf('/') + 1));
  const notes = names.map((panel) => [panel, noting((data) => opened.push({ panel, data }))]);
  const empty = panels.map((path, place) => [`ui/${path}`, () => ({ name: names[place] })]);
  const content = contentWith({
    components: Object.fromEntries(notes),
    prefabs: Object.fromEntries(empty),
  });
  // The caller's build is spread last, so it can override both defaults.
  const machine = startHeadless(ends, { hotUpdataSele: 0, gamechannel: 1, ...build }, content);
  const wait = createWait(machine, ends.clock);
  await wait(0.1);
  const host = machine.platform.host as SimulatedHost;
  return { machine, platform: machine.platform, ends, host, lines, opened, spoken, wait };
}

/**
 * Makes a new class per call, so that one panel's openings are never noted under another's name.
 */
function noting(note: (data: unknown) => void): ComponentType<Component> {
  return class extends touch {
    argsPanelData(data: unknown) {
      note(data);
    }
  };
}
