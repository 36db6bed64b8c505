/*
 * Runs the real schema compiler in an empty folder, first on a broken schema and then on a mended
 * one, and watches what becomes of a result that was already there.
 */
import assert from 'node:assert/strict';
import { cpSync, mkdirSync, readFileSync, symlinkSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { enterNewFolder } from '../test/newFolder';
import { compileSchemas } from './schemas';

// As on a new Windows, where a module of machine code finds no library: the compiler must do without.
process.env.NODE_OPTIONS = '--import=data:text/javascript,process.dlopen=()=>{throw(Error())}';

test('a mistake in a schema leaves the compiled ones, and what a full disk has left of them is compiled anew', (t) => {
  const home = enterNewFolder(t);
  for (const file of ['buf.yaml', 'buf.gen.yaml']) cpSync(join(home, file), file);
  symlinkSync(join(home, 'node_modules'), 'node_modules', 'junction');
  mkdirSync('game/proto', { recursive: true });
  const [source, result] = ['game/proto/Shot.proto', 'game/proto/Shot_pb.ts'];
  const write = (field: string, year: number) => {
    writeFileSync(source, `syntax = "proto3";\nmessage Shot { int32 ${field}; }\n`);
    utimesSync(source, new Date(year, 0), new Date(year, 0));
  };

  writeFileSync(result, 'half');
  // This year lies ahead of the time at which the half was written, so the half doesn't count as
  // current and the compiler runs.
  write('power =', 2037);
  assert.throws(compileSchemas, /Shot\.proto:2/);
  assert.equal(readFileSync(result, 'utf8'), 'half');
  // 2000 is older than the half's own writing: only the time 0 that the failed run has given it
  // makes the next call compile again.
  write('power = 1', 2000);
  compileSchemas();
  assert.match(readFileSync(result, 'utf8'), /power/);
});
