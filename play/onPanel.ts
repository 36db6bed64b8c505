/** A game that begins at one panel: for tests of a feature, without the way there. */
import type { Machine } from '../platform/ends';
import { createEnds, type HeadlessEnds, type HeadlessOptions } from '../platform/headless/ends';
import type { GameServer, ServerOptions } from '../server/server';
import { startHeadless } from '../start/headless';
import { contentWith, type Entry, type Extra, enterPanel } from './enterPanel';
import { createFakeServer, type FakeServer } from './fakeServer';
import { listen } from './heard';
import { startLocalServer } from './localServer';
import { createPlayer, type Player } from './player';
import { createSight, type Sight } from './sight';

export interface PanelOptions<Server> extends HeadlessOptions, Omit<Entry, 'before' | 'account'> {
  content?: Extra;
  /** Fills models or lets the server speak, when everything stands but the panel. */
  before?(server: Server): void | Promise<void>;
}

export interface PanelPlayer<Server = FakeServer> extends Player, Sight {
  machine: Machine;
  server: Server;
  ends: HeadlessEnds;
}

/** Opens the panel at "<folder>/<Panel>"; the test is the game server. With `screenReader: false` by sight. */
export function onPanel(path: string, options: PanelOptions<FakeServer> = {}): Promise<PanelPlayer> {
  const ends = createEnds(options);
  const server = createFakeServer(ends.clock);
  ends.connect = options.connect ?? server.connect;
  return open(path, options, ends, server);
}

/** The same with the local game server: `account` has logged in, and what he owns is there. */
export async function onPanelOf(
  account: string,
  path: string,
  options: PanelOptions<GameServer> & { serving?: ServerOptions } = {},
): Promise<PanelPlayer<GameServer>> {
  const { server, doors } = await startLocalServer(options.clock, options.serving);
  return open(path, { ...options, account }, createEnds({ ...doors, ...options }), server);
}

async function open<Server>(
  path: string,
  options: PanelOptions<Server> & Pick<Entry, 'account'>,
  ends: HeadlessEnds,
  server: Server,
): Promise<PanelPlayer<Server>> {
  const ear = listen(ends);
  const machine = startHeadless(ends, {}, contentWith(options.content));
  const player = createPlayer(machine, ends.clock, ear);
  const before = async () => {
    await options.before?.(server);
    // What the server has said by then arrives before the panel opens.
    await player.wait(0);
  };
  await enterPanel(path, { ...options, before }, player.wait);
  return { ...player, ...createSight(machine, player.wait), machine, server, ends };
}
