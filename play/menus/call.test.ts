/*
 * Takes the game away from the player, as a phone call does, and checks what he hears on his
 * return. The calls go through isCalled, which hides the machine, cuts the voice, waits and shows
 * it again; the last test hides and shows the machine itself, without cutting the voice. Between
 * them they cover a guide, a mail, a battle and a text that begins while the game is hidden.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GlobalTTSManager } from '../../game/Manager/core/root';
import { desktopPage } from '../../start/builds';
import type { GamePlayer } from '../driver/gamePlayer';
import { lastSpoken } from '../driver/transcript';
import { onBattle } from '../onBattle';
import { onPanel } from '../onPanel';
import { play } from '../play';

/** The phone cuts the voice, and may leave out that so many texts have ended. */
async function isCalled(
  { machine, ends, wait }: GamePlayer<unknown>,
  seconds: number,
  lost: number,
): Promise<void> {
  // One misreport for each end of a text that is to go missing; with lost at 0 the loop is
  // skipped.
  for (let end = 0; end < lost; end += 1) machine.host.misreport(/onSpeakCompleted/, []);
  machine.hide();
  // Cut after hiding, so that the voice falls silent while the game is already away.
  ends.speaker.cancel();
  await wait(seconds);
  machine.show();
}

test('a newcomer who comes back from a call hears again what he was being told, and then his errand', async () => {
  // Four runs, each with a new player: no end or two ends lost, in a call of half a second or of a
  // minute.
  for (const lost of [0, 2]) {
    for (const seconds of [0.5, 60]) {
      const player = await play({ account: 'test091' });
      await player.choose('Enter the game');
      await player.hears('Welcome!');
      await player.wait(3);
      await isCalled(player, seconds, lost);
      await player.hears(/^Welcome!/, 1);
      await player.wait(60);
      await player.slide('right');
      await player.wait(10);
      await isCalled(player, seconds, lost);
      await player.hears(/^Welcome!/, 1);
      await player.wait(60);
      assert.match(lastSpoken(player), /Team raid$/);
    }
  }
});

test('whoever comes back from a call hears where he is, and stays there', async () => {
  const player = await play({ account: 'test001' });
  await player.goTo('Messages');
  await player.choose('Mail', 'Welcome');
  await player.focus('Good to have you here.');
  await isCalled(player, 20, 3);
  await player.hears('Good to have you here.', 1);
  // The gifts lie one step to the right of the mail's text, so hearing the gold shows that the
  // call has not moved him.
  await player.slide('right');
  await player.hears('Gold 5000');
});

test('in a battle, where nothing is read again, what waits for the end of a text soon goes on', async () => {
  const player = await onBattle('survival', {});
  await player.wait(2);
  let isOver = false;
  // Told nine times over, so that the call comes in the middle of it. The callback has to run even
  // though three ends are withheld, or whatever waits for it would stand still.
  GlobalTTSManager.TTSSpeak('A story that leads on when it has been told. '.repeat(9), () => {
    isOver = true;
  });
  await isCalled(player, 5, 3);
  await player.wait(2);
  assert.ok(isOver);
});

test('what is being said when he comes back is said to its end', async () => {
  const news = 'Your team has won the battle, and waits for you. '.repeat(3);
  for (const build of [desktopPage, {}]) {
    const player = await onPanel('main/GameMainPanel', { account: 'test001', build });
    await player.wait(10);
    const { machine } = player;
    machine.hide();
    // Begins while the game is hidden. Showing the game two seconds later may not read the current
    // item over it, or the news would not be the last text spoken.
    GlobalTTSManager.TTSSpeak(news);
    await player.wait(2);
    machine.show();
    await player.wait(60);
    assert.equal(lastSpoken(player), news);
    // Now nothing is being said, so the same return does read the item that he is on.
    machine.hide();
    machine.show();
    await player.hears('Lone Hero', 1);
  }
});
