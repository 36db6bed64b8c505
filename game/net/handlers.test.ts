/*
 * Swaps each registAll for a recorder of names, so no real handler registers, then checks that
 * none is missing or called twice.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { handlers } from '../index.generated';
import { registAllHandlers, useHandlers } from './handlers';

test('a new handler registers too, after those whose order is fixed', (t) => {
  const registered: string[] = [];
  // The new one is put first, so only the fixed list can move it behind towerHandler.
  const found = { aNewHandler: { registAll() {} }, ...handlers };
  for (const [name, handler] of Object.entries(found)) {
    t.mock.method(handler, 'registAll', () => registered.push(name));
  }
  useHandlers(found);
  registAllHandlers();
  assert.deepEqual([...registered].sort(), Object.keys(found).sort());
  assert.equal(registered[0], 'friendHandler');
  assert.ok(registered.indexOf('aNewHandler') > registered.indexOf('towerHandler'));
});
