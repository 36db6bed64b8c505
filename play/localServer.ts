/** The game server in this process, as the ends of the client reach it: no port, no waiting. */
import type { Downloads, Ends } from '../platform/ends';
import type { Clock } from '../platform/types';
import { type GameServer, type ServerOptions, startServer } from '../server/server';

export interface LocalServer {
  server: GameServer;
  get: Ends['get'];
  fetch: Downloads['fetch'];
  connect: Ends['connect'];
}

export async function startLocalServer(clock: Clock, options: ServerOptions = {}): Promise<LocalServer> {
  // The options are spread last, so a clock among them would replace the one given.
  const server = await startServer({ clock, ...options });
  return {
    server,
    // Hands on any status with its body as text, whereas fetch below gives null for everything but
    // 200.
    async get(address) {
      const { status = 200, body } = server.visit(address);
      return { status, body: Buffer.from(body).toString() };
    },
    async fetch(address) {
      const { status = 200, body } = server.visit(address);
      return status === 200 ? Buffer.from(body) : null;
    },
    connect(_address, on) {
      // The address is not used. The handlers are attached after connecting, so the server must
      // not open the socket or send before this function has returned.
      const socket = server.connect();
      socket.onopen = () => on.opened();
      socket.onmessage = ({ data }) => on.received(new Uint8Array(data));
      socket.onerror = () => on.failed();
      socket.onclose = () => on.closed();
      return {
        // A getter, because the state changes with the socket. One that is still closing (2)
        // already counts as closed.
        get state() {
          if (socket.readyState === 0) return 'connecting';
          return socket.readyState === 1 ? 'open' : 'closed';
        },
        send: (frame) => socket.send(frame),
        close: () => socket.close(),
      };
    },
  };
}
