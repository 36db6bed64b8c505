/*
 * Checks who hears an `EventHub` when listeners come and go, also in the middle of a send.
 * Handlers write into a shared list, whose length or content shows who was called.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { EventHub, endSubscriptions } from './events';

function listener(name: string, heard: string[]) {
  return {
    hear(data: unknown) {
      heard.push(`${name} ${data}`);
    },
  };
}

test('one target hears one name once, and goes on until exactly that ends', () => {
  const hub = new EventHub();
  const heard: string[] = [];
  const one = listener('one', heard);
  const two = { hear: one.hear };
  // Target and handler together make a subscription: the second `one` is dropped as a duplicate,
  // while `two` counts although it shares the function.
  for (const target of [one, one, two]) hub.on('news', target, one.hear);
  hub.emit('news', 1);
  assert.equal(heard.length, 2, 'the same handler of two targets is heard twice');
  hub.off('news', one, one.hear);
  hub.emit('news', 2);
  hub.emit('other', 3);
  assert.equal(heard.length, 3);
  hub.on('news', two, () => heard.push('closure'));
  hub.off('news', two);
  hub.emit('news', 4);
  assert.equal(heard.length, 3, 'without a handler, all of the target ends');
});

test('a send reaches those who listened when it began, less those removed meanwhile', () => {
  const hub = new EventHub();
  const heard: string[] = [];
  const closing = listener('closing', heard);
  const opening = listener('opening', heard);
  const gone = listener('gone', heard);
  // Enter closes one panel and opens the next, which must not act on the same key.
  hub.on('key', closing, function (this: object) {
    heard.push('enter');
    hub.off('key', this);
    // `gone` is still in the list that this send walks through, and is skipped only because
    // dropping it clears its `live` mark. `opening` goes into a new list, which the next send
    // reads.
    hub.off('key', gone);
    hub.on('key', opening, opening.hear);
  });
  hub.on('key', gone, gone.hear);
  hub.emit('key', 13);
  assert.deepEqual(heard, ['enter']);
  hub.emit('key', 27);
  assert.deepEqual(heard, ['enter', 'opening 27']);
});

test('subscriptions end with their target, on every hub', () => {
  const hubs = [new EventHub(), new EventHub()];
  const heard: string[] = [];
  const panel = listener('panel', heard);
  for (const hub of hubs) hub.on('news', panel, panel.hear);
  endSubscriptions(panel);
  for (const hub of hubs) hub.emit('news', 1);
  assert.deepEqual(heard, []);
  // A name whose last listener goes is deleted from the hub, or this would stay true.
  assert.equal(hubs[0].isHeard, false);
});
