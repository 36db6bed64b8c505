/*
 * Checks the sound output in a real browser, in two ways. The first test renders shots offline,
 * through the audio engine and the workers that make the samples, and compares the numbers that
 * `hear` gives back. The second uses a live audio context and watches how its state follows
 * presses, errors and the game's own suspending. No sound is started there, so the function that
 * should make one does nothing.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { build } from 'esbuild';
import { openBrowser, openCode } from '../../../tools/browser';
import { pages } from '../../../tools/pages';

/** Renders shots from one place, and gives the strength of both ears and the highest sample. */
const page = `
import { createAudioEngine } from './platform/audio/engine';
import { createSoundList } from './platform/audio/soundList';
import { createSoundMaker } from './platform/browser/sound/soundMaker';
import { createSoundOutput } from './platform/browser/sound/soundOutput';

const recipes = 'Test_\\n  Shot  l1600-100:300+s95-38:200\\n[families]\\n*  Volume  170';

let make;

globalThis.hear = async (place, guns) => {
  make ??= createSoundMaker('/soundMaker.js');
  const context = new OfflineAudioContext(2, 24000, 48000);
  let made;
  const sound = createSoundOutput(context, (...order) => {
    made = make(...order);
    return made;
  });
  const clock = { now: () => 0, after: () => ({ cancel() {} }) };
  const audio = createAudioEngine({ clock, sound }, { reports: {} }, createSoundList(recipes));
  audio.placeListener([1000, 5, 1000], [0, 0.5, 1], [0, 1, 0]);
  for (let gun = 1; gun <= guns; gun++) {
    audio.register(gun, 'gun');
    audio.place(gun, [1000 + place[0], 0, 1000 + place[1]]);
    audio.post('Test_Shot', gun);
  }
  await Promise.resolve();
  await made;
  await new Promise((done) => setTimeout(done));
  const heard = await context.startRendering();
  const ears = [0, 1].map((ear) => heard.getChannelData(ear));
  return [...ears.map((ear) => Math.hypot(...ear)), Math.max(...ears.map((ear) => Math.max(...ear.map(Math.abs))))];
};`;

test('a shot from the left is louder on the left, a far one is weaker, and a volley doesn’t crackle', async () => {
  const maker = await build({
    ...pages,
    entryPoints: ['start/soundMaker.ts'],
    sourcemap: false,
    write: false,
  });
  const browser = await openBrowser();
  try {
    const tab = await openCode(browser, page);
    // Must stand before the first `hear`, which starts the workers from this address. They get the
    // script bundled above, straight from memory.
    await tab.route('**/soundMaker.js', (route) =>
      route.fulfill({ contentType: 'text/javascript', body: maker.outputFiles?.[0].text }),
    );
    const hear = (x: number, z: number, guns = 1): Promise<[left: number, right: number, peak: number]> =>
      tab.evaluate(`hear([${x}, ${z}], ${guns})`);
    const left = await hear(-100, 0);
    const right = await hear(100, 0);
    const ahead = await hear(0, 100);
    const far = await hear(0, 1000);
    // The strength is the root of the summed squares of an ear's samples, so the whole shot
    // counts, not one peak.
    assert.ok(left[0] > 1.5 * left[1], `left: ${left}`);
    assert.ok(right[1] > 1.5 * right[0], `right: ${right}`);
    // A shot from straight ahead may differ by less than a tenth between the ears.
    assert.ok(Math.abs(ahead[0] / ahead[1] - 1) < 0.1, `ahead: ${ahead}`);
    // Ten times as far away, the shot must still be heard, but at less than a third of the
    // strength.
    assert.ok(far[0] > 0 && far[0] < ahead[0] / 3, `far: ${far}, near: ${ahead}`);
    // The 24 shots start together, close by and behind to the right. Samples beyond 1 would be
    // clipped at the output, so the highest must stay below it.
    const [, , peak] = await hear(10, -10, 24);
    assert.ok(peak < 1, `peak: ${peak}`);
  } finally {
    await browser.close();
  }
});

const live = `
import { createSoundOutput } from './platform/browser/sound/soundOutput';
globalThis.context = new AudioContext();
globalThis.sound = createSoundOutput(context, () => {});`;

test('a press brings back the sound that the browser holds or that headphones have taken along, but not what the game has silenced', async () => {
  const browser = await openBrowser();
  try {
    const tab = await openCode(browser, live);
    for (const press of [() => tab.keyboard.press('a'), () => tab.mouse.click(9, 9)]) {
      // Stands for a lost audio device: the output answers the event by suspending the context.
      // Waiting for that state first makes sure that it is the press which sets the context
      // running again.
      await tab.evaluate(`context.dispatchEvent(new Event('error'))`);
      await tab.waitForFunction(`context.state === 'suspended'`);
      await press();
      await tab.waitForFunction(`context.state === 'running'`);
    }
    const faults: Error[] = [];
    tab.on('pageerror', (fault) => faults.push(fault));
    // From here on the context refuses to resume. A rejection that nobody catches would reach
    // `pageerror`, so the empty list shows that both ways to wake it, by a press and by
    // `resume()`, swallow the refusal.
    await tab.evaluate(`context.resume = () => Promise.reject(new Error('A call has the device'))`);
    await tab.keyboard.press('a');
    await tab.evaluate('sound.resume()');
    assert.deepEqual(faults, []);
    // The replaced `resume` leaves a mark when it is called. After `suspend()` a press mustn't
    // even try, so the mark stays undefined.
    await tab.evaluate('sound.suspend(); context.resume = () => (globalThis.isAwake = true)');
    await tab.keyboard.press('a');
    assert.equal(await tab.evaluate('globalThis.isAwake'), undefined);
  } finally {
    await browser.close();
  }
});
