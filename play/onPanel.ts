/** A game that begins at one panel: for tests of a feature, without the way there. */
import { createEnds, type HeadlessEnds, type HeadlessOptions } from '../platform/headless/ends';
import { startHeadless } from '../start/headless';
import { contentWith, type Entry, type Extra, enterPanel } from './enterPanel';
import { createFakeServer, type FakeServer } from './fakeServer';
import { listen } from './heard';
import { createPlayer, type Player } from './player';

export interface PanelOptions extends HeadlessOptions, Omit<Entry, 'before'> {
  content?: Extra;
  /** Fills models or lets the server speak, when everything stands but the panel. */
  before?(server: FakeServer): void | Promise<void>;
}

export interface PanelPlayer extends Player {
  server: FakeServer;
  ends: HeadlessEnds;
}

/** Opens the panel at "<folder>/<Panel>" for a player who has logged in; with `screenReader: false` by sight. */
export async function onPanel(path: string, options: PanelOptions = {}): Promise<PanelPlayer> {
  const ends = createEnds(options);
  const server = createFakeServer(ends.clock);
  ends.connect = options.connect ?? server.connect;
  const ear = listen(ends);
  const player = createPlayer(startHeadless(ends, {}, contentWith(options.content)), ends.clock, ear);
  const before = async () => {
    await options.before?.(server);
    // What the server has said by then arrives before the panel opens.
    await player.wait(0);
  };
  await enterPanel(path, { ...options, before }, player.wait);
  return { ...player, server, ends };
}
