/** The game's shell on a simulated device, without its panels, and with a game server that the test plays. */
import { GameShowTips } from '../game/framework/GameShowTips';
import { prefabs } from '../game/framework/prefabs';
import { scenes } from '../game/framework/scenes';
import { touch } from '../game/framework/touch';
import { TTSManager } from '../game/Manager/core/TTSManager';
import { getStringByTag } from '../game/texts/stringGet';
import { assemble } from '../platform/assemble';
import { createEnds, type HeadlessOptions } from '../platform/headless/ends';
import type { SimulatedHost } from '../platform/hosts/host';
import type { BuildProfile, Component, ComponentType, Socket, SocketEvents } from '../platform/platform';
import { createTime } from './time';

/** A connection as the server sees it. */
export interface Line {
  address: string;
  /** What the client has sent, by message id. */
  sent: { id: number; body: Uint8Array }[];
  open(): void;
  answer(messageId: number, body?: Uint8Array): void;
  /** A frame as it stands on the wire. */
  push(frame: Uint8Array): void;
  close(): void;
}

export interface Shell extends Awaited<ReturnType<typeof startShell>> {}

/** The panels that the shell opens by itself; here each one only notes what it was given. */
const panels = [
  'whitepeople/ErrorPanel',
  'reconnect/GameReConPanel',
  'exitgame/BanExitGame',
  'exitgame/exitPanel',
];

export async function startShell(build: Partial<BuildProfile> = {}, options: HeadlessOptions = {}) {
  const lines: Line[] = [];
  const opened: { panel: string; data: unknown }[] = [];
  const spoken: string[] = [];
  const ends = createEnds({ connect: (address, on) => connect(address, on, lines), ...options });
  const { speak } = ends.speaker;
  ends.speaker.speak = (text, how, ended) => {
    spoken.push(text);
    speak(text, how, ended);
  };

  const names = panels.map((path) => path.slice(path.indexOf('/') + 1));
  const notes = names.map((panel) => [panel, noting((data) => opened.push({ panel, data }))]);
  const empty = panels.map((path, place) => [`ui/${path}`, () => ({ name: names[place] })]);
  const profile: BuildProfile = {
    ...{ system: 'android', page: false, serverSelect: 0, hotUpdataSele: 0, LoginSelect: 1, gamechannel: 1 },
    ...build,
  };
  const machine = assemble(profile, ends, {
    components: { TTSManager, GameShowTips, ...Object.fromEntries(notes) },
    prefabs: { ...prefabs, ...Object.fromEntries(empty) },
    scenes,
    atlases: {},
    sounds: '',
    textOf: getStringByTag,
  });
  const { wait, fail } = createTime(machine, ends.clock);
  machine.platform.onScriptError((_hook, message, stack) => fail(new Error(`${message}\n${stack}`)));
  machine.platform.scenes.load('preLoadScene');
  await wait(0.1);
  const host = machine.platform.host as SimulatedHost;
  return { machine, platform: machine.platform, ends, host, lines, opened, spoken, wait };
}

function noting(note: (data: unknown) => void): ComponentType<Component> {
  return class extends touch {
    argsPanelData(data: unknown) {
      note(data);
    }
  };
}

function connect(address: string, on: SocketEvents, lines: Line[]): Socket {
  let state: Socket['state'] = 'connecting';
  const line: Line = {
    address,
    sent: [],
    open() {
      state = 'open';
      on.opened();
    },
    answer(messageId, body = new Uint8Array()) {
      const frame = new Uint8Array(4 + body.length);
      new DataView(frame.buffer).setInt32(0, messageId, true);
      frame.set(body, 4);
      on.received(frame);
    },
    push: (frame) => on.received(frame),
    close() {
      state = 'closed';
      on.closed();
    },
  };
  lines.push(line);
  return {
    get state() {
      return state;
    },
    send(frame) {
      const id = new DataView(frame.buffer, frame.byteOffset).getInt32(0);
      line.sent.push({ id, body: frame.slice(4) });
    },
    /** Real sockets report their own end too, a little later. */
    close() {
      if (state === 'closed') return;
      state = 'closed';
      setImmediate(() => on.closed());
    },
  };
}
