/** Every battle on the field, from the main menu to its result, by somebody who has nothing but his ears. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Settings } from '../../server/settings';
import type { GamePlayer } from '../driver/gamePlayer';
import { hasHeard, spoken } from '../driver/transcript';
import { FieldPilot } from '../pilot/FieldPilot';
import { play } from '../play';

/**
 * It tells only that a battle has ended, not how, so each test that waits for it has to check the
 * outcome by other means.
 */
const over = /^The battle is over/;

/** Chooses these items one after the other, and waits until he has landed on the field. */
async function enter(items: string[], settings?: Partial<Settings>): Promise<GamePlayer> {
  const player = await play({ account: 'test001', serving: { settings } });
  player.server.run('window open');
  await player.choose(...items);
  await player.hears('KQ_UI_Player_Fall', 15);
  return player;
}

test('a raid: he finds the monsters, picks up what they leave, and fells the five bosses', async () => {
  const player = await enter(['Team raid', 'Find a battle']);
  await player.wait(2);
  assert.match(spoken(player).join('\n'), /Village. Easy/);
  await new FieldPilot(player, { others: 'mates' }).fightUntil(over, 610);

  // Speeches are joined by line breaks, and the m flag lets ^ match at the start of each. From
  // "Received Iron blueprint" the group keeps "Iron blueprint", which the rewards must name again
  // after the gold.
  const [, found] =
    /^Received (.* blueprint)/m.exec(spoken(player).join('\n')) ?? assert.fail('He has picked up nothing.');
  assert.match(await player.read('Score'), /Bosses killed, 5,/);
  assert.match(await player.read('Rewards'), new RegExp(`Gold.*${found}`));
});

test('the tower: he clears a floor, and goes straight on to the next', async () => {
  const player = await enter(['Battle tower', 'Fight on this floor']);
  // The numbers serve only the failure message; the floor itself comes from the game. Each floor
  // gets a new pilot, and the landing after the second "Next" shows that the way leads on once
  // more.
  for (const floor of [3, 4]) {
    const { speech } = await new FieldPilot(player, { others: 'mates' }).fightUntil(
      /^(Floor cleared|Defeat)/,
    );
    assert.match(speech, /cleared/, `floor ${floor}`);
    await player.choose('Next');
    await player.hears('KQ_UI_Player_Fall');
  }
});

test('survival: he fights through the peace, and leaves by a radio', async () => {
  const player = await enter(['Survival', 'Find a battle'], { phasePace: 0.5 });
  await new FieldPilot(player, { others: 'rivals', leavesOn: /cell is open/ }).fightUntil(over, 490);

  assert.ok(hasHeard(player, 'KQ_UI_Global_WinOut'));
  // The first digit must be 1 to 9, so 1 and 10 pass, and 0 fails.
  assert.match(await player.read('Score'), /Monsters killed, [1-9]/);
});

test('the world boss: he and a friend fell both bosses, and get medals', async () => {
  // The helper above does not fit here, since the invitation needs a pause for the friend to
  // answer before the boss is challenged a second time.
  const player = await play({ account: 'test001' });
  player.server.run('window open');
  await player.choose('World boss');
  await player.choose('Challenge the boss');
  await player.choose('Invite friends');
  await player.choose('Mira');
  await player.choose('Send the invitations');
  await player.wait(4);
  await player.choose('Challenge the boss');
  // The spoken count of bosses, not the sound of landing, marks the moment when the pilot may take
  // over.
  await player.hears('Bosses: 1');
  await new FieldPilot(player, { others: 'mates' }).fightUntil(over, 610);

  assert.match(spoken(player).join('\n'), /Boss! Bomber/);
  assert.ok(hasHeard(player, /^KQ_Gun_TPP/), 'His friend has not fired.');
  // The first letter is left out, so the item is found whether it is written with a capital or
  // not.
  assert.match(await player.read('osses'), /2/);
  assert.match(await player.read('Rewards'), /medal/i);
});

test('hegemony: he takes a weapon, defeats a player, and lives through a closing door', async () => {
  const player = await enter(['Hegemony', 'Find a battle'], { phasePace: 0.2 });
  await new FieldPilot(player, { others: 'rivals', contentFor: 60 }).fightUntil(
    /(Victory!|The battle is over)/,
    1210,
  );

  // One of the two is enough. The ^ belongs to the first alternative only, so "Switched on" may
  // stand anywhere in a line.
  assert.match(spoken(player).join('\n'), /^Took |Switched on/m);
  // The dot would stop at a line break, while [\s\S] runs across speeches. That also fixes the
  // order: a door has to close first, and a defeat by test001 has to be told on some later line.
  assert.match(spoken(player).join('\n'), /^Closed: [\s\S]*^test001 defeated/m);
  assert.match(await player.read('Merit'), /Merit won/);
});
