/** What the compiler can't see: that the names by which the parts of the game call each other lead somewhere. */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { test } from 'node:test';
import { components, prefabs } from '../game/index.generated';
import { requestNames } from '../server/connections/messages';
import { features } from '../server/features';
import { globSync } from '../tools/prepare/files';

const code = globSync('game/**/*.ts')
  .filter((file) => !/\.(test|generated)\.ts$|_pb\.ts$/.test(file))
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n');

const named = (pattern: RegExp) => [...new Set(code.match(pattern))];

test('every path that the game names leads to a panel with its prefab and its class', () => {
  const paths = named(/(?<=')(?!Canvas\/|ui\/)\w+\/[a-z\d]+(?=['_])/gi).filter(
    (path) => !(path in prefabs) && (basename(path).includes('Panel') || basename(path) in components),
  );
  assert.ok(paths.includes('main/GameMainPanel'));
  assert.deepEqual(
    paths.filter((path) => !(`ui/${path}` in prefabs && basename(path) in components)),
    [],
  );
});

test('every request that the game can send has its rule on the server', () => {
  const ruled = features.flatMap(({ requests = [] }) => requests.map(({ id }) => requestNames.get(id)));
  assert.deepEqual(
    named(/\bC2S_\w+_REQUEST\b/g).filter((request) => !ruled.includes(request)),
    // Until then there is no player whom a feature could answer.
    ['C2S_ENTRY_GAME_REQUEST'],
  );
});
