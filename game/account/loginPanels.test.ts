/*
 * Checks which login panel comes first. A table combines system, blindness and loginType; a second
 * loop varies LoginSelect in a windows build with a page.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { BuildProfile } from '../../platform/platform';
import { startCore } from '../../play/core';
import { globalData } from '../Manager/core/globalData';
import { firstLoginPanel } from './loginPanels';

test('the first way to log in suits build, phone and player', async () => {
  // The number 1 and the text '1' both stand for login by name, 4 and undefined don't. For a blind
  // player on android loginType makes no difference.
  const phones: [system: BuildProfile['system'], isBlind: boolean, loginType: unknown, panel: string][] = [
    ['android', true, 1, 'BlindLoginPanel'],
    ['android', true, 4, 'BlindLoginPanel'],
    ['android', false, '1', 'AccountLoginPanel'],
    ['android', false, 4, 'LoginPanel'],
    ['ios', true, '1', 'LoginPanel'],
    ['ios', true, 4, 'IosGuidePanel1'],
    ['ios', false, undefined, 'LoginPanel'],
    ['windows', false, 1, 'AccountLoginPanel'],
  ];
  for (const [system, isBlind, loginType, panel] of phones) {
    // Starts the core anew for each row, and only then sets the globals that the choice depends
    // on.
    await startCore({ system });
    globalData.GlobalData_TouchExplor = isBlind;
    globalData.GlobalData_Modify = { loginType };
    assert.equal(firstLoginPanel(), `account/${panel}`, `${system} ${isBlind} ${loginType}`);
  }
  for (const LoginSelect of [0, 1] as const) {
    await startCore({ system: 'windows', page: true, LoginSelect });
    // LoginSelect is the index of the expected panel: 0 gives LoginPanel, 1 gives
    // AccountLoginPanel.
    assert.equal(firstLoginPanel(), ['account/LoginPanel', 'account/AccountLoginPanel'][LoginSelect]);
  }
});
