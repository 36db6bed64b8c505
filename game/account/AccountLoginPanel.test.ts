/*
 * Types a name into the login panel in two languages and listens to what is read back, first while
 * typing goes on and then after Enter.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { EditBox } from '../../platform/platform';
import { onScreen } from '../../play/driver/onScreen';
import { onPanel } from '../../play/onPanel';
import { globalData } from '../Manager/core/globalData';

test('the name that is typed is read back in the language of the player', async () => {
  for (const [language, typing, typed] of [
    ['english', 'ann, press Enter when done', 'Account: ann'],
    ['china', 'ann回车结束', '账号:ann'],
  ] as const) {
    const player = await onPanel('account/AccountLoginPanel');
    // Switching after the panel has opened is early enough, as the tested sentences are looked up
    // at each change of the text.
    globalData.GlobalData_Translate = language;
    await player.key('ArrowRight');
    await player.key('Enter');
    const [field] = onScreen(player.machine.platform, EditBox);
    field.type('ann');
    await player.hears(typing);
    // The line break stands for Enter: it is taken out of the name and ends the editing.
    field.type('ann\n');
    await player.hears(typed);
    assert.equal(field.isEditing, false);
  }
});
