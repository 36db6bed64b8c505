/*
 * Puts the own player on a spot of a played battle, leads him by the same events that the game
 * sends, and checks where he stands, what he hears and what goes to the server. Two tests ask the
 * path search directly, but need the field too, because the search casts its rays at the walls of
 * the map that is up. The others let time pass step by step between event and check. What was said
 * is handed out once, so each look at the news covers only what came since the last.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { spoken } from '../../../../play/driver/transcript';
import { modeNames, modes } from '../../../../play/modes';
import { at, player } from '../../../../play/onBattle';
import { type Field, onSpot } from '../../../../play/onSpot';
import { sendEvent } from '../../../Manager/core/event';
import { gameFBDataModel } from '../../gameFBDataModel';
import { distanceBetween } from '../geometry';
import { checkPlayerIsbehindWall } from '../walls';
import { findPath } from './pathSearch';

const news = (field: Field) => field.said().filter((text) => /way|Arrived|there|Guidance/.test(text));
const landing = 130007;

/**
 * The second event stands in for the server's consent. The order matters: `startAutoMove` clears
 * the old run and finds the way, and `runAutoStart` sets off only if corners are there.
 */
function leadTo(x: number, y: number): void {
  sendEvent('startAutoMove', { x, y });
  sendEvent('runAutoStart', landing);
}

test('every place of a map is reached from every other, and no leg of a way crosses a wall', async () => {
  for (const mode of modeNames) {
    const [, id] = modes[mode];
    const size = (await onSpot([100, 100], { mode })).own.mapScript._curMapSize;
    // The table counts y from the upper edge, the field from the lower one.
    const places = gameFBDataModel
      .getAutoMovePosByID(id)
      .map(({ xposition, yposition }) => ({ x: xposition, y: size.y - yposition }));
    assert.ok(places.length > 1);
    for (const [number, place] of places.entries()) {
      // The lattice begins at the start itself, so its points shift with it: the places take turns
      // at being left from their very spot, from half a stride beside it (25, 25) and from an
      // uneven offset.
      const from = { x: place.x + [0, 25, -13.7][number % 3], y: place.y + [0, 25, 21.2][number % 3] };
      for (const goal of places) {
        const way = [from, ...findPath(from, goal, size)];
        const what = `map ${id}: ${JSON.stringify(way)}`;
        // Without a way only `from` is left in the list, and its distance to a goal farther off
        // fails here.
        assert.ok(distanceBetween(way[way.length - 1], goal) < 50, what);
        assert.ok(
          way.slice(1).every((corner, leg) => !checkPlayerIsbehindWall(way[leg], corner)),
          what,
        );
        assert.ok(way.length <= 12, `not pulled straight, ${what}`);
      }
    }
  }
});

test('a way that ends close to a wall has no corner twice, at which he would stand and turn north', async () => {
  const size = (await onSpot([458, 1288])).own.mapScript._curMapSize;
  // Between two equal corners the bearing comes out as 0, which is north.
  const corners = findPath({ x: 458, y: 1288 }, { x: 725, y: 1125 }, size).map(({ x, y }) => `${x},${y}`);
  assert.ok(corners.length > 1);
  assert.deepEqual(corners, [...new Set(corners)]);
});

test('he waits for the server, turns the shorter way, walks around the wall and comes to rest', async () => {
  const field = await onSpot([750, 1100], { speed: 100 });
  sendEvent('startAutoMove', { x: 750, y: 1350 });
  await field.wait(1);
  assert.deepEqual(field.stance(), [750, 1100, 0]);
  sendEvent('runAutoStart', landing);
  await field.hears('Arrived', 12);
  assert.match(field.sounds(/Player_Turn/)[0], /TurnRight/);
  assert.ok(distanceBetween(field.own.node, { x: 750, y: 1350 }) < 50);
  assert.deepEqual(news(field), ['On the way', 'Arrived']);
  await field.wait(0.5);
  field.sounds(/Footstep/);
  await field.sent('Moves');
  await field.wait(1);
  assert.deepEqual([field.sounds(/Footstep/), await field.sent('Moves')], [[], []]);
  // Arriving doesn't clear the end sound kept by `runAutoStart`, so the next request first tells
  // the end of the old guidance, and then finds the goal less than a stride away.
  sendEvent('startAutoMove', { x: 750, y: 1350 });
  assert.deepEqual(news(field), ['Guidance ended', 'Already there']);
});

test('who is led hears that first, and then where he is and which way he faces', async () => {
  const field = await onSpot([1125, 900]);
  leadTo(750, 900);
  await field.wait(9);
  const [first, ...others] = spoken(field);
  assert.equal(first, 'On the way');
  for (const news of [/West\./, /Village square/]) assert.match(others.join('\n'), news);
});

test('who follows a mate hears which way he faces in the thick of the battle, too', async () => {
  const Players = [player(2, at(1300, 1050)), player(3, at(300, 300))];
  const field = await onSpot([1600, 1050], { mode: 'hegemony', Players });
  const mate = field.node('player/player2');
  assert.ok(mate);
  sendEvent('autoMoveToPlayer', mate);
  // Turning from 0 to 90 degrees at 65 a second takes about 1.4 seconds, so he comes to face west
  // while these deaths, spread over 3.2 seconds, are still being told.
  for (let news = 0; news < 8; news += 1) {
    await field.tell({ Dies: [{ PlayerId: 3, PlayerIdAttack: 2, ReviveNum: 1 }] });
    await field.wait(0.4);
  }
  assert.match(field.said().join('\n'), /^West\./m);
});

test('his own move ends the run, and he stands when it is over', async () => {
  const field = await onSpot([1025, 900]);
  leadTo(1025, 1400);
  await field.wait(1);
  await field.leftZone.stroke('left', 'right');
  await field.wait(1);
  const [x, y] = field.stance();
  await field.wait(1);
  assert.deepEqual([x, field.stance()[1], field.own.playerAction], [1065, y, 0]);
  assert.deepEqual(news(field), ['On the way', 'Guidance ended']);
});

test('death ends the run: he is not led on from where he comes back', async () => {
  const field = await onSpot([1025, 1900], { mode: 'survival' });
  leadTo(1025, 2200);
  await field.wait(1);
  await field.tell({
    Dies: [{ PlayerId: 1, ReviveNum: 2 }],
    Revives: [{ PlayerId: 1, ...at(1025, 1800), Hp: 1000, HpMax: 1000 }],
  });
  await field.wait(5);
  // He comes back south of where he set out, so a run that went on would show as a greater y.
  assert.deepEqual(field.stance(), [1025, 1800, 0]);
  assert.deepEqual(news(field), ['On the way', 'Guidance ended']);
});

test('a door that shuts on the way ends the run before it', async () => {
  const field = await onSpot([2200, 1050, 270], { mode: 'hegemony', speed: 100 });
  leadTo(2623, 1050);
  await field.wait(0.5);
  field.own.mapScript.updateMapDoorData(10002);
  await field.wait(4);
  assert.deepEqual(news(field), ['On the way', 'No way there']);
  // He faces east from the start and needs no turn; at this speed the 423 pixels would be behind
  // him before the wait is over, had the door stayed open.
  assert.ok(field.own.node.x < 2350);
});

test('he follows a mate wherever that goes, until he walks by himself', async () => {
  const field = await onSpot([1025, 900], { speed: 100, Players: [player(2, at(1025, 1000))] });
  const mate = field.node('player/player2');
  assert.ok(mate);
  sendEvent('autoMoveToPlayer', mate);
  await field.wait(1.5);
  await field.tell({ Moves: [{ PlayerId: 2, ...at(1025, 1150) }] });
  await field.wait(3);
  assert.deepEqual(field.stance(), [1025, 1150, 0]);
  // 1.2 seconds is longer than the 0.8 that a stroke may take, so the following ends. It leaves
  // him 60 pixels from his mate, more than a stride: if he were still followed, the check every
  // two seconds would lead him back.
  await field.walk(270, 1.2);
  await field.wait(5);
  assert.deepEqual(field.stance(), [1025, 1090, 0]);
  assert.deepEqual(await field.sent('PmAtts'), [], 'it costs no item');
});

test('who is led stays so when he draws the microphone’s stroke, but not when he pushes the stick or a key', async () => {
  for (const mode of ['raid', 'hegemony'] as const) {
    const field = await onSpot([1025, 900], { mode });
    const isLedAfter = async (act: () => Promise<unknown>) => {
      leadTo(1025, 1400);
      await field.wait(0.5);
      await act();
      // Outlasts the 0.8 seconds after which his own steps end the run, so that the two looks at y
      // fall after the decision.
      await field.wait(1);
      const { y } = field.own.node;
      await field.wait(0.5);
      return field.own.node.y > y;
    };
    assert.deepEqual(
      [
        await isLedAfter(() => field.leftZone.stroke('down', 'up')),
        await isLedAfter(() => field.walk(270, 0.1)),
        await isLedAfter(() => field.key('KeyS')),
      ],
      [true, false, false],
      mode,
    );
  }
});

test('who still walks when he asks to be led is led once he lets go, unless he walks on', async () => {
  for (const hand of ['stick', 'key']) {
    const field = await onSpot([1025, 900]);
    const isLedAfter = async (seconds: number) => {
      const walking =
        hand === 'stick'
          ? field.walk(270, 1 + seconds)
          : field.holdKey('KeyS', () => field.wait(1 + seconds));
      await field.wait(1);
      leadTo(1025, 1400);
      await walking;
      const { y } = field.own.node;
      await field.wait(1);
      return field.own.node.y > y;
    };
    // He is asked to let go within three seconds: 0.2 and 2 are in time, though 2 is longer than a
    // stroke, and 4 is too late. Walking takes him down, away from the goal, so only being led can
    // raise y.
    assert.deepEqual(
      [await isLedAfter(0.2), await isLedAfter(2), await isLedAfter(4)],
      [true, true, false],
      hand,
    );
  }
});
