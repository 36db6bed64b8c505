/*
 * Takes a new account through its first login with keys alone, each step following only when the
 * one before has been heard. It ends in the music of the game, and the server must then hold the
 * name he heard last.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { launch } from './play';

/** Family name and given name in one. */
const drawnName = /^[A-Z][a-z’]+[A-Z][a-z]+$/;

test('with keys alone, a new player hears every step into the game', async () => {
  const player = await launch({ account: 'test095' });
  await player.hears('Starting');
  await player.hears('Logging in');
  await player.hears('Double tap to go on');
  await player.key('Enter');
  await player.hears(drawnName);
  await player.hears('Your new player');
  for (const item of ['to male', 'to female', 'Your name', 'Draw a name']) {
    await player.key('ArrowRight');
    await player.hears(item);
  }
  await player.key('Enter');
  // The first name was replaced by the draw, so only this second one may be stored.
  const { speech: name } = await player.hears(drawnName);
  await player.key('ArrowRight');
  await player.hears('Enter the game');
  await player.key('Enter');
  await player.hears('KQ_BGM1_Loop');
  assert.equal(player.server.account('test095')?.name, name);
});
