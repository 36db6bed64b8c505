/*
 * Puts a Wanderer into battle and leaves it to assertAllWasWell, once he has finished, to tell
 * whether the game answered him. For that begin brings him in, through the menus for the lanes and
 * by a command for the other modes. One group of tests lets him fight at random and then find
 * home, another tries what actionsIn lists with rested hands, and the last lets a new player roam
 * without being put into a battle first.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { isByEar, isFighting } from '../driver/onScreen';
import { modeNames } from '../modes';
import { actionsIn } from './battleActions';
import { command } from './outsideEvents';
import { Wanderer } from './Wanderer';

const temper = { fighting: 1, hurry: 0.5, cuts: 0.04 };
const serving = { settings: { phasePace: 0.1 } };
const gestures = 300;

async function begin(wanderer: Wanderer, battle: string): Promise<void> {
  const { player } = wanderer;
  await wanderer.comeIn();
  if (battle !== 'lanes') await wanderer.make(command(player, `battle ${battle} NAME`));
  else if (isByEar()) await player.choose('Lone Hero', 'Chapters', 'Chapter', 'Stage', 'Normal battle');
  else await player.press('Lone Hero', 'Chapters', 'The Fog', 'Night watch', 'Normal battle');
  await player.wait(1);
}

// The seed is the place in this list, 0 for the lanes and 1 for the first mode, so a mode put in
// between shifts the seeds of those after it.
for (const [seed, battle] of ['lanes', ...modeNames].entries()) {
  test(`${battle}: whoever fights at random, and is cut off at any moment, is answered and finds home`, async () => {
    const wanderer = await Wanderer.setOut({ account: 'test001', seed, serving }, temper);
    await begin(wanderer, battle);
    assert.ok(isFighting(wanderer.player.machine.platform));
    await wanderer.wander(gestures, () => wanderer.place === 'GameMainPanel');
    await wanderer.findHome();
    wanderer.assertAllWasWell();
  });
}

for (const battle of ['lanes', 'tower']) {
  test(`${battle}: all that rested hands can do is answered, by ear and by sight`, async () => {
    for (const screenReader of [true, false]) {
      const wanderer = await Wanderer.setOut({ account: 'test001', screenReader });
      await begin(wanderer, battle);
      const { platform } = wanderer.player.machine;
      for (const action of actionsIn(platform)) {
        // owedFor owes nothing once the fighter is gone, so a battle that ended early would leave
        // the remaining actions with nothing to judge.
        assert.ok(isFighting(platform), action.name);
        // Once, other news may pass for its answer.
        for (const _time of [1, 2]) await wanderer.attempt(action);
      }
      wanderer.assertAllWasWell();
    }
  });
}

test('a new player in a hurry, to whom much happens and whose line is bad, is told what happens', async () => {
  const unlucky = { whims: 0.3, fighting: 0.9, hurry: 0.4, cuts: 0.03, events: 0.03 };
  const wanderer = await Wanderer.setOut({ account: 'test095' }, unlucky);
  await wanderer.wander(2000);
  await wanderer.findHome();
  wanderer.assertAllWasWell();
});
