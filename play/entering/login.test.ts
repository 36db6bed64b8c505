/*
 * Takes players through the login by ear, by keys and by sight, and through the ways it can fail.
 * Most tests launch a whole game and end at the main menu, at the creation of a role or at a
 * notice. Those on the login panel alone play the server's part themselves, with `says` and
 * `hangUp`, so that they decide when an answer or a loss arrives. Success is judged by the scene
 * and the server's accounts as well as by ear.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { sendEvent } from '../../game/Manager/core/event';
import { globalData } from '../../game/Manager/core/globalData';
import {
  C2S_ENTRY_GAME_REQUEST,
  S2C_ERROR_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../../game/proto/MessageAccount_pb';
import { S2CMsgDefine } from '../../game/proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../game/texts/stringGet';
import { EditBox, WebView } from '../../platform/platform';
import { recordOf, sceneOf } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { onScreen } from '../driver/onScreen';
import { hasHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { launch, type PlayOptions, play } from '../play';

/** Family name and given name in one. */
const drawnName = /^[A-Z][a-z’]+[A-Z][a-z]+$/;

test('with keys alone, a new player hears every step into the game', async () => {
  const player = await launch({ account: 'test095' });
  await player.hears('Hear everything');
  await player.key('Enter');
  // The `s` flag lets the dot cross line breaks, so the title and the hint may stand on different
  // lines of one speech.
  await player.hears(/Your new player.*Slide quickly left or right/s);
  for (const item of ['as Male', 'as Female', 'Your name', 'Random name']) {
    await player.key('ArrowRight');
    await player.hears(item);
  }
  await player.key('Enter');
  // The name can't be known beforehand, so it is recognised by its shape, two capitalised words
  // without a gap, and kept to compare with the server's record.
  const { speech: name } = await player.hears(drawnName);
  await player.key('ArrowRight');
  await player.hears('Enter the game');
  await player.key('Enter');
  await player.hears('KQ_BGM1_Loop');
  assert.equal(recordOf(player, 'test095').name, name);
});

test('a player who has been here before is soon in the main menu', async () => {
  const player = await play({ account: 'test001' });
  const { at } = await player.hears('Lone Hero');
  // Times are in milliseconds: at most four seconds may pass between the first thing heard and the
  // main menu.
  assert.ok(at - player.heard[0].at < 4000);
});

test('each way to log in leads to the own account', async () => {
  const ticket = 'login?account=test007&ticket=local-test007';
  const byTicket = { settings: { loginType: 4 } } as const;
  // Each row has a label for failures, options laid over the common ones, and the steps, if any,
  // that the player must take himself.
  const ways: [way: string, options: Partial<PlayOptions>, login?: (player: GamePlayer) => Promise<void>][] =
    [
      ['by ear, the phone knows the name', {}],
      ['by ear, the phone has a ticket', { serving: byTicket, login: ticket }],
      [
        'by sight, a name is typed',
        { screenReader: false, account: 'test001' },
        async (player) => {
          await player.press('test001');
          onScreen(player.machine.platform, EditBox)[0].type('test007\n');
          await player.press('Confirm');
        },
      ],
      [
        'by sight, on the login page',
        { screenReader: false, serving: byTicket },
        async (player) => {
          const [page] = onScreen(player.machine.platform, WebView);
          // The ticket is the right one but comes from a foreign origin, so it must have no
          // effect. Only the same ticket from the server's own address may log the player in.
          page.receive(ticket, 'http://example.com');
          await player.wait(1);
          assert.equal(player.server.account('test007'), undefined);
          page.receive(ticket, player.server.http);
        },
      ],
      [
        'by sight, the phone has logged in before, as a tester',
        {
          screenReader: false,
          serving: { settings: { loginType: 4, configuration: { iswhite: 1 } } },
          build: { serverSelect: 2 },
          login: '{"account":"test007","ticket":"local-test007"}',
        },
      ],
      [
        'on a page for desktops',
        { start: 'page' },
        async (player) => {
          await player.press('Confirm');
        },
      ],
    ];
  for (const [way, options, login] of ways) {
    // The row's options come last and win: where a name is typed, the phone starts with test001,
    // and test007 must still be the account that gets in.
    const player = await launch({ account: 'test007', ...options });
    await player.wait(1);
    await login?.(player);
    await player.wait(4);
    assert.equal(sceneOf(player), 'GameStartScene', way);
    assert.ok(player.server.account('test007'), way);
  }
});

test('an account that was refused never gets in', async () => {
  const ticket = '?account=test007&ticket=local-test007';
  const refusing = { settings: { loginType: 4, configuration: { iswhite: 1 } } } as const;
  const accounts: [why: string, Partial<PlayOptions>][] = [
    ['unknown here', { login: 'somebody' }],
    ['a tester with a ticket', { login: ticket, serving: refusing }],
  ];
  for (const [why, options] of accounts) {
    const player = await launch({ account: 'test007', ...options });
    await player.hears('This account may not enter');
    await player.choose('Confirm');
    // Gives a login that wrongly went on the time to change the scene or to reach the server.
    await player.wait(5);
    assert.equal(sceneOf(player), 'GameLoginScene', why);
    // An empty log means that no frame went either way: the refusal came before the game spoke to
    // its server.
    assert.deepEqual(player.server.log, [], why);
  }
});

test('who is refused hears why and may try again, also where the server hangs up at once', async () => {
  const player = await onPanel('account/AccountLoginPanel', {
    // `enterPanel` names the player Ann before it calls `before`. Emptying the name makes him one
    // who has no role yet.
    before: () => void Object.assign(globalData.GlobalData_S2C_USER_INFO_RESPONSE, { name: '' }),
  });
  const { server } = player;
  // Called only for its effect: each call starts from the one before, which is why both rounds
  // below can expect exactly one request.
  server.asked(C2S_ENTRY_GAME_REQUEST);
  // With 0 the server hangs up right behind the error, with 1 a second later. The reason must be
  // heard both times.
  for (const pause of [0, 1]) {
    await player.choose('Confirm');
    await player.wait(1);
    assert.equal(server.asked(C2S_ENTRY_GAME_REQUEST).length, 1);
    server.says(S2C_ERROR_RESPONSE, { errorcode: 7 });
    await player.wait(pause);
    server.hangUp();
    await player.hears('The server only admits invited players');
    // Long enough for a belated notice of the lost connection to be spoken, which the check after
    // the loop would find.
    await player.wait(5);
  }
  assert.ok(!hasHeard(player, /No connection/));
  await player.choose('Confirm');
  await player.wait(1);
  // This time no error came first, so the loss itself must be told. The earlier refusals may not
  // keep it silent.
  server.hangUp();
  await player.hears('No connection');
});

test('whoever gets in after an error, with no role yet, still hears that the connection is lost', async () => {
  const player = await onPanel('account/AccountLoginPanel');
  const { server } = player;
  await player.choose('Confirm');
  await player.wait(1);
  server.says(S2C_ERROR_RESPONSE, { errorcode: 1 });
  // A user with an empty name has got in but has no role, so the error before it no longer
  // explains a later loss.
  server.says(S2C_USER_INFO_RESPONSE, { id: 5, name: '' });
  await player.hears('Your new player', 15);
  server.hangUp();
  await player.hears('No connection');
});

test('without its page the login says so, and tries again for eyes and ears', async () => {
  const configuration = { logintesturl: 'http://127.0.0.1:10000/nowhere' };
  const serving = { settings: { loginType: 4, configuration } } as const;
  const listener = await launch({ account: 'test007', serving });
  for (let time = 0; time < 2; time += 1) {
    await listener.hears('No connection. Double tap or press Enter to try again');
    await listener.doubleTap();
  }
  const reader = await launch({ account: 'test007', serving, screenReader: false });
  await reader.wait(1);
  // A player without a screen reader has no speech to go by, so the tries are counted in the log.
  const tries = () => reader.ends.logged.filter((line) => line.includes('login page:')).length;
  assert.equal(tries(), 1);
  await reader.press('No connection');
  await reader.wait(1);
  assert.equal(tries(), 2);
});

test('where a name is enough and there is no login page, whoever was refused logs in by name again', async () => {
  const serving = { settings: { configuration: { logintesturl: '' } } };
  // Raises the error inside the client, without the server.
  const refuse = () => sendEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, { errorCode: 1, params: [] });

  const listener = await launch({ account: 'test007', serving });
  listener.server.run('silent 10002');
  await listener.hears('Logging in');
  refuse();
  listener.server.run('silent 10002');
  await listener.hears('No connection');
  await listener.doubleTap();
  await listener.hears('Lone Hero', 15);

  const onIphone = await launch({ account: 'test007', serving, build: { system: 'ios' } });
  await onIphone.hears('No connection');
  await onIphone.doubleTap();
  // Here the name has to be confirmed first, whereas the listener above got in with the double tap
  // alone.
  await onIphone.choose('Confirm');
  await onIphone.hears('Lone Hero', 15);
});

test('a login goes on after an error of no weight, and one without an answer can be left', async () => {
  const player = await launch({ account: 'test001' });
  player.server.run('silent 10002');
  await player.hears(/Logging in.*Slide up/);
  sendEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, { errorCode: 34, params: [] });
  // The first match used up its speech as far as "Slide up", so this one needs the words to be
  // spoken again: the login is still going on after the error.
  await player.hears(/Logging in.*Slide up/, 12);
  assert.ok(!hasHeard(player, /failed/));
  await player.slide('up');
  await player.hears(getStringByTag('LoginPanel_page'));
});

test('a battle that this client does not know leads to the main menu', async () => {
  const player = await launch({ account: 'test001' });
  await player.hears('Hear everything');
  // Set while the login is still under way, so that the unknown stage is already there when the
  // game decides where to go.
  globalData.GlobalGameData_StageType = 7;
  await player.hears('Lone Hero');
});
