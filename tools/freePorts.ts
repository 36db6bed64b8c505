/** Ports for a game that runs beside others: one for its pages, and the one above for its server. */
import { once } from 'node:events';
import { createServer } from 'node:net';

/** Answers the lower of the two ports. Both lie below the ports that the system hands out by itself. */
export async function freePorts(): Promise<number> {
  for (let port = 10_100 + 2 * (process.pid % 10_000); ; port += 2) {
    if ((await isFree(port)) && (await isFree(port + 1))) return port;
  }
}

async function isFree(port: number): Promise<boolean> {
  const trial = createServer().listen(port, '127.0.0.1');
  try {
    await once(trial, 'listening');
    await once(trial.close(), 'close');
    return true;
  } catch {
    return false;
  }
}
