/** The page on which all sounds are seen and played. */

export interface SoundPicture {
  /** Also that of its file. */
  name: string;
  /** In base64: a byte for each band of each frame. */
  picture: string;
  frames: number;
}

/** Time runs to the right, pitch upwards; a press on a picture plays it. */
export function pageOf(pictures: SoundPicture[]): string {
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
