/** What the game asks of the machine, as a browser gives it. */
import { refusedSocket } from '../ends/refusedSocket';
import type { Clock, HttpAnswer, Socket, SocketEvents, Storage } from '../types';
import type { Bytes } from './bytes';
import { nextPress } from './nextPress';

/**
 * Two builds may share an address, so each keeps its texts under a beginning of its own. What the browser doesn't keep,
 * because it is full or may not, lasts as long as the page.
 */
export function createStorage(build: string): Storage {
  const keyOf = (key: string) => `${build}/${key}`;
  const unkept = new Map<string, string>();
  return {
    get: (key) => unkept.get(key) ?? unlessRefused(() => localStorage.getItem(keyOf(key))),
    set(key, text) {
      unkept.set(key, text);
      unlessRefused(() => {
        localStorage.setItem(keyOf(key), text);
        unkept.delete(key);
      });
    },
    remove(key) {
      unkept.delete(key);
      unlessRefused(() => localStorage.removeItem(keyOf(key)));
    },
  };
}

function unlessRefused<T>(use: () => T): T | null {
  try {
    return use();
  } catch {
    return null;
  }
}

export async function get(
  address: string,
  headers: Record<string, string> = {},
  timeoutMs?: number,
): Promise<HttpAnswer> {
  const signal = timeoutMs === undefined ? undefined : AbortSignal.timeout(timeoutMs);
  try {
    const answer = await fetch(address, { headers, signal });
    return { status: answer.status, body: await answer.text() };
  } catch {
    return { status: signal?.aborted ? 'timed out' : 'no answer', body: '' };
  }
}

export function connect(clock: Clock, address: string, on: SocketEvents): Socket {
  let socket: WebSocket;
  try {
    socket = new WebSocket(address);
  } catch {
    return refusedSocket(clock, on);
  }
  socket.binaryType = 'arraybuffer';
  socket.onopen = () => on.opened();
  socket.onmessage = ({ data }) => {
    if (data instanceof ArrayBuffer) on.received(new Uint8Array(data));
  };
  socket.onerror = () => on.failed();
  socket.onclose = () => on.closed();
  return {
    get state() {
      if (socket.readyState === WebSocket.CONNECTING) return 'connecting';
      return socket.readyState === WebSocket.OPEN ? 'open' : 'closed';
    },
    send(frame) {
      if (socket.readyState === WebSocket.OPEN) socket.send(frame as Bytes);
    },
    close: () => socket.close(),
  };
}

/** Lines come by the dozen, and one by one the console would cost more time than the game itself. */
export function createLog(clock: Clock): (line: string) => void {
  let lines: string[] = [];
  return (line) => {
    if (lines.length === 0) {
      clock.after(1000, () => {
        console.debug(lines.join('\n'));
        lines = [];
      });
    }
    lines.push(line);
  };
}

/** False when the browser refuses, as it does without the player's doing. */
export async function copy(text: string): Promise<boolean> {
  // Pages that aren't trusted have no clipboard at all.
  if (!navigator.clipboard) return false;
  const write = () => navigator.clipboard.writeText(text);
  // Some texts come from the server, after the press. Outside one, as when the player leaves the page and may copy
  // something else, the second try fails, too.
  return write()
    .catch(() => nextPress().then(write))
    .then(
      () => true,
      () => false,
    );
}

/** Only pages of the web, and without a way back into the game's own page. */
export function openPage(address: string): boolean {
  if (!/^https?:/.test(address)) return false;
  // Asked for "noopener", a browser wouldn't say whether it has opened the page.
  const page = window.open(address, '_blank');
  if (page) page.opener = null;
  return page !== null;
}
