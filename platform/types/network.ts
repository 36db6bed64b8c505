/** The ways to a server. */

export interface HttpAnswer {
  status: number | 'timed out' | 'no answer';
  body: string;
}

export interface Socket {
  readonly state: 'connecting' | 'open' | 'closed';
  send(frame: Uint8Array): void;
  close(): void;
}

/** What a connection tells, each in a task of its own; after a failure it also closes. */
export interface SocketEvents {
  opened(): void;
  received(frame: Uint8Array): void;
  closed(): void;
  failed(): void;
}
