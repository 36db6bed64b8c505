/*
 * Reads the guide book by ear: pages that open and lead back to their place in the list, and
 * sounds that can be played as samples. Both tests begin with openCategory, which opens the book
 * anew and goes into one category. The first collects the ids of triggered achievements through a
 * mock, the second counts the sounds that are stopped by wrapping audio.stop.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { taskDataModel } from '../../game/dailyTask/taskDataModel';
import { onPanel } from '../onPanel';

const openCategory = async (title: string) => {
  const player = await onPanel('illustrate/IllustrateMainPanel');
  await player.choose(title);
  return player;
};

test('a page is found by its title, read, and left again for the same place in the list', async (t) => {
  const achieved: number[] = [];
  // The real check does not run here; its ids are only collected. The mock belongs to this test's
  // context, so it is undone when the test ends.
  t.mock.method(taskDataModel, 'checkAndTriggerAchievement', (id: number) => achieved.push(id));
  const player = await openCategory('How to play');
  await player.hears(/^Menus$/);
  await player.doubleTap();
  await player.hears('Every screen is a list.');
  await player.slide('up');
  await player.hears(/^Menus$/);
  await player.choose('Left side of the screen');
  await player.hears('Some things are always there');
  await player.slide('right');
  await player.hears('Back');
  await player.doubleTap();
  await player.hears('Left side of the screen');
  assert.deepEqual(achieved, [9, 8]);
  await player.focus('Friends');
  // Back follows directly, so Friends is the last page in the list.
  await player.slide('right');
  await player.hears('Back');
});

test('one sound plays at a time, without a cue over it, and ends with the next step', async () => {
  const player = await openCategory('Sounds');
  await player.choose('Places and things');
  await player.focus('Fountain');
  const { audio } = player.machine.platform;
  const stopped: number[] = [];
  // Bound, because the replacement calls it as a plain function, and the real stop still has to
  // happen after the handle has been noted.
  const stop = audio.stop.bind(audio);
  audio.stop = (playing, fadeMs) => {
    stopped.push(playing);
    stop(playing, fadeMs);
  };
  const before = player.heard.length;
  await player.doubleTap();
  await player.hears('KQ_Amb_Object_Fountain');
  await player.doubleTap();
  await player.hears('KQ_Amb_Object_Fountain');
  assert.equal(stopped.length, 1, 'the same sound begins anew');
  // Everything heard since the mark has to be these two plays. A cue would add another sound, and
  // a spoken text would add an entry too.
  assert.deepEqual(
    player.heard.slice(before).map(({ sound }) => sound),
    ['KQ_Amb_Object_Fountain', 'KQ_Amb_Object_Fountain'],
  );
  await player.slide('right');
  await player.hears('Waterfall');
  // Stepping on ends the replayed sound, the second stop; leaving the list while the next one
  // plays makes the third.
  assert.equal(stopped.length, 2);
  await player.doubleTap();
  await player.hears('KQ_Amb_Bed_D');
  await player.slide('up');
  await player.hears('In battle');
  assert.equal(stopped.length, 3);
});
