/*
 * Plays whole games against one server, where the second player joins `beside` the first, and
 * checks that both see the same battle. Commands run on the server start, change and end the
 * battles. The nodes of each game are then read directly, so the two views can be compared. The
 * last test goes through all modes with one player and checks that nothing of a finished battle
 * remains.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import type { Node, Point } from '../../platform/platform';
import type { GamePlayer } from '../driver/gamePlayer';
import { hasHeard, stillSounding } from '../driver/transcript';
import { modeNames } from '../modes';
import { nodesIn } from '../onBattle';
import { play } from '../play';

/**
 * Fails with the missing name at once, so callers always get a node. In every game the own player
 * is called 'playerFBPrefab', so the same name finds Ann in hers and Bob in his.
 */
function find(player: GamePlayer, layer: string, name: string): Node {
  const node = nodesIn(player, layer).find((one) => one.name === name);
  assert.ok(node, `There is no ${name}`);
  return node;
}

/** Spares the test a long walk; one step lets the server know. */
async function leap(player: GamePlayer, { x, y }: Point): Promise<void> {
  // The place is set on the node itself, and angle 0 faces him north, towards greater y.
  Object.assign(find(player, 'player', 'playerFBPrefab'), { x, y, angle: 0 });
  await player.walk(90, 0.1);
  await player.wait(0.5);
}

test('two raiders agree on a monster and its health, and it passes from one to the other', async () => {
  const ann = await play({ account: 'test051' });
  const bob = await play({ account: 'test052', beside: ann });
  for (const command of ['battle raid test051 test052', 'bots test051 passive']) ann.server.run(command);
  await ann.wait(5);
  const [annId, bobId] = [ann, bob].map((one) => find(one, 'player', 'playerFBPrefab').playerId);
  // Taken from Ann's game; the name finds the same monster in Bob's.
  const [{ name, x, y }] = nodesIn(ann, 'monster');
  const farAway = { x: 300, y: 300 };
  await Promise.all([leap(ann, farAway), leap(bob, farAway)]);
  // Who drives the monster, as each of the two games believes; a pair of equal ids means that they
  // agree.
  const drivers = () => [ann, bob].map((one) => find(one, 'monster', name)._controlPlayerID);

  await leap(ann, { x, y: y - 45 });
  // Bob comes to the same spot as Ann, but she was there first and keeps the monster. It passes to
  // him only when she leaves.
  await leap(bob, { x, y: y - 45 });
  assert.deepEqual(drivers(), [annId, annId]);

  const health = (player: GamePlayer) => nodesIn(player, 'monster').map(({ monsterHp }) => monsterHp);
  const unhurt = health(ann);
  await bob.rightZone.tap();
  await bob.wait(0.5);
  assert.notDeepEqual(health(ann), unhurt);
  // Compares the lists in the order of the nodes, so both games must also hold their monsters in
  // the same order.
  assert.deepEqual(health(ann), health(bob));

  await leap(ann, farAway);
  assert.deepEqual(drivers(), [bobId, bobId]);

  await leap(ann, { x, y: y - 45 });
  ann.server.run('refuse on');
  ann.server.run('drop test052');
  await ann.wait(1);
  // Ann has come back without moving again since, so it is Bob's being dropped that gives her the
  // monster.
  assert.equal(find(ann, 'monster', name)._controlPlayerID, annId);
});

for (const [mode, areRivals] of Object.entries({ survival: true, boss: false, hegemony: true })) {
  test(`${mode}: a second player is heard where he stands, and ${areRivals ? 'can' : "can't"} be defeated`, async () => {
    const settings = { phasePace: mode === 'survival' ? 0.01 : 1, valueFactor: 3 };
    const ann = await play({ account: 'test051', serving: { settings } });
    const bob = await play({ account: 'test052', beside: ann });
    for (const command of [`battle ${mode} test051 test052`, 'bots test051 passive']) ann.server.run(command);
    await ann.wait(3);
    const spot = { survival: { x: 325, y: 1000 }, hegemony: { x: 1000, y: 1600 } }[mode];
    // The world boss has no spot in the table, so there the two meet where Ann already stands. Bob
    // is put 50 north of her, straight in front of her gun.
    const { x, y } = spot ?? find(ann, 'player', 'playerFBPrefab');
    await Promise.all([leap(ann, { x, y }), leap(bob, { x, y: y + 50 })]);

    await bob.rightZone.tap();
    await ann.hears(/Gun_TPP/);
    await ann.rightZone.slide('left');
    for (let shots = 0; shots < 60; shots += 1) {
      // Every twentieth turn, at 19, 39 and 59, reloads instead of shooting, which leaves 57
      // shots.
      await (shots % 20 === 19 ? ann.rightZone.slide('up') : ann.rightZone.tap());
      await ann.wait(0.2);
    }
    // Both must have heard the defeat, or neither: where the two aren't rivals, the same shots
    // must not defeat Bob.
    assert.deepEqual(
      [ann, bob].map((one) => hasHeard(one, 'test051 defeated test052')),
      [areRivals, areRivals],
    );
  });
}

test('a battle that has ended leaves no sound, no open microphone, and nothing that holds on to it', async () => {
  const player = await play({ account: 'test051' });
  const inMenus = stillSounding(player);
  // Weak references, so that the list itself doesn't keep the old battles in memory.
  const fields: WeakRef<Node>[] = [];

  for (const mode of modeNames) {
    player.server.run(`battle ${mode} test051`);
    await player.wait(1);
    fields.push(new WeakRef(find(player, 'player', 'playerFBPrefab')));
    assert.notDeepEqual(stillSounding(player), inMenus);
    assert.equal(player.ends.voice.isMicrophoneOpen, ['raid', 'boss'].includes(mode));
    // Not awaited yet: the battle ends after 0.6 of the full second, while he is still walking and
    // shooting.
    const fighting = Promise.all([player.walk(90, 1), player.rightZone.hold(1)]);
    await player.wait(0.6);
    player.server.run('end test051 win');
    await fighting;
    await player.wait(1);
    assert.deepEqual(stillSounding(player), inMenus, mode);
    assert.equal(player.ends.voice.isMicrophoneOpen, false, mode);
  }

  // A timer that has been cancelled is dropped when its time comes.
  await player.wait(20);
  setFlagsFromString('--expose-gc');
  // The flag only affects contexts made after it has been set, so `gc` is fetched from a new one.
  runInNewContext('gc')();
  // The physics remembers the last bodies that it has measured, until it measures others.
  const kept = fields.slice(0, -1).filter((field) => field.deref());
  assert.equal(kept.length, 0);
});
