/*
 * Plays the start of the game against a local server and checks what the player hears when a newer
 * version, a missing configuration or an outdated app comes between him and the menu. The tests
 * launch a player, wait for spoken words and answer with a key or a touch. Where the line itself
 * has to misbehave, a test starts the local server first and hands `launch` a wrapped `fetch` or
 * `get`, which decides by address or by count what arrives. What outlasts one launch goes through
 * the `stored` map.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { globalData } from '../../game/Manager/core/globalData';
import { sceneOf } from '../driver/backstage';
import { startLocalServer } from '../driver/localServer';
import { hasHeard, timesHeard } from '../driver/transcript';
import { launch, type PlayOptions } from '../play';

const serving = { settings: { update: true } };

test('a newer version is told, fetched and started, with Enter alone', async () => {
  const player = await launch({ account: 'test001', serving });
  await player.hears('A new version is here');
  await player.key('Enter');
  await player.hears('Updated. The game starts again.');
  // When the words are heard no restart has happened yet; within the next four seconds there is
  // exactly one.
  assert.equal(player.ends.restarts, 0, 'the words come first');
  await player.wait(4);
  assert.equal(player.ends.restarts, 1);
  // The value is a JSON array kept as text, so quotes, brackets and the closing slash all count in
  // this comparison.
  assert.equal(player.ends.storage.get('HotUpdateSearchPaths'), '["device/remote-asset/1.1.0/"]');
  assert.ok(player.ends.files.exists('texts/english.txt'));
});

test('who has no room for a newer version, or loses it as he leaves, plays the one he has', async () => {
  // This map is what one launch leaves to the next. Downloaded files are not handed on, and that
  // is how a fetched version gets lost here.
  const stored = new Map<string, string>();
  const start = async () => {
    const player = await launch({ account: 'test001', serving, stored });
    await player.hears('A new version is here');
    return player;
  };
  const full = await start();
  // The download arrives but cannot be kept. Enter after this failure leads on to the menu,
  // whereas in the tests below a failure on the line leads back to the question.
  full.ends.downloads.write = async () => false;
  await full.key('Enter');
  await full.hears('The update failed');
  await full.key('Enter');
  await full.hears('Lone Hero', 20);

  const forgetful = await start();
  await forgetful.key('Enter');
  await forgetful.hears('Updated. The game starts again.');
  // The stored search path now points at files that this launch does not have. The game must still
  // reach the menu, and the `start` after it demands that the newer version is offered once more.
  const again = await launch({ account: 'test001', serving, stored });
  await again.hears('Lone Hero', 20);
  await start();
});

test('a file that was changed on the way is refused, a touch tries again, and a call only delays the questions', async () => {
  const { doors } = await startLocalServer(serving);
  const fetch = async (address: string) => {
    const file = await doors.fetch(address);
    // Reversed bytes keep the length of the file, so its size does not give the change away. A
    // file that is not there stays as it is.
    return address.includes('texts/english.txt') ? file && Buffer.from(file).reverse() : file;
  };
  const player = await launch({ account: 'test001', serving, fetch });
  // Half a second into the question the app is hidden for 20 seconds, as by a call. Back in front,
  // it has to ask the same question again within a second, instead of taking the silence for an
  // answer.
  const isAsked = async (question: string) => {
    await player.hears(question);
    await player.wait(0.5);
    player.machine.hide();
    await player.wait(20);
    player.machine.show();
    await player.hears(question, 1);
  };
  await isAsked('A new version is here');
  await player.tap();
  await isAsked('The update failed');
  // A refused update must leave no path behind, or a later start would look for its files there.
  assert.equal(player.ends.storage.get('HotUpdateSearchPaths'), null);
  await player.tap();
  await player.hears('A new version is here');
});

test('while a large file comes the player hears again and again how far the update is, and then no more', async () => {
  const { doors } = await startLocalServer(serving);
  // Holds the resolver of the latest request for the large file. Before such a request it does
  // nothing, so calling it too early would leave the download hanging.
  let arrive = (_isThere: boolean) => {};
  const fetch = async (address: string) => {
    if (!address.includes('texts/english.txt')) return doors.fetch(address);
    const isThere = await new Promise<boolean>((done) => {
      arrive = done;
    });
    return isThere ? doors.fetch(address) : null;
  };
  const player = await launch({ account: 'test001', serving, fetch });
  // The first round fails and the second succeeds. Enter at the end of the failed round brings the
  // offer back, with which the second round begins.
  for (const isThere of [false, true]) {
    await player.hears('A new version is here');
    await player.key('Enter');
    // No byte of the large file has come, yet the figure is told four times: the repetition
    // depends on time, not on progress.
    for (let times = 0; times < 4; times += 1) await player.hears('0%', 6);
    arrive(isThere);
    await player.hears(isThere ? 'Updated' : 'The update failed');
    // Counting starts behind the words heard so far, so a reminder that went on after the end
    // would show up in the next ten seconds.
    const told = player.heard.length;
    await player.wait(10);
    assert.equal(timesHeard(player, /%/, told), 0);
    if (!isThere) await player.key('Enter');
  }
});

test('without a configuration the game says so, and a double tap asks again', async () => {
  const { doors } = await startLocalServer();
  // Counts the calls whatever their address. The first three bring a timeout, a status of 500 and
  // a valid body of `null`; from the fourth on the real server answers. That is why the loop below
  // runs three times, with one double tap for each failure.
  let answers = 0;
  const get: typeof doors.get = async (address) => {
    answers += 1;
    if (answers === 1) return { status: 'timed out', body: '' };
    if (answers === 2) return { status: 500, body: 'Sorry' };
    return answers === 3 ? { status: 200, body: 'null' } : doors.get(address);
  };
  const player = await launch({ account: 'test001', get, language: 'zh', country: 'CN' });
  for (let time = 0; time < 3; time += 1) {
    await player.hears('没有连接');
    await player.doubleTap();
  }
  await player.hears('孤胆英雄', 10);
});

/** The phone brings a configuration while the game still waits for its own. */
async function launchByPhone(configuration: string, options: Partial<PlayOptions> = {}) {
  const { doors } = await startLocalServer({ settings: { configuration: { ip1: 'new.example' } } });
  let answer = (_body?: string) => {};
  const slow = new Promise<string | undefined>((done) => {
    answer = done;
  });
  // Addresses with `.json` wait for `answer`, all others pass at once. `answer('text')` delivers
  // that text with status 200, while `answer()` resolves to undefined and lets the real server's
  // configuration through.
  const get: typeof doors.get = async (address) => {
    const body = address.includes('.json') ? await slow : undefined;
    return body === undefined ? doors.get(address) : { status: 200, body };
  };
  const player = await launch({ account: 'test001', get, ...options });
  await player.wait(0.1);
  player.machine.host.reports.Android_HostCallback('downloadJsonOver', configuration);
  await player.wait(1);
  return { player, answer };
}

test('the configuration counts, although the phone has brought one before it and led on', async () => {
  const stored = new Map([['country1', 'DE']]);
  const { player, answer } = await launchByPhone('{"anver":14,"loginType":1}', { stored });
  // The phone's configuration was enough to leave the first scene. The server's comes later and
  // must still set `ip1`, but the stored country has to stay.
  assert.notEqual(sceneOf(player), 'preLoadScene');
  answer();
  await player.wait(1);
  assert.equal(globalData.GlobalDataAllIPPort.ip1, 'new.example');
  assert.equal(globalData.GlobalCountryCity.country, 'DE');
});

test('who is on the way to a newer app is not told of a configuration that failed', async () => {
  // With `anver` 15 the game turns to the download of a newer app, where 14 in the test above let
  // it go on. The body that follows is no JSON, and its failure must not break into the download.
  const { player, answer } = await launchByPhone('{"anver":15}');
  answer('unreadable');
  await player.hears('Downloading, 50%');
  assert.ok(!hasHeard(player, /No connection/));
});

test('an old app is replaced first, and the player hears how far that is', async () => {
  const player = await launch({
    account: 'test001',
    serving: { settings: { configuration: { anver: 15 } } },
  });
  await player.hears('Downloading, 0%');
  await player.hears('Downloading, 50%');
  // Ten seconds after the half the game must still be in its first scene, so the old app has not
  // gone on beside the download.
  await player.wait(10);
  assert.equal(sceneOf(player), 'preLoadScene');
});

test('who comes back from the shop without the new app hears again that he needs it', async () => {
  const serving = { settings: { configuration: { iosver: 'newer' } } };
  const player = await launch({ account: 'test001', build: { system: 'ios' }, serving });
  await player.hears('Go to the Apple Store');
  player.machine.hide();
  await player.wait(5);
  player.machine.show();
  await player.hears('Go to the Apple Store');
});
