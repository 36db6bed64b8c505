/** The game server in this process, as the ends of the client reach it: no port, no waiting. */
import { createClock, type FakeClock } from '../../platform/headless/clock';
import type { HeadlessOptions } from '../../platform/headless/ends';
import { type GameServer, type ServerOptions, startServer } from '../../server/server';
import { builtFiles } from '../../start/builtFiles';

/** What a headless end takes to be joined to the server. */
type Doors = Required<Pick<HeadlessOptions, 'clock' | 'files' | 'get' | 'fetch' | 'connect'>>;

/** The server's clock is also that of the players' devices. */
export type Serving = Omit<ServerOptions, 'clock'> & { clock?: FakeClock };

export async function startLocalServer(options: Serving = {}): Promise<{ server: GameServer; doors: Doors }> {
  const { clock = createClock() } = options;
  const server = await startServer({ ...options, clock });
  return { server, doors: doorsTo(server, clock) };
}

export function doorsTo(server: GameServer, clock: FakeClock): Doors {
  return {
    clock,
    files: builtFiles(server.http),
    async get(address) {
      const { status = 200, body } = server.visit(address);
      return { status, body: Buffer.from(body).toString() };
    },
    async fetch(address) {
      const { status = 200, body } = server.visit(address);
      return status === 200 ? Buffer.from(body) : null;
    },
    connect: (_address, on) => server.connect(on),
  };
}
