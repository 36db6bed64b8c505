/** The game server by itself: "npx tsx server/main.ts --port 8081". Commands are read from the keyboard. */
import { createInterface } from 'node:readline';
import { parseArgs } from 'node:util';
import { startServer } from './server';
import { quick } from './settings';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '8081' },
    start: { type: 'string' },
    speed: { type: 'string', default: '1' },
    seed: { type: 'string' },
    login: { type: 'string', default: '1' },
    quick: { type: 'boolean', default: false },
    update: { type: 'boolean', default: false },
  },
});

const server = await startServer({
  port: Number(values.port),
  start: values.start === undefined ? undefined : Number(values.start),
  speed: Number(values.speed),
  seed: values.seed === undefined ? Date.now() : Number(values.seed),
  settings: {
    loginType: values.login === '4' ? 4 : 1,
    update: values.update,
    ...(values.quick ? quick : {}),
  },
  note: console.log,
});
console.log(`The game server listens on ${server.http}; "help" lists its commands.`);
createInterface({ input: process.stdin }).on('line', (line) => console.log(server.run(line)));
