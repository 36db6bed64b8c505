/*
 * Runs the same update check against a fresh local server twice, first with its update setting off
 * and then on, and compares the news and the files that result.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createUpdater } from '../platform/assets/updater';
import { settled } from '../platform/headless/clock';
import { createEnds } from '../platform/headless/ends';
import { updateKey } from '../server/http/update';
import { startLocalServer } from './driver/localServer';

test('a build updates itself from the game server, and only when that has something newer', async () => {
  for (const update of [false, true]) {
    const { doors } = await startLocalServer({ settings: { update } });
    const ends = createEnds(doors);
    const updater = createUpdater(
      ends,
      updateKey(),
      'project.manifest',
      'device/remote-asset',
      (local, remote) => local.localeCompare(remote),
    );
    const news: string[] = [];
    updater.news = (kind, code) => {
      news.push(`${kind} ${code}`);
      // The listener itself starts the update, so a single check() can run through to 'finished'.
      if (kind === 'newer') updater.update();
    };
    updater.check();
    await settled();
    assert.deepEqual(news, update ? ['newer 0', 'asset 0', 'progress 0', 'finished 0'] : ['current 0']);
    // The file is looked up along the updater's search paths, so 'news.txt' must turn up after an
    // update and be absent without one.
    ends.files.searchPaths = [...updater.searchPaths];
    assert.equal(ends.files.exists('news.txt'), update);
  }
});
