/*
 * Bundles the pages anew and fails when the gzipped launch is too big, or too small to be
 * believed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { firstLoad, firstLoadMark } from './firstLoad';

test('the first words wait for little, whatever the game has grown to', async () => {
  const bytes = await firstLoad();
  assert.ok(
    bytes > 20_000 && bytes < firstLoadMark,
    `${bytes} bytes: does the launch import a whole feature?`,
  );
});
