/*
 * Runs the updater against a server, a store and a cache that are all held in memory, with lists
 * signed by a real key pair. `update` makes the old and the new list, serves what the offer says,
 * lets the updater check and go on by itself, and answers with the news, the search paths, the
 * stored files and the fetched ones. A test that hands the same `stored` or `cache` to several
 * runs shows what a later start finds of an earlier one.
 */
import assert from 'node:assert/strict';
import { createHash, generateKeyPairSync, sign } from 'node:crypto';
import { test } from 'node:test';
import { settled } from '../headless/clock';
import { createEnds } from '../headless/ends';
import { createUpdater } from './updater';

const server = 'http://127.0.0.1:8080/update/';
const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
/**
 * The updater gets the public key as text: the base64 form of its DER encoding.
 */
const key = publicKey.export({ format: 'der', type: 'spki' }).toString('base64');

/**
 * The hashes and the size describe the content that a file should have; what the server really
 * sends stands in `sent` and may differ.
 */
const entry = (path: string, text: string) => ({
  path,
  md5: createHash('md5').update(text).digest('hex'),
  sha256: createHash('sha256').update(text).digest('hex'),
  compressed: false,
  size: Buffer.byteLength(text),
});

interface Offer {
  version?: string;
  files?: ReturnType<typeof entry>[];
  /** What the server really sends, by path. */
  sent?: Record<string, string>;
  signed?: boolean;
  /**
   * Goes into both lists, the game's own and the server's.
   */
  address?: string;
  /** Without it, what is written can be read, but isn't kept. */
  room?: boolean;
  /** What a cache on the way has kept, by address. */
  cache?: Map<string, Uint8Array>;
}

/** Runs a check and, when there is something newer, the update; answers what the game was told. */
async function update(
  {
    version = '1.1',
    files = [],
    sent = {},
    signed = true,
    address = server,
    room = true,
    cache = new Map(),
  }: Offer,
  stored = new Map<string, Uint8Array>(),
) {
  const list = (about: object) => Buffer.from(JSON.stringify({ address, searchPaths: [], ...about }));
  const newer = list({ version, files });
  const served = new Map<string, Uint8Array>([['list.json', newer]]);
  // Signed are the exact bytes that are served, so the list must not be turned into JSON a second
  // time. The encoding puts the two numbers of the signature side by side, as Web Crypto expects
  // them, and not in DER.
  const signature = sign('sha256', newer, { key: privateKey, dsaEncoding: 'ieee-p1363' });
  if (signed) served.set('list.json.sig', signature);
  for (const [path, text] of Object.entries(sent)) served.set(path, Buffer.from(text));
  // Each run starts with a game built as 1.0. A list that an earlier run has kept in the storage
  // folder stays beside it.
  stored.set('list.json', list({ version: '1.0', files: [entry('old.png', 'old')] }));
  const fetched: string[] = [];
  const fetch = async (asked: string) => {
    const path = asked.replace(server, '').replace(/\?.*/, '');
    // The cache goes by the whole address with its query, the server by the bare path.
    const data = cache.get(asked) ?? served.get(path) ?? null;
    // Lists leave here, so they are neither cached nor counted among the fetched files.
    if (path.startsWith('list.json')) return data;
    fetched.push(path);
    if (data) cache.set(asked, data);
    return data;
  };
  const ends = createEnds({ files: stored, fetch });
  const { write } = ends.downloads;
  // The data is written even without room and can be read in the next run; only the answer says
  // that it won't last.
  ends.downloads.write = async (path, data) => (await write(path, data)) && room;

  const updater = createUpdater(
    ends,
    key,
    'list.json',
    'device/remote-asset',
    (local, remote) => Number(local) - Number(remote),
  );
  const news: string[] = [];
  // Only errors have a code other than 0, so the other news appear as bare words.
  updater.news = (kind, code) => {
    news.push(code ? `${kind} ${code}` : kind);
    if (kind === 'newer') updater.update();
  };
  updater.check();
  await settled();
  return { news: news.join(', '), searchPaths: updater.searchPaths, files: [...stored.keys()], fetched };
}

test('a newer version is fetched, without what has not changed, and found first', async () => {
  const files = [entry('old.png', 'old'), entry('game/main.js', 'code')];
  const { news, searchPaths, files: stored } = await update({ files, sent: { 'game/main.js': 'code' } });
  // `old.png` has the same hashes in the game's own list, so there is one file to fetch, and
  // `asset` and `progress` come once.
  assert.equal(news, 'newer, asset, progress, finished');
  assert.deepEqual(searchPaths, ['device/remote-asset/1.1/']);
  // The map keeps the order of writing: the new list comes last, after every file that it names.
  assert.deepEqual(stored, [
    'list.json',
    'device/remote-asset/1.1/game/main.js',
    'device/remote-asset/list.json',
  ]);
  assert.equal((await update({ version: '1.0' })).news, 'current');
});

test('after a failure only what is missing or wrong is fetched again, and all of it must be kept', async () => {
  const files = ['a', 'b', 'c'].map((name) => entry(`${name}.js`, name));
  const stored = new Map<string, Uint8Array>();
  // `b.js` isn't served, which ends the update, but `a.js` and `c.js` were under way at the same
  // time and are stored.
  assert.match((await update({ files, sent: { 'a.js': 'a', 'c.js': 'c' } }, stored)).news, /error 5$/);
  // As long as the right content, so the size can't tell them apart and the digest has to.
  stored.set('device/remote-asset/1.1/a.js', Buffer.from('x'));
  const sent = { 'a.js': 'a', 'b.js': 'b', 'c.js': 'c' };
  // First the spoilt `a.js` and the missing `b.js` are fetched, but not kept. Then all three can
  // be read and are right, yet writing them anew still fails. With room, the same files are enough
  // to finish without a download.
  const steps: [room: boolean, fetched: string[], news: RegExp][] = [
    [false, ['a.js', 'b.js'], /error 7$/],
    [false, [], /error 7$/],
    [true, [], /finished$/],
  ];
  for (const [room, expected, end] of steps) {
    const { fetched, news } = await update({ files, sent, room }, stored);
    // Sorted, because files are fetched side by side and their order doesn't matter.
    assert.deepEqual(fetched.sort(), expected);
    assert.match(news, end);
  }
});

test('a file is fetched anew, though a cache on the way still holds the one of the last version', async () => {
  const cache = new Map<string, Uint8Array>();
  // Both texts have three letters and the same path. Only the md5 in the query gives the second
  // one an address of its own; without it the cache would answer "old", and the update would end
  // with error 6.
  for (const [version, text] of [
    ['1.1', 'old'],
    ['1.2', 'new'],
  ]) {
    const { news } = await update({
      version,
      files: [entry('main.js', text)],
      sent: { 'main.js': text },
      cache,
    });
    assert.match(news, /finished$/);
  }
});

test('nothing is taken from a list or a file that somebody could have changed', async () => {
  const code = entry('main.js', 'code');
  const picture = entry('new.png', 'new');
  // "evil" is as long as "code", so it is the digest that finds it out. Unsigned code is refused
  // before any file is fetched. With the lost connection the picture does arrive, but the failure
  // is known before its turn to be told, so no `asset` appears. A bad path or version rejects the
  // server's whole list with error 3, while the open address already stands in the game's own list
  // and gives error 1.
  const cases: [why: string, Offer, news: string][] = [
    ['another content', { files: [code], sent: { 'main.js': 'evil' } }, 'newer, error 6'],
    [
      'code without a signature',
      { files: [code], sent: { 'main.js': 'code' }, signed: false },
      'newer, error 4',
    ],
    [
      'a picture may do without',
      { files: [picture], sent: { 'new.png': 'new' }, signed: false },
      'newer, asset, progress, finished',
    ],
    ['a lost connection', { files: [picture, code], sent: { 'new.png': 'new' } }, 'newer, error 5'],
    ['a way out of the folder', { files: [entry('../../start.png', '')] }, 'error 3'],
    ['a way out on Windows', { files: [entry('..\\start.png', '')] }, 'error 3'],
    ['a version that is a path', { version: '../1.1' }, 'error 3'],
    ['an open line', { address: 'http://example.com/update/' }, 'error 1'],
  ];
  for (const [why, offer, expected] of cases) {
    const { news, searchPaths } = await update(offer);
    assert.equal(news, expected, why);
    // The new version's folder may be searched only after a finished update; after any failure the
    // paths must not mention 1.1.
    assert.equal(
      searchPaths.some((path) => path.includes('1.1')),
      expected.endsWith('finished'),
      why,
    );
  }
});
