/** What carries frames between the server and its clients: sockets, or this process alone. */
import type { Server as HttpServer } from 'node:http';
import { WebSocketServer } from 'ws';
import type { Clock } from './clock';

/** The server's hold on one client. */
export interface Link {
  send(frame: Uint8Array): void;
  close(): void;
}

/** What the server does with what a client sends. */
export interface Receiver {
  received(frame: Uint8Array): void;
  closed(): void;
}

/** Takes up a new client, or refuses it. */
export type Accept = (link: Link) => Receiver | null;

/** Takes WebSockets on the port that also serves the pages. */
export function acceptSockets(
  http: HttpServer,
  mayConnect: (origin?: string) => boolean,
  accept: Accept,
): void {
  const sockets = new WebSocketServer({
    server: http,
    maxPayload: 2 ** 20,
    verifyClient: ({ origin }: { origin?: string }) => mayConnect(origin),
  });
  sockets.on('connection', (socket) => {
    const receiver = accept({ send: (frame) => socket.send(frame), close: () => socket.close() });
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
}

/** A client's end, with the members that a browser's WebSocket has. */
export interface ClientSocket {
  binaryType: string;
  readonly readyState: number;
  onopen: (() => void) | null;
  onmessage: ((event: { data: ArrayBuffer }) => void) | null;
  onerror: (() => void) | null;
  onclose: (() => void) | null;
  send(frame: Uint8Array): void;
  close(): void;
}

const state = { connecting: 0, open: 1, closing: 2, closed: 3 };

/** Connects a client of the same process. Everything arrives in order, each in a task of its own. */
export function connectHere(clock: Clock, accept: Accept): ClientSocket {
  let readyState = state.connecting;
  let receiver: Receiver | null = null;
  const soon = (run: () => void) => clock.after(0, run);

  function end(): void {
    if (readyState === state.closed) return;
    readyState = state.closed;
    receiver?.closed();
    receiver = null;
    socket.onclose?.();
  }

  const link: Link = {
    send(frame) {
      const data = frame.slice().buffer;
      soon(() => {
        if (readyState === state.open) socket.onmessage?.({ data });
      });
    },
    close: () => soon(end),
  };

  const socket: ClientSocket = {
    binaryType: 'arraybuffer',
    get readyState() {
      return readyState;
    },
    onopen: null,
    onmessage: null,
    onerror: null,
    onclose: null,
    send(frame) {
      if (readyState === state.connecting) throw new Error('The connection is not open yet.');
      const copy = frame.slice();
      if (readyState === state.open) soon(() => receiver?.received(copy));
    },
    close() {
      if (readyState >= state.closing) return;
      readyState = state.closing;
      soon(end);
    },
  };

  soon(() => {
    if (readyState !== state.connecting) return;
    receiver = accept(link);
    if (receiver) {
      readyState = state.open;
      socket.onopen?.();
    } else {
      socket.onerror?.();
      end();
    }
  });
  return socket;
}
