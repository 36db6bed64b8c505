/*
 * Opens the server choice with a given account, picks a server, and checks the address, the
 * request that goes out, and that a second try sends nothing while the first is unanswered.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { onPanel } from '../../play/onPanel';
import { globalData } from '../Manager/core/globalData';
import { C2S_ENTRY_GAME_REQUEST, S2C_USER_INFO_RESPONSE } from '../proto/MessageAccount_pb';

test('a developer enters on the server of his choice, with one try', async () => {
  const player = await onPanel('account/selServerPanel', { data: 'test005', scene: 'GameLoginScene' });
  // Asking also takes the requests away, so this drops any from before the choice.
  player.server.asked(C2S_ENTRY_GAME_REQUEST);
  await player.choose('Frankfurt');
  await player.wait(0.2);
  assert.equal(globalData.GlobalData_websocketURL, 'localhost:20000');
  const [{ loginname, device }] = player.server.asked(C2S_ENTRY_GAME_REQUEST);
  assert.deepEqual([loginname, device], ['test005', '账号登录']);
  // The panel's hasChosen is still set here, since no refusal has come.
  await player.doubleTap();
  await player.wait(0.2);
  assert.deepEqual(player.server.asked(C2S_ENTRY_GAME_REQUEST), []);
  player.server.says(S2C_USER_INFO_RESPONSE, { id: 7, name: 'Ann' });
  await player.hears('fear nothing');
});
