import { spawnSync } from 'node:child_process';
import { existsSync, utimesSync } from 'node:fs';
import { areCurrent, globSync } from './files';

/**
 * Compiles the messages between client and server, unless every result is current. Nobody reads the results, and their
 * formatter can't be loaded on a new Windows, so package.json has an empty package in its place.
 */
export function compileSchemas(): void {
  const sources = globSync('game/proto/*.proto');
  const results = sources.map((source) => source.replace(/\.proto$/, '_pb.ts'));
  if (areCurrent(results, [...sources, 'buf.gen.yaml'])) return;
  // Through Node.js: Windows can't run the links in node_modules/.bin.
  const compile = ['node_modules/@bufbuild/buf/bin/buf', 'generate'];
  const { status, stderr } = spawnSync(process.execPath, compile, { encoding: 'utf8' });
  if (status !== 0) {
    // A full disk leaves halves, which would count as compiled once there is room again. After a mistake in a source
    // the results are whole, and a game that is running still needs them.
    for (const result of results) if (existsSync(result)) utimesSync(result, 0, 0);
    throw new Error(stderr);
  }
  // The compiler leaves a file alone whose text stays the same.
  for (const result of results) utimesSync(result, new Date(), new Date());
}
