/*
 * Starts the core once per kind of build, copies a text and compares the host methods that
 * received it with those listed for the build.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startCore } from '../../../../play/core';
import { copy } from './clipboard';

test('a phone copies through its own host, a page through the browser', async () => {
  const ways = [
    [{ system: 'android' }, ['copyText']],
    [{ system: 'ios' }, ['copyToBoard:']],
    [{ system: 'windows', page: true }, []],
  ] as const;
  for (const [build, methods] of ways) {
    const { host, ends } = await startCore(build);
    assert.ok(await copy('Hello'));
    // Starting the core calls the host too, so only calls that carry the text count.
    const calls = host.calls.filter(({ given }) => given.includes('Hello'));
    assert.deepEqual(
      calls.map(({ method }) => method),
      methods,
    );
    assert.deepEqual(ends.copied, ['Hello']);
  }
});
