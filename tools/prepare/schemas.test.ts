import assert from 'node:assert/strict';
import {
  cpSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { test } from 'node:test';
import { compileSchemas } from './schemas';

test('a mistake in a schema leaves the compiled ones, and what a full disk has left of them is compiled anew', (t) => {
  const [home, folder] = [process.cwd(), mkdtempSync(join(tmpdir(), 'schemas-'))];
  t.after(() => {
    process.chdir(home);
    rmSync(folder, { recursive: true });
  });
  for (const file of ['buf.yaml', 'buf.gen.yaml']) cpSync(file, join(folder, file));
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'), 'junction');
  process.chdir(folder);
  mkdirSync('game/proto', { recursive: true });
  const [source, result] = ['game/proto/Shot.proto', 'game/proto/Shot_pb.ts'];
  const write = (field: string, year: number) => {
    writeFileSync(source, `syntax = "proto3";\nmessage Shot { int32 ${field}; }\n`);
    utimesSync(source, new Date(year, 0), new Date(year, 0));
  };

  writeFileSync(result, 'half');
  write('power =', 2037);
  assert.throws(compileSchemas, /Shot\.proto:2/);
  assert.equal(readFileSync(result, 'utf8'), 'half');
  write('power = 1', 2000);
  compileSchemas();
  assert.match(readFileSync(result, 'utf8'), /power/);
});
