/*
 * Runs cheat commands against a started test account: refused ones must leave it exactly as it
 * was, and accepted ones must show in it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startAs } from '../testServer';

test('the cheat service gives only what there is, to players who are there', async () => {
  const { server, account } = await startAs('test001');
  const cheat = (query: string) =>
    JSON.parse(String(server.visit(`/test/exectest?${query}`).body)).msg === 'ok';
  // The account is changed in place, so the comparison needs a deep copy.
  const before = structuredClone(account);
  const wrong = [
    'addProp&proptype=2&id=1&sum=1',
    'addProp&proptype=1&id=3&sum=-5',
    'addProp&proptype=1&id=3&sum=2147483647',
    'addTaskProgress&taskid=401&progress=2147483648',
    'addequipment&equipmentid=',
    'addTask&taskid=1',
    'toString',
  ];
  for (const query of wrong) assert.equal(cheat(`userid=10001&type=${query}`), false, query);
  assert.equal(cheat('userid=20001&type=addequipment&equipmentid=11002'), false);
  assert.deepEqual(account, before);
  for (const query of [
    'addequipment&equipmentid=11002',
    'addTask&taskid=401',
    'addTaskProgress&taskid=401&progress=2',
    'removeTask&taskid=401',
  ]) {
    assert.ok(cheat(`userid=10001&type=${query}`), query);
  }
  // Adding sets the task's count to 0 and progress raises it to 2; removal keeps that 2 and lists
  // 401 as claimed.
  assert.deepEqual([account.arms[11002].level, account.tasks[401], account.claimed.tasks], [1, 2, [401]]);
});
