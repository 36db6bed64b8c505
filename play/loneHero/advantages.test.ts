/** What training and cards are worth in the lanes, with the game's own server. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { trainingLevels } from '../../game/config/Traininglvcfg';
import { recordOf } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { play } from '../play';
import { campaigner as account } from './campaigner';

async function intoStageOne(player: GamePlayer): Promise<void> {
  // Hearing of a lane shows that the battle has begun and that keys now act in it.
  await player.choose('Lone Hero', 'Chapters', 'Chapter 1', 'Stage 1', 'Normal battle');
  await player.hears('Lane 2');
}

/** The sound of an action, and the tenths of a second after which he can shoot again. */
async function timed(player: GamePlayer, key: 'KeyD' | 'ArrowRight' | 'ArrowUp'): Promise<[string, number]> {
  await player.wait(0.5);
  await player.key(key);
  // This sound starts the measurement; without it there is no moment to reckon from.
  const { at, sound = '' } = await player.hears(/PlaceChange|_(change|reload)/i);
  const shot = () =>
    player.heard.find((one) => one.at >= at && /Gun_Distance|Harm_Low/.test(one.sound ?? ''));
  // He keeps firing until a shot sounds. After 200 tries without one the time is NaN, which fails
  // the comparison in the test.
  for (let tries = 0; tries < 200 && !shot(); tries += 1) await player.key('Space');
  // From milliseconds to tenths of a second: 400 become 4.
  return [sound, ((shot()?.at ?? Number.NaN) - at) / 100];
}

for (const levels of [
  [1, 1, 1],
  [4, 2, 3],
  [2, 4, 4],
]) {
  test(`strength, agility and focus at ${levels} shorten a change of guns, a reload and a step`, async () => {
    const player = await play({ account });
    const { values } = recordOf(player, account).training;
    // The record keeps experience, not levels, under the kinds 1 to 3. Level 4 takes the exp of
    // the row at index 2; level 1 looks at index -1, finds nothing and gets 0.
    for (const [kind, level] of levels.entries())
      values[kind + 1] = trainingLevels(kind + 1)[level - 2]?.exp ?? 0;
    // The record was changed behind the client's back; a new connection lets it learn of that
    // before the battle.
    player.server.run(`drop ${account}`);
    await player.wait(1);
    await intoStageOne(player);
    // The order of the keys is that of the levels: strength for the change of guns, agility for
    // the reload, focus for the step.
    for (const [kind, key] of (['ArrowRight', 'ArrowUp', 'KeyD'] as const).entries()) {
      const [sound, tenths] = await timed(player, key);
      assert.equal(sound.at(-1), String(levels[kind]), sound);
      // Level 1 should take 8 tenths and level 4 only 2, give or take 1.2.
      assert.ok(Math.abs(tenths - (10 - 2 * levels[kind])) <= 1.2, `${sound}: ${tenths} tenths of a second`);
    }
  });
}

test('a week card reloads, and a month card takes the gun that fits unless he has turned that off', async () => {
  const cases = [
    ['week', 'true', { reloads: true, changes: false }],
    ['month', 'true', { reloads: false, changes: true }],
    ['month', 'false', { reloads: false, changes: false }],
  ] as const;
  for (const [card, AutoChangeGun, expected] of cases) {
    const player = await play({ account, stored: new Map(Object.entries({ AutoChangeGun })) });
    player.server.run(`card ${account} ${card} 1`);
    await player.wait(5);
    await intoStageOne(player);
    // What was heard before this point does not count as the card's work.
    const since = player.heard.length;
    const { speech = '' } = await player.hears('appears', 10);
    // Only an enemy in another lane is announced with it. He then steps there, or his shots would
    // go past it.
    if (speech.startsWith('Lane'))
      await player.leftZone.slide(speech.startsWith('Lane 1') ? 'left' : 'right');
    await player.hears('mid range', 20);
    for (let shots = 0; shots < 70; shots += 1) await player.rightZone.tap();
    const heard = player.heard.slice(since).map(({ speech, sound }) => speech ?? sound);
    const has = (what: RegExp) => heard.some((one = '') => what.test(one));
    // Both are compared in each case, so a card that does the other one's work fails too.
    assert.deepEqual(
      { reloads: has(/reload/), changes: has(/^Mid-range Y3/) },
      expected,
      `${card} ${AutoChangeGun}`,
    );
  }
});
