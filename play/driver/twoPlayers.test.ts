/*
 * Runs three games side by side on one server and checks that what one player does or receives is
 * not heard by the others.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { play } from '../play';
import { hasHeard } from './transcript';

test('two games on one server know nothing of each other', async () => {
  const ann = await play({ account: 'test001' });
  const bob = await play({ account: 'test002', beside: ann, screenReader: false });
  const cy = await play({ account: 'test003', beside: ann });
  await Promise.all([ann.focus('Team raid'), cy.explore('test003'), bob.press('Base')]);
  ann.server.run('give test003 1 3 77');
  await cy.hears('77');
  // Checked only after cy has heard his message; before that, silence here would prove nothing.
  assert.ok(!hasHeard(ann, /77|test003/));
  assert.ok(!hasHeard(bob, /Team raid/));
});
