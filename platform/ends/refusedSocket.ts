import type { Clock, Socket, SocketEvents } from '../types';

/** A connection that never comes about. */
export function refusedSocket(clock: Clock, on: SocketEvents): Socket {
  clock.after(0, () => {
    on.failed();
    on.closed();
  });
  return { state: 'closed', send() {}, close() {} };
}
