/*
 * Measures what actually reaches the ears: the game's sounds are put on a tape along with their
 * times, a real browser renders it, and the levels of left, right and treble come back in tenths
 * of a second. Game and tape must share one clock, or the moments noted during play would not
 * match places in the rendering. The tests compare these levels for side, for front and back, and
 * for gunfire against the voice.
 */
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import { createClock } from '../../platform/headless/clock';
import { openBrowser } from '../../tools/browser';
import { hasHeard } from '../driver/transcript';
import { at, monster, onBattle, player, type ToldBatch } from '../onBattle';
import { play } from '../play';
import { createTape, type Tape } from '../tape/tape';

async function rendered(tape: Tape) {
  // The browser is closed even when rendering fails, and the result or the error is passed on
  // after that.
  const browser = await openBrowser();
  return tape.render(browser).finally(() => browser.close());
}

test('a monster is heard on its side in a real browser, however the player turns and walks', async () => {
  const clock = createClock();
  // Only the monster's own sound is recorded, so steps and rolls can't shift the balance of the
  // two sides.
  const tape = createTape(clock, (event) => event.endsWith('_Marker'));
  const field = { Players: [player(1, at(1025, 1000))], Monsters: [monster(5, 925, 1000)] };
  const battle = await onBattle('raid', field, { clock, sound: tape.sound });
  await battle.tell({ MMoves: [{ MonsterId: 5, ...at(925, 1000), Role: 1, Controller: 2 }] });

  const moves: [string, () => Promise<void>, string][] = [
    ['as he stands', async () => {}, 'left'],
    ['turned back', () => battle.leftZone.stroke('up', 'down'), 'right'],
    ['turned towards it', () => battle.walk(0, 90 / 65), 'middle'],
    ['rolled to his right', () => battle.leftZone.stroke('left', 'right'), 'left'],
    ['walked past it', () => battle.walk(90, 7), 'left'],
    ['turned back again', () => battle.leftZone.stroke('up', 'down'), 'right'],
  ];
  const tenths: number[] = [];
  for (const [, move] of moves) {
    await move();
    await battle.wait(0.4);
    // Turns the time into an index of the rendered levels: 2.43 seconds become 24. It is noted 0.4
    // seconds after the move, when the new position should be audible.
    tenths.push(Math.round(tape.now() * 10));
    await battle.wait(1.5);
  }

  const { left, right } = await rendered(tape);
  const sides = tenths.map((from) => {
    // Compares the strength of both ears over 1.4 seconds, which ends before the next move begins,
    // as the wait after the mark is 1.5.
    const lean = Math.hypot(...left.slice(from, from + 14)) / Math.hypot(...right.slice(from, from + 14));
    if (Math.abs(lean - 1) < 0.1) return 'middle';
    // The gap between middle and side is deliberate: a ratio of 1.2 is neither, and the text with
    // the number then shows up in the failed comparison.
    return lean > 1.3 ? 'left' : lean < 1 / 1.3 ? 'right' : `in doubt: ${lean}`;
  });
  // Sides are compared together with the names of the moves, so a failure shows at once which move
  // was heard wrongly.
  assert.deepEqual(
    moves.map(([what], place) => `${what}: ${sides[place]}`),
    moves.map(([what, , side]) => `${what}: ${side}`),
  );
});

/** Loot sounds as plain tones, which have hardly any treble to lose: there the pitch must tell. */
const aheadOfHim: [what: string, sound: string, told: ToldBatch, brightest: number][] = [
  ['a monster', '_Marker', { MMoves: [{ MonsterId: 5, ...at(1025, 1100), Role: 1, Controller: 2 }] }, 0.68],
  [
    'loot',
    'Item_Exist',
    { Resources: [{ ResId: 7, ResX: 1025_000, ResY: 1100_000, Resources: [{ Type: 1, Id: 3, Sum: 5 }] }] },
    0.83,
  ],
];

for (const [what, sound, told, brightest] of aheadOfHim) {
  test(`${what} sounds darker once the player has turned his back, and about as loud`, async () => {
    const clock = createClock();
    const tape = createTape(clock, (event) => event.endsWith(sound));
    const field = { Players: [player(1, at(1025, 1000))], Monsters: [monster(5, 1025, 1100)] };
    const battle = await onBattle('raid', field, { clock, sound: tape.sound });
    await battle.tell(told);
    await battle.wait(4);
    await battle.leftZone.stroke('up', 'down');
    await battle.wait(5);

    const { left, treble } = await rendered(tape);
    // Sets the last 3.9 seconds, after the turn, against the first 3.9, before it. The waits of 4
    // and 5 seconds keep the turn itself out of both.
    const behindToAhead = (tenths: number[]) =>
      Math.hypot(...tenths.slice(-39)) / Math.hypot(...tenths.slice(0, 39));
    const loudness = behindToAhead(left);
    // Divided by the loudness, so that a sound that is merely quieter doesn't count as darker.
    // Treble at 0.5 with loudness at 0.8 gives 0.625, which is below 0.68.
    const brightness = behindToAhead(treble) / loudness;
    assert.ok(brightness < brightest, `brightness: ${brightness}`);
    assert.ok(loudness > 1 / 1.5 && loudness < 1.5, `loudness: ${loudness}`);
  });
}

/** In dB, for a player who has changed no setting. A loud voice has -15 at its full volume. */
async function usualVoice(): Promise<number> {
  const player = await play({ account: 'test001' });
  // Has to be in place before the slide, whose announcement is the first call and carries the
  // volume.
  const speak = mock.method(player.ends.speaker, 'speak');
  await player.slide('right');
  // Volume 1 leaves -15 dB, and a volume of 0.5 would take off about 6 more.
  return -15 + 20 * Math.log10(speak.mock.calls[0].arguments[1].volume);
}

test('held fire leaves room for the voice', async () => {
  const voice = await usualVoice();
  const clock = createClock();
  const tape = createTape(clock);
  const battle = await onBattle(
    'raid',
    { Players: [player(1, at(1025, 1000))] },
    { clock, sound: tape.sound },
  );
  await battle.holdKey('Space', async () => {
    // The shots are told back to the battle as the server would do it, until the tape has run for
    // three seconds.
    while (tape.now() < 3) await battle.tell({ PmAtts: await battle.sent('PmAtts') });
  });

  const { left } = await rendered(tape);
  // The last 20 tenths are two seconds of 48,000 samples each. Dividing by the root of their
  // number turns the sum into an average level, which can be set against the voice.
  const lastTwoSeconds = 20 * Math.log10(Math.hypot(...left.slice(-20)) / Math.sqrt(2 * 48_000));
  // Without a gun on the tape, silence would pass the comparison below.
  assert.ok(hasHeard(battle, /^KQ_Gun_Distance/));
  assert.ok(lastTwoSeconds < voice - 6, `${lastTwoSeconds} dB against ${voice} dB`);
});
