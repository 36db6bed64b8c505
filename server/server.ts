/** The game server of this machine: it plays the operator's side. */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import type { Account } from './accounts/account';
import { Battles, type RunningBattle } from './battle/running';
import { type Clock, machineClock, WorldClock } from './clock';
import { newCommon } from './common';
import { acceptSockets, type Client, type ClientLink, connectHere } from './connections/link';
import { type LoggedFrame, Sessions } from './connections/sessions';
import { runCommand } from './console';
import { features } from './features';
import type { Reply } from './http/page';
import { isOwnPage, servePages, visit } from './http/pages';
import { Lobbies } from './lobby/lobbies';
import { Random } from './random';
import { restore, timeOf } from './saving/savedWorld';
import { WorldFolder } from './saving/WorldFolder';
import { type Settings, usual } from './settings';
import { ClipStore } from './voice/clipStore';
import { teamOf } from './voice/teams';
import { VoiceDoor } from './voice/voiceDoor';
import type { World } from './world';

export interface ServerOptions {
  /** Where to listen on this machine; 0 takes any free port. Without a port only this process can connect. */
  port?: number;
  /** Where the world is kept from run to run. Without a folder everything is forgotten at the end. */
  folder?: string;
  /** Answers come by this clock. */
  clock?: Clock;
  /** The time in the game's world, in seconds since 1970. */
  start?: number;
  /** How fast the world's time passes. */
  speed?: number;
  /** Picks all chance: the same seed and the same requests give the same answers. */
  seed?: number;
  settings?: Partial<Settings>;
  /** Hears what whoever runs the server may want to know. */
  note?(line: string): void;
}

/** A running server. */
export interface GameServer {
  /** Host and port, as clients connect to them. */
  address: string;
  /** Where the server's pages are. */
  http: string;
  /** Connects a client of this process, without a socket and by the given clock. */
  connect(client: Client): ClientLink;
  /** Asks for one of the server's pages, without a socket. */
  visit(address: string, method?: string): Reply;
  /** Takes a test command and says what has come of it; "help" lists them all. */
  run(command: string): string;
  account(login: string): Account | undefined;
  /** The battle in which he is, also while he is away. */
  battleOf(login: string): RunningBattle | undefined;
  /** The frames of both directions, oldest first. */
  log: readonly LoggedFrame[];
  /** Rejects, with a sentence for the player, when the world can't be saved; the server ends all the same. */
  stop(): Promise<void>;
}

/**
 * On this day the lucky wheel turns, and inviting friends is rewarded. It is noon wherever the server stands, since
 * hegemony and world boss close around its midnight.
 */
const firstDay = () => new Date(2025, 11, 26, 12).getTime() / 1000;
const host = '127.0.0.1';

export async function startServer(options: ServerOptions = {}): Promise<GameServer> {
  const { port, clock = machineClock, seed = 1, speed = 1, note = () => {} } = options;
  const folder = options.folder ? new WorldFolder(options.folder) : null;
  const saved = folder?.saved;
  const savedTime = saved ? timeOf(saved, clock) : undefined;
  // A given clock is the client's too, and both must live on the same day.
  const usualStart = savedTime ?? (options.clock ? undefined : firstDay());
  const worldClock = new WorldClock(clock, options.start ?? usualStart);
  const http = createServer();
  if (port !== undefined) {
    http.listen(port, host);
    await once(http, 'listening').catch((error) => {
      folder?.close();
      throw error;
    });
  }
  const heldPort = port === undefined ? 10000 : (http.address() as AddressInfo).port;
  const address = `${host}:${heldPort}`;
  const world: World = {
    clock: worldClock,
    real: clock,
    random: new Random(seed),
    settings: { ...usual, pages: pagesBelow(heldPort), ...options.settings },
    http: `http://${address}`,
    features,
    accounts: new Map(),
    common: newCommon(worldClock.seconds()),
    online: new Map(),
    battles: new Battles(seed),
    lobbies: new Lobbies(),
    clips: new ClipStore(options.folder && join(options.folder, 'clips')),
    voice: new VoiceDoor((id) => teamOf(world, id)),
    note,
  };
  world.clock.speed = speed;
  if (saved) restore(world, saved);
  folder?.keep(world);
  const sessions = new Sessions(world, clock);
  const accept = sessions.accept.bind(sessions);
  servePages(http, world);
  const cutSockets = acceptSockets(
    http,
    (origin) => isOwnPage(world, origin),
    (link, path) => (path === '/voice' ? world.voice.accept(link) : accept(link)),
  );

  return {
    address,
    http: world.http,
    connect: (client) => connectHere(clock, accept, client),
    visit: (path, method) => visit(world, path, method),
    run: (command) => runCommand(command, world, sessions),
    account: (login) => world.accounts.get(login),
    battleOf(login) {
      const account = world.accounts.get(login);
      return account && world.battles.of(account);
    },
    log: sessions.frames,
    async stop() {
      sessions.stop();
      world.battles.stop();
      cutSockets();
      const closed = new Promise((done) => http.close(done));
      http.closeAllConnections();
      folder?.close();
      await closed;
    },
  };
}

/** The game's own pages are served one port below. */
function pagesBelow(port: number): string[] {
  return ['localhost', host].map((name) => `http://${name}:${port - 1}`);
}
