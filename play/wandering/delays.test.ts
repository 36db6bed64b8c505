/*
 * Spoils answers and reports in the ways that delaysOf lists, and checks that the game works again
 * afterwards. The first test goes through them in rounds, by ear and by sight, with a walk after
 * each round; the second lets each one fall upon a battle that has just been asked for.
 */
import { test } from 'node:test';
import { delaysOf } from './delays';
import { command } from './outsideEvents';
import { Wanderer } from './Wanderer';

const rounds = 4;

for (const screenReader of [true, false]) {
  test(`${screenReader ? 'by ear' : 'by sight'}, what has failed works again, whichever answer or report was late or lost`, async () => {
    const wanderer = await Wanderer.setOut({ account: 'test001', screenReader }, { keepsHisWay: true });
    await wanderer.comeIn();
    for (let round = 0; round < rounds; round += 1) {
      // Five delays in four rounds make twenty, with a walk of 100 after every five.
      for (const delay of delaysOf(wanderer.player)) await wanderer.endure(delay);
      await wanderer.wander(100);
    }
    await wanderer.findHome();
    wanderer.assertAllWasWell();
  });
}

test('a battle that begins amid a delay is not given up', async () => {
  const wanderer = await Wanderer.setOut({ account: 'test001' }, { fighting: 1 });
  const { player } = wanderer;
  await wanderer.comeIn();
  for (const delay of delaysOf(player)) {
    await wanderer.make(command(player, 'battle tower NAME'), true);
    await player.wait(0);
    await wanderer.endure(delay, 25);
    await wanderer.findHome();
  }
  wanderer.assertAllWasWell();
});
