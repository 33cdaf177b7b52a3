import { type InstrumentName, play } from "./instruments";
import { RATE, Tape } from "./Tape";

/** An instrument, how long after one another its notes come, and their pitches. */
type Voice = readonly [instrument: InstrumentName, gapSeconds: number, ...pitches: number[]];

const tap: readonly Voice[] = [["wood", 0, 81]];
const hammering: readonly Voice[] = [
  ["wood", 0.13, 62, 62, 67],
  ["drum", 0.26, 43, 48],
];

const effects: Readonly<Record<string, readonly Voice[]>> = {
  click: tap,
  return: [["zither", 0.07, 72, 67]],
  putdown: [
    ["drum", 0, 45],
    ["wood", 0, 57],
  ],
  guestup: [
    ["zither", 0.08, 67, 69, 72, 74, 79],
    ["chime", 0.32, 55, 91],
  ],
  skillup: [
    ["zither", 0.06, 62, 67, 69, 74],
    ["chime", 0.12, 74, 79, 86],
  ],
  reward: [["chime", 0.09, 79, 84, 88]],
  task: [["zither", 0.09, 74, 79, 81]],
  win: [
    ["zither", 0.11, 67, 72, 74, 79, 84],
    ["drum", 0.44, 43, 48],
    ["chime", 0.44, 60, 84],
  ],
  fail: [
    ["zither", 0.18, 62, 57],
    ["drum", 0.36, 38, 33],
  ],
  vs: [
    ["drum", 0.13, 40, 40, 36],
    ["chime", 0.26, 43, 50],
  ],
  hit: [
    ["drum", 0, 47],
    ["wood", 0, 52],
  ],
  house: hammering,
  buildup: hammering,
  buildmix: [...hammering, ["chime", 0.2, 67, 79, 84]],
  buildfail: [["drum", 0.14, 45, 38]],
};

const LONGEST_NOTE_SECONDS = 1;
const FADE_SECONDS = 0.15;
/** They play ten times as loud as the music. */
const PEAK = 0.35;

/** Those without an entry sound like a tap. */
export function effect(name: string): Uint8Array {
  const notes = (effects[name] ?? tap).flatMap(([instrument, gap, ...pitches]) =>
    pitches.map((pitch, i) => ({ at: i * gap, sound: shortened(play(instrument, pitch)) })),
  );
  const tape = new Tape(Math.max(...notes.map(({ at, sound }) => at + sound.length / RATE)));
  for (const { at, sound } of notes) tape.add(sound, at);
  return tape.toFile(PEAK);
}

/** Long notes end softly. */
function shortened(note: Float32Array): Float32Array {
  const length = LONGEST_NOTE_SECONDS * RATE;
  if (note.length <= length) return note;
  const fade = FADE_SECONDS * RATE;
  return note.slice(0, length).map((value, i) => value * Math.min(1, (length - i) / fade));
}
