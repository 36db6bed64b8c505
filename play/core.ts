/**
 * The game's core without its panels: for tests of speech, sound, logs and the connection. The few panels that
 * it opens by itself only note that; the test is the game server.
 */
import { BuildChannel } from '../game/config/buildChannels';
import { touch } from '../game/framework/touch';
import { createEnds, type HeadlessOptions } from '../platform/headless/ends';
import type { BuildProfile, Content } from '../platform/platform';
import { startHeadless } from '../start/headless';
import { contentWith } from './driver/content';
import { Line } from './driver/line';
import { createWait } from './driver/time';

const panels = [
  'whitepeople/ErrorPanel',
  'reconnect/GameReConPanel',
  'exitgame/BanExitGame',
  'exitgame/exitPanel',
];

export async function startCore(build: Partial<BuildProfile> = {}, options: HeadlessOptions = {}) {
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
  ends.speaker.speak = (text, how, ended) => {
    spoken.push(text);
    speak(text, how, ended);
  };

  const components: Content['components'] = {};
  const prefabs: Content['prefabs'] = {};
  for (const path of panels) {
    const panel = path.slice(path.indexOf('/') + 1);
    components[panel] = class extends touch {
      argsPanelData(data: unknown) {
        opened.push({ panel, data });
      }
    };
    prefabs[`ui/${path}`] = () => ({ name: panel });
  }
  const machine = startHeadless(
    ends,
    { hotUpdataSele: BuildChannel.test, gamechannel: 1, ...build },
    contentWith({ components, prefabs }),
  );
  const wait = createWait(machine, ends.clock);
  await wait(0.1);
  const { platform, host } = machine;
  return { machine, platform, host, ends, lines, opened, spoken, wait };
}
