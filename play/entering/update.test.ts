/*
 * Checks the updater by itself, without the game, against a local server whose files may be
 * altered on the way. The helper notes every report as kind and code, answers `newer` by starting
 * the download, and in the end looks for the new text along the updater's search paths. The tests
 * compare the whole list of reports, so order and repetition count as well.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createUpdater } from '../../platform/assets/updater';
import { settled } from '../../platform/headless/clock';
import { createEnds } from '../../platform/headless/ends';
import { updateKey } from '../../server/http/update';
import { startLocalServer } from '../driver/localServer';

/** Asks a server that has something newer or not, over a line on which somebody may change its files. */
async function update(isNewer: boolean, isChanged = false) {
  const { doors } = await startLocalServer({ settings: { update: isNewer } });
  const fetch = async (address: string) => {
    const data = await doors.fetch(address);
    // Flipping the lowest bit keeps the length of the file. The manifest has no `.txt` in its name
    // and arrives intact, which is why `newer 0` still comes before `error 6`.
    return data && isChanged && address.includes('.txt') ? data.map((byte) => byte ^ 1) : data;
  };
  const ends = createEnds({ ...doors, fetch });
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
    if (kind === 'newer') updater.update();
  };
  updater.check();
  await settled();
  ends.files.searchPaths = [...updater.searchPaths];
  return { news, isThere: ends.files.exists('texts/english.txt') };
}

test('a build updates itself from the game server, when that has something newer and nobody has changed it', async () => {
  const finished = ['newer 0', 'asset 0', 'progress 0', 'finished 0'];
  assert.deepEqual(await update(false), { news: ['current 0'], isThere: false });
  assert.deepEqual(await update(true), { news: finished, isThere: true });
  assert.deepEqual(await update(true, true), { news: ['newer 0', 'error 6'], isThere: false });
});
