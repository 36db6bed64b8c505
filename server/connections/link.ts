/** What carries frames between the server and its clients: sockets, or this process alone. */
import type { Server as HttpServer } from 'node:http';
import { WebSocketServer } from 'ws';
import type { Clock } from '../clock';

/** The server's hold on one client. */
export interface Link<Frame = Uint8Array> {
  send(frame: Frame): void;
  close(): void;
}

/** What the server does with what a client sends. */
export interface Receiver {
  received(frame: Uint8Array): void;
  closed(): void;
}

/** Takes up a new client, or refuses it. */
type Accept = (link: Link) => Receiver | null;

/** Takes WebSockets on the port that also serves the pages. Answers how to cut them all, without waiting for any client. */
export function acceptSockets(
  http: HttpServer,
  mayConnect: (origin?: string) => boolean,
  accept: (link: Link<Uint8Array | string>, path?: string) => Receiver | null,
): () => void {
  const sockets = new WebSocketServer({
    server: http,
    maxPayload: 2 ** 20,
    verifyClient: ({ origin }: { origin?: string }) => mayConnect(origin),
  });
  sockets.on('connection', (socket, { url }) => {
    const receiver = accept({ send: (frame) => socket.send(frame), close: () => socket.close() }, url);
    if (!receiver) {
      socket.terminate();
      return;
    }
    socket.binaryType = 'nodebuffer';
    socket.on('message', (data) => {
      try {
        receiver.received(data as Buffer);
      } catch (error) {
        // A fault in one answer must not end the game for everybody.
        console.error(error);
      }
    });
    socket.on('close', () => receiver.closed());
    // A broken frame ends this connection; 'close' follows.
    socket.on('error', () => {});
  });
  return () => {
    for (const socket of sockets.clients) socket.terminate();
  };
}

/** What a client of the same process wants to hear of its connection. */
export interface Client {
  opened(): void;
  received(frame: Uint8Array): void;
  closed(): void;
  failed(): void;
}

/** The client's own hold on the server. */
export interface ClientLink extends Link {
  readonly state: 'connecting' | 'open' | 'closed';
}

/** Connects a client of the same process. Everything arrives in order, each in a task of its own. */
export function connectHere(clock: Clock, accept: Accept, client: Client): ClientLink {
  let state: ClientLink['state'] = 'connecting';
  let receiver: Receiver | null = null;
  let isOver = false;
  const soon = (run: () => void) => clock.after(0, run);

  function end(): void {
    if (isOver) return;
    isOver = true;
    state = 'closed';
    receiver?.closed();
    receiver = null;
    client.closed();
  }

  const link: Link = {
    send(frame) {
      const copy = frame.slice();
      soon(() => {
        if (state === 'open') client.received(copy);
      });
    },
    close: () => soon(end),
  };

  soon(() => {
    if (state !== 'connecting') return;
    receiver = accept(link);
    if (receiver) {
      state = 'open';
      client.opened();
    } else {
      client.failed();
      end();
    }
  });

  return {
    get state() {
      return state;
    },
    send(frame) {
      const copy = frame.slice();
      if (state === 'open') soon(() => receiver?.received(copy));
    },
    close() {
      if (state === 'closed') return;
      state = 'closed';
      soon(end);
    },
  };
}
