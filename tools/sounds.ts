/**
 * Writes sounds as files to listen to: `npm run sounds -- KQ_UI_Deny` one of them, `npm run sounds` all,
 * with a page on which to play them and one picture of them all.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { whole_soundcfg } from '../game/config/whole_soundcfg';
import { sounds } from '../game/sounds/recipes';
import { createSoundList, type FoundSound } from '../platform/audio/soundList';
import { synthesise } from '../platform/audio/synthesiser';
import { openBrowser } from './browser';
import { silent, spectrogramOf } from './sounds/spectrogram';

const rate = 48000;
const folder = 'build/sounds';
const list = createSoundList(sounds);

/** States may follow the name, as in "Play_KQ_Player_Footstep_Level0:Grass". */
function find(name: string): FoundSound | null {
  const [event, ...states] = name.split(':');
  return list.find(event, (group) => states.find((state) => list.knows(group, state)));
}

function write(event: string, { sound }: FoundSound): { name: string; picture: string; frames: number } {
  const channels = synthesise(sound, rate);
  const name = event.replace(/[:/]/g, ' ');
  writeFileSync(`${folder}/${name}.wav`, wavOf(channels, sound.loop && sound.seconds < 5 ? 3 : 1));
  const frames = spectrogramOf(
    channels.map((channel) => channel.subarray(0, 3 * rate)),
    rate,
  );
  const picture = Buffer.from(frames.flatMap((frame) => frame.map((dB) => 255 * (1 - dB / silent))));
  return { name, picture: picture.toString('base64'), frames: frames.length };
}

/** 16 bits a sample; loops are written several times over, so that their seam is heard. */
function wavOf(channels: readonly Float32Array[], times: number): Buffer {
  const samples = channels[0].length * times;
  const frame = 2 * channels.length;
  const file = Buffer.alloc(44 + samples * frame);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(channels.length, 22);
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * frame, 28);
  file.writeUInt16LE(frame, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples * frame, 40);
  for (let i = 0; i < samples; i++) {
    channels.forEach((channel, place) => {
      file.writeInt16LE(Math.round(channel[i % channel.length] * 32767), 44 + i * frame + 2 * place);
    });
  }
  return file;
}

/** Time runs to the right, pitch upwards; a press on a picture plays it. */
function pageOf(pictures: ReturnType<typeof write>[]): string {
  return `<!doctype html><meta charset="utf-8"><title>Sounds</title>
<style>
  body { margin: 12px; background: #14181c; color: #eef; font: 11px sans-serif; }
  main { display: grid; grid-template-columns: repeat(8, 1fr); gap: 10px 12px; }
  button { all: unset; cursor: pointer; overflow-wrap: anywhere; }
  canvas { display: block; height: 51px; image-rendering: pixelated; background: #000; }
</style>
<main></main>
<script>
for (const { name, picture, frames } of ${JSON.stringify(pictures)}) {
  const button = document.createElement('button');
  const canvas = document.createElement('canvas');
  const strengths = Uint8Array.from(atob(picture), (sign) => sign.charCodeAt(0));
  const bands = strengths.length / frames;
  canvas.width = frames;
  canvas.height = bands;
  canvas.style.width = Math.min(200, 4 * frames) + 'px';
  const pen = canvas.getContext('2d');
  strengths.forEach((strength, i) => {
    pen.fillStyle = 'hsl(' + (260 - strength) + ' 90% ' + strength / 4 + '%)';
    pen.fillRect(Math.floor(i / bands), bands - 1 - (i % bands), 1, 1);
  });
  button.append(canvas, name);
  button.onclick = () => new Audio(encodeURIComponent(name) + '.wav').play();
  document.querySelector('main').append(button);
}
</script>`;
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
  await page.goto(`file://${process.cwd()}/${folder}/index.html`);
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
