/*
 * Checks how an account and a ticket are read from an address and from a record, and that anything
 * incomplete gives null.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ticketInAddress, ticketInRecord } from './tickets';

test('a login is read by the order of its parts, and never decoded', () => {
  // A case without an account expects null. In the second case the ticket ends at the next "=", so
  // "a%20c==" gives "a%20c".
  const cases: [address: string, account?: string, ticket?: string][] = [
    ['velkwebview://login?account=Ann&ticket=abc', 'Ann', 'abc'],
    ['x?a=Ann&b=a%20c==&c=more', 'Ann', 'a%20c'],
    ['x?ticket=abc&account=Ann', 'abc', 'Ann'],
    ['account=Ann&ticket=abc'],
    ['x?account=Ann'],
    ['somebody'],
    [''],
  ];
  for (const [address, account, ticket] of cases) {
    assert.deepEqual(ticketInAddress(address), account === undefined ? null : { account, ticket }, address);
  }
});

test('only a whole record is a login', () => {
  // Both fields must be strings: numbers are refused, not converted.
  assert.deepEqual(ticketInRecord('{"account":"Ann","ticket":"abc"}'), { account: 'Ann', ticket: 'abc' });
  for (const text of ['null', '{"account":"Ann"}', '{"account":1,"ticket":2}', 'Ann', '']) {
    assert.equal(ticketInRecord(text), null, text);
  }
});
