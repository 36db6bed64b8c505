/**
 * Plays at random for as long as one likes: `npm run wander -- 100000`. The gestures are split into walks, and
 * each walk's seed decides who plays, and how. `--seed 17` begins with that walk; `--processes 3` runs three at once.
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { build } from 'esbuild';
import type { Report } from './wander/walk';

const longestWalk = 5000;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { seed: { type: 'string' }, processes: { type: 'string' } },
});
const gestures = Number(positionals[0] ?? longestWalk);
const firstSeed = Number(values.seed ?? 1);
const processes = Number(values.processes ?? Math.ceil(availableParallelism() / 2));
if (![gestures, firstSeed, processes].every((number) => Number.isInteger(number) && number > 0)) {
  console.error('npm run wander -- GESTURES [--seed NUMBER] [--processes NUMBER]');
  process.exit(1);
}

const walks = Array.from({ length: Math.ceil(gestures / longestWalk) }, (_, before) => ({
  seed: firstSeed + before,
  length: Math.min(longestWalk, gestures - before * longestWalk),
}));
// Built once, the walks start sooner, and the code may be changed while they run.
const outfile = `build/wander/${process.pid}.mjs`;
await build({
  entryPoints: ['tools/wander/walk.ts'],
  outfile,
  bundle: true,
  packages: 'external',
  platform: 'node',
  format: 'esm',
  target: 'es2022',
  sourcemap: 'inline',
  sourcesContent: false,
});
const execArgv = ['--enable-source-maps', '--max-semi-space-size=64'];

const faults = new Set<string>();
const panels = new Set<string>();
let made = 0;

async function work(): Promise<void> {
  for (let walk = walks.shift(); walk; walk = walks.shift()) {
    const report = await walkApart(walk.seed, walk.length);
    made += report.gestures;
    for (const panel of report.panels) panels.add(panel);
    console.log(`Seed ${walk.seed}, ${report.who}: ${report.faults.length} faults; ${made} gestures so far`);
    for (const { what, story } of report.faults) {
      const again = `npm run wander -- ${walk.length} --seed ${walk.seed}`;
      if (!faults.has(what)) console.log(`\nFAULT ${what}\n${story}\nTo see it again: ${again}\n`);
      faults.add(what);
    }
  }
}

/** The game keeps its state in its modules: only in a process of its own is a walk the same each time. */
async function walkApart(seed: number, length: number): Promise<Report> {
  const child = fork(outfile, [`${seed}`, `${length}`], { execArgv });
  const lost = { what: `The walk of seed ${seed} has ended without a report`, story: '' };
  let report: Report = { who: 'somebody', gestures: 0, panels: [], faults: [lost] };
  child.on('message', (message: Report) => {
    report = message;
  });
  await once(child, 'close');
  return report;
}

await Promise.all(Array.from({ length: processes }, work));
rmSync(outfile);
console.log(`${made} gestures on ${panels.size} panels: ${faults.size} different faults`);
process.exitCode = faults.size > 0 ? 1 : 0;
