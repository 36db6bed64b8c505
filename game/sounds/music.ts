/** The music, composed in the language of the recipes: eight bars that go round, and the slogan's jingle. */

/** Semitones from A4, the root first. */
type Chord = readonly number[];

const minor = (root: number): Chord => [root, root + 3, root + 7];
const major = (root: number): Chord => [root, root + 4, root + 7];
/** The same note between G3 and F sharp 4, so that chords follow each other in small steps. */
const near = (note: number) => ((((note + 14) % 12) + 12) % 12) - 14;
const hertz = (note: number) => Math.round(4400 * 2 ** (note / 12)) / 10;

interface Song {
  beatsPerMinute: number;
  /** The root of its minor key. */
  root: number;
  drum: boolean;
  /** Beats from the start at which a bell sounds, each with its place in the chord of that moment. */
  bells: readonly (readonly [beat: number, step: number])[];
}

const bells: Song['bells'] = [
  [0, 2],
  [3, 1],
  [6.5, 0],
  [8, 1],
  [11, 2],
  [16, 0],
  [18.5, 2],
  [22, 1],
  [24, 2],
  [27, 0],
  [29.5, 1],
];

function compose({ beatsPerMinute, root, drum, bells }: Song): string {
  const beat = 60000 / beatsPerMinute;
  const chords = [minor(root), major(root - 4), major(root + 3), major(root - 2)];
  const at = (beats: number) => `@${Math.round(beats * beat)}`;
  const held = Math.round(8 * beat);
  const layers = chords.flatMap((chord, place) => [
    // Each note twice, a little apart in pitch and place: that makes the chord wide and calm.
    ...chord.flatMap((note) => [
      `S${hertz(near(note))}:${held}${at(place * 8)}%22<50`,
      `T${hertz(near(note) + 0.06)}:${held}${at(place * 8)}%12>50`,
    ]),
    drum
      ? `w${hertz(near(chord[0]) - 12)}:${beat / 2}x16/${beat / 2}${at(place * 8)}%35`
      : `S${hertz(near(chord[0]) - 12)}:${held}${at(place * 8)}%30`,
  ]);
  for (const [beats, step] of bells) {
    const chord = chords[Math.floor(beats / 8)];
    layers.push(`t${hertz(chord[step] + 12)}:1800${at(beats)}%16${beats % 2 ? '<30' : '>30'}`);
  }
  if (drum) {
    layers.push(`s110-45:180x32/${beat}%70`, `n1800:110x16/${2 * beat}${at(1)}%22`);
    layers.push(`h7000:35x32/${beat}${at(0.5)}%12`);
  }
  return `${layers.join('+')} /${Math.round(32 * beat)}`;
}

export const music = `
KQ_
  BGM1_Loop  ${compose({ beatsPerMinute: 80, root: 0, drum: false, bells })}
  BGM2_Loop  ${compose({ beatsPerMinute: 120, root: 5, drum: true, bells: [] })}
  BGM3_Loop  ${compose({ beatsPerMinute: 120, root: 7, drum: true, bells: [] })}
  BGM4_Loop  ${compose({ beatsPerMinute: 120, root: -2, drum: true, bells: [] })}
# Low, so that every step stays audible over it.
  BGM_MAP2   S55:12000~0.25+S82.5:12000~0.5%60+L110:12000~0.17%50 /12000
music/
  K1_UI_slogan.mp3  t440:900%60<40+t523:900@180%60>40+t659:900@360%60<40+t880:1900@540+S220:2300@540%40+S330:2300@540%30 =3000
`;
