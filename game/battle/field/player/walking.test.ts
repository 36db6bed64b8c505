/*
 * Drives the own player by stick, strokes, keys and server messages, lets time pass, and compares
 * where he stands, what he hears and what is sent to the server. A stance is x, y and angle, where
 * 0 faces north and angles grow to the left. What was said, sounded or sent is taken away by
 * reading it, so some readings serve only to clear what came before. The later tests turn to walls
 * at uneven frame rates, and to death, revival and freezing.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createChance } from '../../../../platform/headless/chance';
import { spoken } from '../../../../play/driver/transcript';
import { modeNames, modes } from '../../../../play/modes';
import { at, player } from '../../../../play/onBattle';
import { type Field, onSpot } from '../../../../play/onSpot';
import { desktopPage } from '../../../../start/builds';
import { type Box, fieldMaps } from '../../../config/fieldMaps';

// The village square has its west wall at x 650 and its north wall at y 1200, with a gate from x 900 to 1150.
const square = [1025, 950];

/** Whatever else has been said together with them. */
const facingsTold = (field: Field) =>
  spoken(field).flatMap((text) => text.match(/(North|East|South|West)[-a-z]*\./g) ?? []);

test('the stick walks ahead, back at half speed, turns on the spot, and turns slowly on the way', async () => {
  // In 2 seconds he walks 100 pixels ahead or 50 back, and turns 130 degrees on the spot. At 45 he
  // does both, but turns only 14 degrees: heading 7 degrees to the right on average, he gains 12
  // in x and 99 in y.
  const cases: [degrees: number, x: number, y: number, angle: number][] = [
    [90, 1025, 1050, 0],
    [105, 1025, 1050, 0],
    [270, 1025, 900, 0],
    [180, 1025, 950, 130],
    [346, 1025, 950, 230],
    [45, 1037, 1049, 346],
  ];
  for (const [degrees, ...stance] of cases) {
    const field = await onSpot(square);
    field.own.playerJoyMove(degrees);
    await field.wait(2);
    assert.deepEqual(field.stance(), stance, `stick at ${degrees}`);
  }
});

test('he hears ground and region, his turns, and which way he faces', async () => {
  const field = await onSpot([1025, 1200]);
  await field.walk(90, 2);
  assert.deepEqual(field.said(), ['Village square', 'Factory']);
  assert.deepEqual(
    [...new Set(field.sounds(/Footstep/))],
    ['Play_KQ_Player_Footstep_Level0:Brick:Forward', 'Play_KQ_Player_Footstep_Level0:Concrete:Forward'],
  );
  // The steps of the walk were taken by the reading above, so whatever is found now was made while
  // standing.
  await field.wait(1);
  assert.deepEqual(field.sounds(/Footstep/), [], 'who stands makes no steps');
  await field.wait(2);
  // A turn of 1.5 seconds makes about 98 degrees, past north-west to west; the turn back then adds
  // 180 and ends near east.
  await field.walk(180, 1.5);
  await field.wait(1);
  assert.deepEqual(field.said(), ['North-west.', 'West.']);
  assert.match(field.sounds(/Turn/).join(), /TurnLeft/);
  await field.leftZone.stroke('up', 'down');
  await field.wait(0.3);
  assert.deepEqual(field.said(), ['East.']);
  // Angles travel in thousandths of a degree. The last move must carry the angle at the end of the
  // turn, not one from the middle of it.
  const [last] = (await field.sent('Moves')).slice(-1);
  assert.equal(Math.round(last.Angle / 1000), field.stance()[2], 'the server knows where the turn has ended');
});

test('a facing whose end the phone never reports does not silence the next', async () => {
  const field = await onSpot(square);
  await field.wait(3);
  for (const _speech of ['region', 'facing']) field.machine.host.misreport(/onSpeakCompleted/, []);
  await field.walk(180, 1.5);
  // The end of the earlier speech is never reported, so the last facing gets plenty of time to be
  // spoken all the same.
  await field.wait(15);
  assert.equal(facingsTold(field).at(-1), 'West.');
});

test('however long he turns, the voice never lags behind, and ends with the way that he faces', async () => {
  const field = await onSpot(square);
  await field.wait(3);
  // 4.2 seconds to the right make 273 degrees, which leaves him at 87, close to west. On the way
  // he passes more facings than can be spoken in that time.
  await field.walk(0, 4.2);
  await field.wait(1);
  assert.equal(facingsTold(field).at(-1), 'West.');
});

test('who has switched it off is not told which way he faces', async () => {
  const field = await onSpot(square, { stored: new Map([['WallCollisionPrompt', 'false']]) });
  // The same turn that elsewhere brings two facings; the name of the region must still be said.
  await field.walk(180, 1.5);
  await field.wait(3);
  assert.deepEqual(field.said(), ['Village square']);
});

test('a wall stops him and is heard on its side; along it and away from it he is free', async () => {
  const field = await onSpot([750, 1150]);
  await field.walk(90, 2);
  // He stops 18 pixels short of the wall at y 1200, as he does before the west wall in the roll
  // test.
  assert.deepEqual(field.stance(), [750, 1182, 0]);
  assert.equal((await field.hears('HitWall')).side, 'ahead');
  // Now the wall is on his left. He touches it all the while, and must still get the full 50
  // pixels of a second's walk.
  field.own.node.angle = 270;
  await field.walk(90, 1);
  assert.deepEqual(field.stance(), [800, 1182, 270]);
  assert.equal(field.heard.filter(({ sound }) => sound?.includes('HitWall')).at(-1)?.side, 'left');
  field.own.node.angle = 0;
  await field.walk(270, 1);
  assert.deepEqual(field.stance(), [800, 1157, 0]);
});

test('the wall beside a gate lets him through who only brushes it', async () => {
  // The wall ends at x 900. At 899 he meets its face and stops; at 901 his body still overlaps it,
  // but he touches only the corner, which WallContact does not count as blocking, and he walks the
  // full 100 pixels.
  for (const [x, y] of [
    [899, 1182],
    [901, 1250],
    [911, 1250],
  ]) {
    const field = await onSpot([x, 1150]);
    await field.walk(90, 2);
    assert.deepEqual(field.stance(), [x, y, 0]);
  }
});

test('a roll goes aside, ends before a wall, and has to cool down', async () => {
  const field = await onSpot([690, 1100]);
  // A stroke from right to left rolls him to his left. The wall at x 650 ends the roll at 668, and
  // the second stroke comes too soon, so it neither moves him nor is sent.
  await field.leftZone.stroke('right', 'left');
  await field.leftZone.stroke('left', 'right');
  await field.wait(0.6);
  assert.deepEqual(field.stance(), [668, 1100, 0]);
  // After the pause he rolls the full 40 pixels to the right. Of three strokes only two rolls are
  // sent: 2 for left, 1 for right.
  await field.leftZone.stroke('left', 'right');
  await field.wait(0.3);
  assert.deepEqual(field.stance(), [708, 1100, 0]);
  assert.deepEqual(
    (await field.sent('Rolls')).map(({ RollTo }) => RollTo),
    [2, 1],
  );
  // A facing of 0 goes to the server as 1, not as 0.
  const [last] = (await field.sent('Moves')).slice(-1);
  assert.deepEqual([Math.round(last.X / 1000), last.Angle], [708, 1]);
});

test('he faces the same way after a slow and crooked roll, and after one that comes too soon', async () => {
  const field = await onSpot(square);
  const { touch } = field.machine;
  // The finger stays down after the stroke and wanders back and downwards, which must not be taken
  // for steering. Rounds follow each other every half second, so that a roll can also be refused.
  for (let roll = 0; roll < 3; roll++) {
    touch('start', 1, { x: -500, y: 0 });
    touch('move', 1, { x: -650, y: 10 });
    await field.wait(0.3);
    touch('move', 1, { x: -550, y: -30 });
    await field.wait(0.1);
    touch('end', 1, { x: -550, y: -30 });
    await field.wait(0.1);
    assert.equal(field.stance()[2], 0, `roll ${roll}`);
  }
});

test('a key that stays down walks him on after a roll, a turn back and a death', async () => {
  const field = await onSpot([1025, 1900], { mode: 'survival' });
  const draws = (...arrows: Parameters<typeof field.key>[0][]) =>
    field.holdKey('KeyQ', async () => {
      for (const arrow of arrows) await field.key(arrow);
    });
  const breaks = [
    () => draws('ArrowLeft', 'ArrowRight'),
    () => draws('ArrowUp', 'ArrowDown'),
    () =>
      field.tell({ Dies: [{ PlayerId: 1, ReviveNum: 2 }], Revives: [{ PlayerId: 1, ...at(1025, 1900) }] }),
  ];
  await field.holdKey('KeyW', async () => {
    // The key is held through all three breaks without being pressed again. Each wait is long
    // enough for a revival to finish.
    for (const happens of breaks) {
      await happens();
      await field.wait(2.5);
      const { y } = field.own.node;
      await field.wait(0.2);
      // 0.2 seconds at 50 pixels a second make 10. The sign is dropped because he walks south
      // after the turn back.
      assert.equal(Math.round(Math.abs(field.own.node.y - y)), 10);
    }
  });
});

test('nobody walks or rolls into a wall, on any map, at any frame rate', async () => {
  const chance = createChance(13);
  for (const mode of modeNames) {
    const [, id] = modes[mode];
    const { walls, width, height } = fieldMaps[id];
    // The edges belong to the box, so a point exactly on a wall's edge counts as inside it. Only
    // his centre is tested, not the whole of his body.
    const holds = (box: Box, x: number, y: number) =>
      x >= box.x && x <= box.x + box.width && y >= box.y && y <= box.y + box.height;
    const isFree = (x: number, y: number) =>
      holds({ x: 0, y: 0, width, height }, x, y) && !walls.some((wall) => holds(wall, x, y));
    const { own, machine, ends } = await onSpot([100, 100], { mode, speed: 100 });
    const { node } = own;
    // He begins beside every corner, inner ones too, and does his worst.
    const starts = walls
      .flatMap(({ x, y, width, height }) =>
        [x, x + width].flatMap((x) => [y, y + height].map((y) => ({ x, y }))),
      )
      .flatMap(({ x, y }) =>
        [-1, 1].flatMap((dx) =>
          [-1, 1].map((dy) => ({ x: x + 20 * dx, y: y + 20 * dy, angle: 45 * dx * (2 + dy) })),
        ),
      )
      .filter(({ x, y }) => isFree(x, y));
    // Each start lies 20 pixels from a corner both ways and faces it: north-east of the corner the
    // angle is 45 * 1 * 3 = 135, south-west. Starts that fall into another wall or off the map
    // have been left out.
    for (const { x, y, angle } of starts) {
      // Forced, because a plain stop is ignored while he is busy, and what he was doing at the
      // last start would run on into this one.
      own.playerJoyStop(true);
      own.legs.standAt({ x, y });
      node.angle = angle;
      const frameMs = [7, 16, 50, 400][Math.floor(chance() * 4)];
      for (let frame = 0; frame < 12; frame += 1) {
        const { x: lastX, y: lastY } = node;
        if (chance() < 0.1) own[chance() < 0.5 ? 'playerJumpLeft' : 'playerJumpRight']();
        else own.playerJoyMove(chance() < 0.7 ? 90 : Math.floor(chance() * 360));
        await ends.clock.move(frameMs);
        machine.frame();
        // A long frame can carry him far. Points along the way are tested too, or a leap right
        // over a thin wall would pass unnoticed.
        for (const share of [0.25, 0.5, 0.75, 1]) {
          const isOutside = isFree(lastX + (node.x - lastX) * share, lastY + (node.y - lastY) * share);
          assert.ok(isOutside, `map ${id}, from ${x}, ${y} at ${frameMs} ms a frame: ${node.x}, ${node.y}`);
        }
      }
    }
  }
});

test('he cannot worm his way into a corner by turning to and fro', async () => {
  const { own, wait } = await onSpot([680, 1170, 45], { speed: 100 });
  for (let turn = 0; turn < 40; turn += 1) {
    // Just beyond west and just beyond north: each heading presses him against one wall of the
    // corner and draws him slightly away from the other.
    own.node.angle = turn % 2 ? 359 : 91;
    own.playerJoyMove(90);
    await wait(0.1);
  }
  // The walls are at x 650 and y 1200. He should stay about 18 pixels off, and 10 is the least
  // that is allowed.
  assert.ok(own.node.x > 660 && own.node.y < 1190, `${own.node.x}, ${own.node.y}`);
});

test('a revival waits for both the sound and the server, whichever comes first', async () => {
  for (const serverSeconds of [0.1, 1.5, 3]) {
    const field = await onSpot([1025, 2000], { mode: 'survival' });
    field.own.playerJoyMove(90);
    await field.tell({ Dies: [{ PlayerId: 1, ReviveNum: 2 }] });
    await field.wait(serverSeconds);
    // Clears the steps he made before he died.
    field.sounds(/Footstep/);
    await field.tell({ Revives: [{ PlayerId: 1, ...at(300, 400), Angle: 90_000, Hp: 1000, HpMax: 1000 }] });
    // The sound of his death lasts somewhere between 1.5 and 3 seconds, so only the latest answer
    // revives him at once.
    assert.equal(field.own.userIsDie, serverSeconds < 2);
    await field.wait(2);
    // He was walking when he died; that must not carry him away from where the server puts him.
    assert.deepEqual(field.sounds(/Footstep/), []);
    assert.equal(field.own.node.opacity, 255);
    await field.walk(90, 1);
    assert.deepEqual(field.stance(), [250, 400, 90]);
  }
});

test('without an audio engine a revival goes by the clock', async () => {
  const field = await onSpot([1025, 2000], { mode: 'survival', build: desktopPage });
  await field.tell({ Dies: [{ PlayerId: 1, ReviveNum: 2 }], Revives: [{ PlayerId: 1, ...at(300, 400) }] });
  const moments: unknown[] = [];
  // The looks are at 0.9, 1.1, 1.9 and 2.1 seconds: he is moved after about one second and may act
  // after about two.
  for (const seconds of [0.9, 0.2, 0.8, 0.2]) {
    await field.wait(seconds);
    moments.push([field.own.node.x, field.own.userIsDie]);
  }
  assert.deepEqual(moments, [
    [1025, true],
    [300, true],
    [300, true],
    [300, false],
  ]);
});

test('who dies for good on the way stands still, and the end of a freeze does not wake him', async () => {
  const field = await onSpot(square);
  field.own.playerJoyMove(90);
  // Freezing and death both hold him still. Lifting the first must leave the second in force.
  field.own.freeze(true);
  await field.tell({ Dies: [{ PlayerId: 1 }] });
  field.own.freeze(false);
  await field.sent('Moves');
  await field.walk(90, 1);
  assert.deepEqual(field.stance(), [...square, 0]);
  assert.deepEqual(field.sounds(/Footstep/), []);
  assert.deepEqual(await field.sent('Moves'), []);
});

test('an injury is heard when it gets worse, and the heart follows every hit', async () => {
  const field = await onSpot(square);
  // Five hits give five cries but only three changes of state, since a hit like the one from 800
  // to 795 makes nothing worse.
  for (const Hp of [800, 795, 600, 500, 200]) {
    await field.tell({
      MpUnders: [{ PlayerId: 1, Hp, Skillid: Hp === 600 ? 2 : 0, Fullskillid: Hp === 200 ? 1 : 0 }],
    });
  }
  const states = (kind: RegExp) => field.sounds(kind).map((sound) => sound.split(/[:_]/).at(-1));
  assert.deepEqual(states(/HealthUI/), ['Healthy', 'Soft', 'Mid', 'Heavy']);
  assert.deepEqual(states(/UnderAttack/), ['0', '0', '2', '0', '4']);
  assert.deepEqual(states(/Health$/), ['Hurt', 'Weak', 'Bad']);
  // After a snapshot the state is heard although 700 is better than the 200 before.
  await field.snapshot({ Players: [player(1, { ...at(1025, 950), Hp: 700 })] });
  assert.deepEqual(states(/Health$/), ['Hurt']);
});
