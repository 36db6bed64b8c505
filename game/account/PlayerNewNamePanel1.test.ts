/*
 * Plays the making of a role against a simulated server. One test presses Enter too often and
 * counts the requests; the other has the server refuse names, and then answer first with an
 * unfinished role and then with a finished one.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { sceneOf } from '../../play/driver/backstage';
import { onPanel } from '../../play/onPanel';
import { userDataModel } from '../net/userDataModel';
import {
  C2S_CREATE_ROLE_REQUEST,
  C2S_SET_GUIDE_REQUEST,
  S2C_ERROR_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../proto/MessageAccount_pb';

const open = () => onPanel('account/PlayerNewNamePanel1', { scene: 'GameLoginScene' });

test('impatient presses make one role, and the guide begins with it', async () => {
  const player = await open();
  await player.choose('Female');
  await player.hears('You play as Female');
  await player.focus('Enter the game');
  // Starts from an empty list, so that the steps added by the confirmations can be compared
  // exactly.
  userDataModel.guideList = [];
  // The presses fall at 0, 1, 2 and 3.5 seconds. Those at 1 and 2 lie within three seconds of the
  // first and are dropped, so two requests go out.
  for (const pause of [1, 1, 1.5, 0.1]) {
    await player.key('Enter');
    await player.wait(pause);
  }
  assert.deepEqual(
    player.server.asked(C2S_CREATE_ROLE_REQUEST).map(({ sex }) => sex),
    [2, 2],
  );
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), [{ tid: 1001 }, { tid: 1001 }]);
  assert.deepEqual(userDataModel.guideList, [{ id: 1001 }, { id: 1001 }]);
});

test('refused names are replaced a few times, then the player decides', async () => {
  const player = await open();
  await player.focus('Enter the game');
  await player.key('Enter');
  // The confirmation sends one name and the first five refusals send five more; the last three
  // send nothing, which makes six.
  for (let refusal = 0; refusal < 8; refusal += 1) {
    player.server.says(S2C_ERROR_RESPONSE, { errorcode: 26 });
    await player.wait(0.1);
  }
  const names = player.server.asked(C2S_CREATE_ROLE_REQUEST).map(({ name }) => name);
  assert.equal(names.length, 6);
  assert.equal(new Set(names).size, 6);
  // A role without a name isn't finished, so the scene must stay.
  player.server.says(S2C_USER_INFO_RESPONSE, { id: 7, name: '', sex: 2 });
  await player.wait(1);
  assert.equal(sceneOf(player), 'GameLoginScene');
  player.server.says(S2C_USER_INFO_RESPONSE, { id: 7, name: 'Ann', sex: 2 });
  await player.hears('KQ_BGM1_Loop');
});
