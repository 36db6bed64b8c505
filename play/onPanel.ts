/** A game that begins at one panel: for tests of a feature, without the way there. */
import { createClock } from '../platform/headless/clock';
import { createEnds, type HeadlessEnds, type HeadlessOptions } from '../platform/headless/ends';
import type { BuildProfile } from '../platform/platform';
import type { GameServer } from '../server/server';
import { contentWith, type Extra } from './driver/content';
import { type Entry, enterPanel } from './driver/enterPanel';
import { createFakeServer, type FakeServer } from './driver/fakeServer';
import { type GamePlayer, startPlaying } from './driver/gamePlayer';
import { type Serving, startLocalServer } from './driver/localServer';

interface Options<Server> extends HeadlessOptions, Omit<Entry, 'before' | 'account'> {
  content?: Extra;
  /** What is special about the build. */
  build?: Partial<BuildProfile>;
  /** Fills models or lets the server speak, when everything stands but the panel. */
  before?(server: Server): void | Promise<void>;
}

interface AccountOptions extends Options<GameServer> {
  /** Has logged in on the local game server, and what he owns is there. */
  account: string;
  serving?: Serving;
}

/**
 * Opens the panel at "<folder>/<Panel>", with `screenReader: false` by sight. With an `account` it stands on the
 * local game server; without one the test is the server.
 */
export function onPanel(path: string, options: AccountOptions): Promise<GamePlayer>;
export function onPanel(path: string, options?: Options<FakeServer>): Promise<GamePlayer<FakeServer>>;
export async function onPanel(path: string, options: AccountOptions | Options<FakeServer> = {}) {
  if ('account' in options) {
    const { server, doors } = await startLocalServer(options.serving);
    return open(path, options, createEnds({ ...doors, ...options }), server);
  }
  const clock = options.clock ?? createClock();
  const server = createFakeServer(clock);
  return open(path, options, createEnds({ clock, connect: server.connect, ...options }), server);
}

async function open<Server>(
  path: string,
  options: Options<Server> & Pick<Entry, 'account'>,
  ends: HeadlessEnds,
  server: Server,
): Promise<GamePlayer<Server>> {
  const player = startPlaying(ends, server, options.build, contentWith(options.content));
  const before = async () => {
    await options.before?.(server);
    // What the server has said by then arrives before the panel opens.
    await player.wait(0);
  };
  await enterPanel(path, { ...options, before }, player.wait);
  return player;
}
