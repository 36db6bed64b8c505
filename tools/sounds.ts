/**
 * Writes sounds as files to listen to: `npm run sounds -- KQ_UI_Deny` one of them, `npm run sounds` all,
 * with a page on which to play them and one picture of them all.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { whole_soundcfg } from '../game/config/whole_soundcfg';
import { sounds } from '../game/sounds/recipes';
import { createSoundList, type FoundSound } from '../platform/audio/soundList';
import { synthesise } from '../platform/audio/synthesiser';
import { openBrowser } from './browser';
import { pageOf, type SoundPicture } from './sounds/page';
import { silent, spectrogramOf } from './sounds/spectrogram';
import { wavOf } from './sounds/wav';

const rate = 48000;
const folder = 'build/sounds';
const list = createSoundList(sounds);

/** States may follow the name, as in "Play_KQ_Player_Footstep_Level0:Grass". */
function find(name: string): FoundSound | null {
  const [event, ...states] = name.split(':');
  return list.find(event, (group) => states.find((state) => list.knows(group, state)));
}

function write(event: string, { sound }: FoundSound): SoundPicture {
  const channels = synthesise(sound, rate);
  const name = event.replace(/[:/]/g, ' ');
  // A short loop is repeated, so that its seam is heard.
  writeFileSync(`${folder}/${name}.wav`, wavOf(channels, rate, sound.loop && sound.seconds < 5 ? 3 : 1));
  const frames = spectrogramOf(
    channels.map((channel) => channel.subarray(0, 3 * rate)),
    rate,
  );
  const picture = Buffer.from(frames.flatMap((frame) => frame.map((dB) => 255 * (1 - dB / silent))));
  return { name, picture: picture.toString('base64'), frames: frames.length };
}

async function writeAll(): Promise<void> {
  const events = new Set(Object.values(whole_soundcfg).map(({ china }) => china.trim()));
  const pictures = [...events].flatMap((event) => {
    const found = find(event);
    return found ? write(event, found) : [];
  });
  writeFileSync(`${folder}/index.html`, pageOf(pictures));
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: { width: 1700, height: 900 } });
  await page.goto(pathToFileURL(`${folder}/index.html`).href);
  await page.screenshot({ path: `${folder}/all.png`, fullPage: true });
  await browser.close();
  console.log(
    `${pictures.length} sounds are in ${folder}; open index.html to hear them, all.png to see them.`,
  );
}

mkdirSync(folder, { recursive: true });
const names = process.argv.slice(2);
for (const name of names) {
  const sound = find(name);
  if (sound) console.log(`${folder}/${write(name, sound).name}.wav`);
  else {
    console.error(`There is no sound called ${name}.`);
    process.exitCode = 1;
  }
}
if (names.length === 0) await writeAll();
