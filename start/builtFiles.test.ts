/*
 * Checks which stored update folders are still searched, depending on whether the running build is
 * itself an update.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createEnds } from '../platform/headless/ends';
import { updatedFolders } from './builtFiles';

test('a newer build leaves older updates behind, but one that is an update itself builds on them', () => {
  const folders = ['device/remote-asset/1.1.0/', 'device/remote-asset/1.0.0/'];
  const { storage } = createEnds({ stored: new Map([['HotUpdateSearchPaths', JSON.stringify(folders)]]) });
  // The build is 1.0.0, so 1.1.0 stays, while 1.0.0 is no newer and goes.
  assert.deepEqual(updatedFolders(storage, false), folders.slice(0, 1));
  assert.deepEqual(updatedFolders(storage, true), folders);
});
