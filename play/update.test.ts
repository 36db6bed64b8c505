import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createUpdater } from '../platform/assets/updater';
import { settled } from '../platform/headless/clock';
import { createEnds } from '../platform/headless/ends';
import { updateKey } from '../server/http/update';
import { builtFiles } from '../start/builtFiles';
import { startLocalServer } from './localServer';

test('a build updates itself from the game server, and only when that has something newer', async () => {
  for (const update of [false, true]) {
    const ends = createEnds();
    const { server, fetch } = await startLocalServer(ends.clock, { settings: { update } });
    const { files, downloads } = createEnds({ files: builtFiles(server.http), fetch });
    const updater = createUpdater(
      Object.assign(ends, { files, downloads }),
      updateKey(),
      'project.manifest',
      'device/remote-asset',
      (local, remote) => local.localeCompare(remote),
    );
    const news: string[] = [];
    updater.news = (kind, code) => {
      news.push(`${kind} ${code}`);
      if (kind === 'newer') updater.update();
    };
    updater.check();
    await settled();
    assert.deepEqual(news, update ? ['newer 0', 'asset 0', 'progress 0', 'finished 0'] : ['current 0']);
    files.searchPaths = [...updater.searchPaths];
    assert.equal(files.exists('news.txt'), update);
  }
});
