/** `npm start`: starts the game on this machine, and shows it where there is a desktop. */
import { spawn } from 'node:child_process';
import { parseArgs } from 'node:util';
import { stop } from 'esbuild';
import {
  fail,
  optionsOf,
  readCommands,
  serverFlags,
  stopOnSignals,
  worldFolder,
} from '../server/commandLine';
import { serveGame } from './serve';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '9999' },
    'no-open': { type: 'boolean', default: false },
    ...serverFlags,
  },
});
const port = Number(values.port);
// The game server takes the one above.
if (!(Number.isInteger(port) && port > 0 && port < 65_535))
  fail('--port takes a whole number from 1 to 65534.');
const address = `http://127.0.0.1:${port}/`;

const server = await serveGame(port, optionsOf(values)).catch(async (error) => {
  // Left to itself, the builder sometimes ends with a stack of its own.
  await stop();
  // Each system has its own words for the reason, but they all begin with this one.
  const refused = /^listen /.test(error.message);
  return fail(
    refused ? `Port ${port} or ${port + 1} isn't free; choose another: npm start -- --port 9000` : error,
  );
});
readCommands(server);
stopOnSignals(() => server.stop().finally(stop));

console.log(`The game is ready: ${address}`);
console.log(
  values.fresh ? 'Nothing of this game is kept.' : `Your progress is kept in the folder "${worldFolder}".`,
);
console.log(`With the developers' tools: ${address}developer.html`);
console.log('Ctrl and C end it. Testers can type commands here; "help" lists them.');
if (!values['no-open'] && !process.env.CI) open(address);

/** Shows a page in the player's own browser; without a desktop there is none. */
function open(page: string): void {
  const { platform, env } = process;
  const onDesktop = platform !== 'linux' || env.DISPLAY || env.WAYLAND_DISPLAY;
  if (!onDesktop) return;
  const [command, ...given] = { darwin: ['open'], win32: ['cmd', '/c', 'start'] }[platform as string] ?? [
    'xdg-open',
  ];
  const opening = spawn(command, [...given, page], { detached: true, stdio: 'ignore' });
  opening.on('error', () => {});
  opening.unref();
}
