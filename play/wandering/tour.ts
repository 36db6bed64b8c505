/** A wander to every panel of the game, in one of the two ways to play it. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { touch } from '../../game/framework/touch';
import { game } from '../../game/game';
import { type Occasion, ordinaryDay, rarePanels } from './rarePanels';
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

/** As a rule enough to try everything once; who listens slides through each list. */
const outing = { 'by ear': 9000, 'by sight': 4000 };
/** On his way he may use up what a panel needs, such as his diamonds or his friends. Then he begins in a new world. */
const mostOutings = 6;

/** All panels but the rare ones. */
export function tour(way: Way): void {
  test(`whoever wanders ${way} comes to every panel, is always told what happens, and finds home`, () => {
    const rare = Object.values(rarePanels).flatMap((occasion) => occasion.panels.split(' '));
    const usual = panels.filter((name) => !rare.includes(name)).join(' ');
    return reach(way, { ...ordinaryDay, panels: usual }, outing[way]);
  });
}

export function tourOfRarePanels(way: Way): void {
  for (const [name, occasion] of Object.entries(rarePanels)) {
    test(`${way}, ${name} leads to ${occasion.panels}`, () => reach(way, occasion, 500));
  }
}

async function reach(way: Way, occasion: Occasion, gestures: number): Promise<void> {
  const seen = reached(way === 'by ear');
  const closed = [...wayless, ...(way === 'by ear' ? onlyBySight : onlyByEar)];
  const aims = occasion.panels.split(' ').filter((name) => !closed.includes(name));
  const missing = () => aims.filter((name) => !seen.has(name));
  for (let seed = 1; seed <= mostOutings; seed += 1) {
    const wanderer = await setOut(way, occasion, seed);
    await wanderer.wander(gestures, () => missing().length === 0);
    // The last panel too is tried.
    await wanderer.wander(10);
    wanderer.assertAllWasWell();
    if (missing().length === 0) break;
  }
  const unforeseen = closed.filter((name) => seen.has(name));
  assert.deepEqual({ missing: missing(), unforeseen }, { missing: [], unforeseen: [] });
}

async function setOut(way: Way, { options, bringAbout }: Occasion, seed: number): Promise<Wanderer> {
  const wanderer = await Wanderer.setOut(
    { account: 'test001', screenReader: way === 'by ear', seed, ...options },
    { keepsHisWay: true },
  );
  if (bringAbout) {
    await wanderer.comeIn();
    await bringAbout(wanderer);
  } else {
    // Before he can type another name.
    await wanderer.run('AccountLoginPanel: sure');
  }
  return wanderer;
}
