/*
 * Puts a wanderer through each mishap that mishapsOf gives for his player, first between ordinary
 * walks, by ear and by sight, then with a battle begun just before each mishap. Each test keeps
 * one wanderer from beginning to end, so whatever a mishap leaves behind is carried into the next.
 * He is judged once, at the end.
 */
import { test } from 'node:test';
import { command } from './happenings';
import { mishapsOf } from './mishaps';
import { Wanderer } from './Wanderer';

const rounds = 4;

for (const screenReader of [true, false]) {
  test(`${screenReader ? 'by ear' : 'by sight'}, what has failed works again, whichever answer or report was late or lost`, async () => {
    const wanderer = await Wanderer.setOut({ account: 'test001', screenReader }, { keepsHisWay: true });
    await wanderer.comeIn();
    for (let round = 0; round < rounds; round += 1) {
      for (const mishap of mishapsOf(wanderer.player)) await wanderer.endure(mishap);
      await wanderer.wander(100);
    }
    // He must get home before he is judged: a mishap that blocks the way shows itself here.
    await wanderer.findHome();
    wanderer.assertAllWasWell();
  });
}

test('a battle that begins amid a mishap is not given up', async () => {
  const wanderer = await Wanderer.setOut({ account: 'test001' }, { fighting: 1 });
  const { player } = wanderer;
  await wanderer.comeIn();
  for (const mishap of mishapsOf(player)) {
    await wanderer.make(command(player, 'battle tower NAME'), true);
    await player.wait(0);
    await wanderer.endure(mishap, 25);
    await wanderer.findHome();
  }
  wanderer.assertAllWasWell();
});
