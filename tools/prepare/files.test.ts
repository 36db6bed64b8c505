/*
 * Plays through the dates by which derived files are judged stale, in a new folder with just
 * enough of the project to generate from. Each result is first newer than its makers and must stay
 * untouched; then one maker at a time becomes newer, and the result must be replaced.
 */
import assert from 'node:assert/strict';
import { cpSync, mkdirSync, readFileSync, symlinkSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { enterNewFolder } from '../test/newFolder';
import { compileSchemas } from './schemas';
import { joinTexts } from './texts';

test('messages and traditional Chinese are made anew when what makes them has changed, and only then', async (t) => {
  // From here on relative paths lead into the new folder, and `home` leads back to the project.
  const home = enterNewFolder(t);
  for (const folder of ['game/proto', 'game/texts', 'node_modules']) mkdirSync(folder, { recursive: true });
  for (const file of ['buf.yaml', 'buf.gen.yaml']) cpSync(join(home, file), file);
  // A junction lets Windows link folders without special rights; other systems ignore the word.
  for (const packages of ['node_modules/@bufbuild', 'node_modules/ts-proto'])
    symlinkSync(join(home, packages), packages, 'junction');
  const [schema, options, text] = ['game/proto/Shot.proto', 'buf.gen.yaml', 'game/texts/bag.china'];
  const installed = 'node_modules/.package-lock.json';
  writeFileSync(schema, 'syntax = "proto3";\nmessage Shot { int32 power = 1; }\n');
  writeFileSync(text, '1\t背包\n');
  writeFileSync(installed, '{}');

  const date = (file: string, year: number) => utimesSync(file, new Date(year, 0), new Date(year, 0));
  for (const file of [schema, options, text, installed]) date(file, 2000);
  for (const { result, make, makers } of [
    { result: 'game/proto/Shot_pb.ts', make: compileSchemas, makers: [options, installed] },
    { result: 'game/texts/traditional.generated.ts', make: joinTexts, makers: [installed] },
  ]) {
    for (const maker of makers) {
      // A text that no generator would write, so its survival shows that nothing was made.
      writeFileSync(result, 'old');
      date(result, 2010);
      await make();
      assert.equal(readFileSync(result, 'utf8'), 'old');
      date(maker, 2020);
      await make();
      assert.notEqual(readFileSync(result, 'utf8'), 'old', `${result} after a change of ${maker}`);
      // Back to before the result, so the next maker is tested alone.
      date(maker, 2000);
    }
  }
});
