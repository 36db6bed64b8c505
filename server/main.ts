/** The game server by itself: "npx tsx server/main.ts --port 8081". */
import { parseArgs } from 'node:util';
import { optionsOf, readCommands, serverFlags, stopOnSignals } from './commandLine';
import { startServer } from './server';

const { values } = parseArgs({ options: { port: { type: 'string', default: '8081' }, ...serverFlags } });
const server = await startServer({ ...optionsOf(values), port: Number(values.port), note: console.log });
console.log(`The game server listens on ${server.http}; "help" lists its commands.`);
readCommands(server);
stopOnSignals(server.stop);
