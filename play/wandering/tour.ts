/** A wander to every panel of the game, in one of the two ways to play it. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { touch } from '../../game/framework/touch';
import { game } from '../../game/game';
import { quick } from '../../server/settings';
import type { PlayOptions } from '../play';
import { occasions } from './occasions';
import { reached, Wanderer } from './Wanderer';

type Way = 'by ear' | 'by sight';

/** No way leads to these: they open only by their paths. */
const wayless = [
  // A developer's login, a notice that nobody posts, and a page too many.
  'selServerPanel GameNoticeMessagetPanel IosGuidePanel4',
  // The bag opens on its list, and there are no skins to choose.
  'GameBagMainPanel PeopleSkinPanel PeopleSkinOperationPanel',
  // The manual that the guide book has replaced.
  'NewbiehelpMainPanel NewbiehelpInstructionsPanel HelpMainPanel NewbiehelpAudioPanel',
  'NewbiehelpAudioPlaybackPanel NewbiehelpFaqPanel NewbiehelpFaqDetailPanel',
].flatMap((names) => names.split(' '));

/** Who sees types on his device, isn't asked twice before he pays, and needs no voice to log in. */
const onlyByEar =
  'EnterNumber diamondPopupPanel BlindLoginPanel IosGuidePanel1 IosGuidePanel2 IosGuidePanel3'.split(' ');
/** Only phones begin by ear, and they know their player's name. */
const onlyBySight = ['AccountLoginPanel'];

const panels = Object.keys(game.prefabs)
  .map((path) => path.slice(path.lastIndexOf('/') + 1))
  .filter((name) => game.components[name]?.prototype instanceof touch);

/** Far more gestures than he needs; who listens slides through each list. */
const enough = { 'by ear': 30_000, 'by sight': 12_000 };

/** All panels but those that need an occasion. */
export function tour(way: Way): void {
  test(`whoever wanders ${way} comes to every panel, is always told what happens, and finds home`, async () => {
    const rare = Object.values(occasions).flatMap((occasion) => occasion.panels.split(' '));
    const usual = panels.filter((name) => !rare.includes(name));
    await reach(await setOut(way, { serving: { settings: quick } }), way, usual, enough[way]);
  });
}

export function tourOfOccasions(way: Way): void {
  for (const [name, { panels: aims, options, bringAbout }] of Object.entries(occasions)) {
    test(`${way}, ${name} leads to ${aims}`, async () => {
      const wanderer = await setOut(way, options);
      if (bringAbout) {
        await wanderer.findHome();
        await bringAbout(wanderer);
      }
      await reach(wanderer, way, aims.split(' '), 500);
    });
  }
}

async function setOut(way: Way, options?: Partial<PlayOptions>): Promise<Wanderer> {
  const wanderer = await Wanderer.setOut(
    { account: 'test001', screenReader: way === 'by ear', ...options },
    { keepsHisWay: true },
  );
  // Before he can type another name.
  await wanderer.run('AccountLoginPanel: sure');
  return wanderer;
}

async function reach(wanderer: Wanderer, way: Way, aims: string[], gestures: number): Promise<void> {
  const seen = reached(way === 'by ear');
  const closed = [...wayless, ...(way === 'by ear' ? onlyBySight : onlyByEar)];
  const missing = () => aims.filter((name) => !closed.includes(name) && !seen.has(name));
  await wanderer.wander(gestures, () => missing().length === 0);
  // The last panel too is tried.
  await wanderer.wander(10);
  wanderer.assertAllWasWell();
  const unforeseen = closed.filter((name) => seen.has(name));
  assert.deepEqual({ missing: missing(), unforeseen }, { missing: [], unforeseen: [] });
}
