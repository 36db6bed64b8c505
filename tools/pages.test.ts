/*
 * Bundles the pages in memory and looks up each package among the inputs in the bundled notice.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { build } from 'esbuild';
import { pages } from './pages';

test('the notice comes with the pages, and names every package that they ship', async () => {
  const { metafile, outputFiles } = await build({ ...pages, write: false, metafile: true });
  const notice =
    outputFiles.find(({ path }) => path.endsWith('NOTICE.txt'))?.text ?? assert.fail('no notice');
  const packages = Object.keys(metafile.inputs).flatMap(
    (path) => /node_modules\/((@[^/]+\/)?[^/]+)/.exec(path)?.[1] ?? [],
  );
  // An empty list would pass the comparison below.
  assert.ok(packages.includes('js-md5'));
  assert.deepEqual(
    [...new Set(packages)].filter((name) => !notice.includes(`(${name})`)),
    [],
  );
});
