/** Where the server's word on battles leads a player whose connection has come back. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { globalData } from '../../game/Manager/core/globalData';
import { SceneManager } from '../../game/Manager/core/SceneManager';
import {
  C2S_ENTRY_GAME_REQUEST,
  S2C_BATTLE_DATA_RESPONSE,
  S2C_ENTRY_GAME_RESPONSE,
  S2C_ERROR_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../../game/proto/MessageAccount_pb';
import { speakingTime } from '../../platform/platform';
import { panelOf } from '../driver/backstage';
import { speakSlowly } from '../driver/otherVoices';
import { timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';

/**
 * The name matters: a player who comes back with an empty one is led to a login, as a test further
 * down shows.
 */
const ann = { id: 7, name: 'Ann', sex: 1, countrycode: 44, city: 44 };

/** The server lets the player in again, refuses something, tells of battles as always, and hangs up. */
async function comeBackInVain(player: Awaited<ReturnType<typeof onPanel>>, errorcode: number): Promise<void> {
  // Gives the new connection time to open. Words that the server says while nobody is connected
  // are lost.
  await player.wait(0.1);
  player.server.says(S2C_ENTRY_GAME_RESPONSE);
  player.server.says(S2C_USER_INFO_RESPONSE, ann);
  player.server.says(S2C_ERROR_RESPONSE, { errorcode });
  player.server.says(S2C_BATTLE_DATA_RESPONSE, { battletype: 0 });
  player.server.hangUp();
}

test('only the first word on battles after a lost connection leads anywhere', async () => {
  // A row holds the flag for a lost connection, the battle types in the order in which they are
  // told, and the panel expected at the end. Without the flag, type 1 leaves the player where he
  // is. With it the first word decides: 0 leads to the main menu and the 1 after it changes
  // nothing, 1 leads to the rejoin panel and the 0 after it changes nothing. The unknown 7 leads
  // nowhere, but still uses up the first word, so that the 1 behind it is ignored too.
  const cases = [
    [false, [1], 'LoneHeroMainPanel'],
    [true, [0, 1], 'GameMainPanel'],
    [true, [1, 0], 'LoneHeroReJoinPanel'],
    [true, [7, 1], 'LoneHeroMainPanel'],
  ] as const;
  for (const [wasLost, types, panel] of cases) {
    const player = await onPanel('battleLoneHero/LoneHeroMainPanel');
    globalData.GlobalData_ReConetPanel = wasLost;
    for (const battletype of types) player.server.says(S2C_BATTLE_DATA_RESPONSE, { battletype });
    await player.wait(0.5);
    assert.equal(panelOf(player), panel, `${wasLost} ${types}`);
  }
});

test('a battle that the client does not know leads nowhere, and once it is over the next try leads on', async () => {
  const player = await onPanel('main/GameMainPanel');
  SceneManager.getInstance().goRenetworkFengHao();
  // The 7 of the first round must bring the message of the lost connection back, since the second
  // round begins by waiting for it. The 0 then leads to the menu.
  for (const battletype of [7, 0]) {
    await player.hears('No connection');
    await player.doubleTap();
    await player.hears('Connecting');
    player.server.says(S2C_BATTLE_DATA_RESPONSE, { battletype });
  }
  await player.hears('Lone Hero');
});

test('a try that a slow server has yet to answer is not called vain, nor begun anew by a press', async () => {
  const player = await play({ account: 'test001' });
  // Refusal is switched on before the drop, so that a return straight after it does not get in.
  for (const command of ['refuse on', 'drop test001']) player.server.run(command);
  await player.hears('No connection');
  player.server.run('refuse off');
  // The server would admit him again, but his requests are held up, so the try begun by the next
  // double tap is neither answered nor refused.
  player.line.stall('requests');
  await player.doubleTap();
  for (let presses = 0; presses < 4; presses += 1) {
    await player.wait(5);
    await player.doubleTap();
  }
  // The one message is that of the drop. Over 20 seconds and four more presses, a second would
  // mean that the waiting try had been given up.
  assert.equal(timesHeard(player, /^No connection/), 1);
  player.line.goOn();
  await player.hears('Lone Hero');
});

test('a try that the server refuses without a word is called vain; after any refusal a press begins the next', async () => {
  const player = await onPanel('main/GameMainPanel');
  SceneManager.getInstance().goRenetworkFengHao();
  await player.hears('No connection');
  await player.doubleTap();
  // Code 0 brings no words of its own, so the player has to hear the message of the lost
  // connection instead.
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 0 });
  await player.hears('No connection');
  // `asked` takes out what it returns. Each 1 in this test is therefore the number of new requests
  // since the last look, not a total.
  assert.equal(player.server.asked(C2S_ENTRY_GAME_REQUEST).length, 1);
  await player.doubleTap();
  await player.wait(4);
  assert.equal(player.server.asked(C2S_ENTRY_GAME_REQUEST).length, 1);
  // This code does have words of its own, and the press after them must begin a try just as it did
  // after the silent refusal.
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 1 });
  await player.hears('Please try again');
  await player.doubleTap();
  await player.wait(1);
  assert.equal(player.server.asked(C2S_ENTRY_GAME_REQUEST).length, 1);
  player.server.says(S2C_BATTLE_DATA_RESPONSE, { battletype: 0 });
  await player.hears('Lone Hero');
});

test('who is refused as he comes back hears why to its end, also where the server then hangs up', async () => {
  const player = await onPanel('main/GameMainPanel', { build: { system: 'ios' } });
  // Slow speech stretches the refusal, so that the hang-up falls into the middle of it.
  speakSlowly(player.ends);
  SceneManager.getInstance().goRenetworkFengHao();
  globalData.GlobalData_reconnnum = 1;
  await player.hears('No connection');
  await player.doubleTap();
  await player.wait(1);
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 7 });
  const { at, speech, rate } = await player.hears('The server only admits invited players');
  player.server.hangUp();
  const { at: next } = await player.hears('No connection', 30);
  // The distance between the two messages has to exceed the time that the first one takes at the
  // rate at which it was spoken; otherwise it was cut short.
  assert.ok(next - at > speakingTime(speech ?? '', rate));
});

test('who is put out as he comes back stays where he hears why, whatever else the server says', async () => {
  const player = await onPanel('main/GameMainPanel');
  player.server.says(S2C_ENTRY_GAME_RESPONSE);
  player.server.hangUp();
  // With code 65 he is put out. The battle type 0 that follows would otherwise lead to the main
  // menu, and the hang-up to a new try, but neither may take him from the panel with the reason.
  await comeBackInVain(player, 65);
  await player.wait(5);
  assert.equal(panelOf(player), 'ErrorPanel');
});

test('who comes back past a harmless error, to a server that hangs up at once, hears each time that it is gone', async () => {
  const player = await onPanel('main/GameMainPanel');
  // Five returns are cut off in a row without any press. After that the game has to speak of the
  // loss, and in the next loop it waits for a double tap before each further try.
  for (let losses = 0; losses < 5; losses += 1) await comeBackInVain(player, 34);
  for (let tries = 0; tries < 2; tries += 1) {
    await player.hears('No connection');
    await player.doubleTap();
    await comeBackInVain(player, 34);
  }
  await player.hears('No connection');
});

test('whoever comes back without a role is led to a login, on every system', async () => {
  // A row holds the system, the flag for touch exploration and the login expected. On Android the
  // flag decides between the two logins; on the other systems it is set as well, and the ordinary
  // login must still come.
  const cases = [
    ['android', true, 'BlindLoginPanel'],
    ['android', false, 'LoginPanel'],
    ['ios', true, 'LoginPanel'],
    ['windows', true, 'LoginPanel'],
    ['other', true, 'LoginPanel'],
  ] as const;
  for (const [system, isBlind, panel] of cases) {
    const player = await onPanel('battleLoneHero/LoneHeroMainPanel', { build: { system } });
    globalData.GlobalData_S2C_USER_INFO_RESPONSE.name = '';
    globalData.GlobalData_TouchExplor = isBlind;
    // Without this flag the word on battles would lead nowhere, and the missing role would not
    // come to light.
    globalData.GlobalData_ReConetPanel = true;
    player.server.says(S2C_BATTLE_DATA_RESPONSE, { battletype: 0 });
    await player.wait(0.1);
    assert.equal(panelOf(player), panel, `${system} ${isBlind}`);
  }
});

test('who is banned as he comes back hears why, and nothing else, for the game leaves the server alone', async () => {
  const player = await onPanel('main/GameMainPanel', { build: { system: 'ios' } });
  await player.wait(5);
  // The last parameter is the reason, and the player has to hear it word for word.
  const ban = { errorcode: 3, params: ['100', '7300', 'Cheating'] };
  player.server.says(S2C_ENTRY_GAME_RESPONSE);
  player.server.hangUp();
  await player.wait(0.1);
  player.server.says(S2C_ENTRY_GAME_RESPONSE);
  player.server.says(S2C_ERROR_RESPONSE, ban);
  await player.wait(0.3);
  // The same ban comes a second time while the first is being dealt with. It must not be spoken
  // twice, or the list at the end would not be empty.
  player.server.says(S2C_ERROR_RESPONSE, ban);
  // As if it had let him in.
  player.server.says(S2C_USER_INFO_RESPONSE, ann);
  player.server.says(S2C_BATTLE_DATA_RESPONSE, { battletype: 0 });
  player.server.hangUp();
  await player.wait(0.1);
  // To any new connection.
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 6 });
  const { at } = await player.hears('Cheating');
  await player.wait(30);
  // Compares the words themselves instead of their number, so that a failure shows what was said
  // too much. Sounds without speech do not count.
  assert.deepEqual(
    player.heard.filter((one) => one.speech !== undefined && one.at > at),
    [],
  );
});
