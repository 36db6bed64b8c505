/** A sound as a file that every player knows, 16 bits a sample, so many times over. */
export function wavOf(channels: readonly Float32Array[], rate: number, times: number): Buffer {
  // Counted for one channel, over all repeats; the first channel's length stands for the others.
  const samples = channels[0].length * times;
  // Two bytes for each channel: 4 in stereo, so 192000 bytes a second at a rate of 48000.
  const frame = 2 * channels.length;
  const file = Buffer.alloc(44 + samples * frame);
  file.write('RIFF', 0);
  // The size leaves out the first 8 bytes, the tag and this field.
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
      // The remainder begins the sound anew at each repeat. Samples must stay within -1 and 1, for
      // a number beyond 16 bits makes the write throw.
      file.writeInt16LE(Math.round(channel[i % channel.length] * 32767), 44 + i * frame + 2 * place);
    });
  }
  return file;
}
