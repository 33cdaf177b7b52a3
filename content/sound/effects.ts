import { type InstrumentName, play } from "./instruments";
import { RATE, Tape } from "./Tape";

/** An instrument, how long after one another its notes come, and their pitches; 0 is a rest. */
export type Voice = readonly [instrument: InstrumentName, gapSeconds: number, ...pitches: number[]];

const tap: readonly Voice[] = [["wood", 0, 81]];
const hammering: readonly Voice[] = [
  ["wood", 0.13, 62, 62, 67],
  ["drum", 0.26, 43, 48],
];

const effects: Readonly<Record<string, readonly Voice[]>> = {
  click: tap,
  return: [["zither", 0.07, 72, 67]],
  putdown: [
    ["drum", 0, 52],
    ["wood", 0.05, 69, 62],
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
  /** A ship's bell: her goods are aboard, or she is back. */
  dingdanwancheng: [
    ["chime", 0.22, 72, 72],
    ["chime", 0.5, 79, 84],
  ],
  /** A troublemaker does mischief, and hops away. */
  daodan1: [["wood", 0.07, 74, 79, 72]],
  daodan2: [["wood", 0.05, 84, 88]],
  /** Tea for two. */
  yuehui: [
    ["flute", 0.3, 74, 79, 76],
    ["zither", 0.15, 55, 62, 67, 69, 74],
    ["chime", 0.9, 79, 91],
  ],
  /** Wishes turn into light, fall into the water and rise as fireworks. */
  xuyuanchi: [
    ["chime", 0.13, 72, 74, 79, 81, 84, 86, 91],
    ["zither", 0.27, 0, 0, 0, 0, 55, 60, 67],
    ["drum", 2.1, 0, 38],
    ["chime", 2.15, 0, 67],
    ["drum", 1.85, 0, 0, 50],
    ["chime", 1.9, 0, 0, 84],
    ["drum", 2, 0, 0, 48],
    ["chime", 2.1, 0, 0, 91],
    ["chime", 2.25, 0, 0, 96],
  ],
  /** A bolt is drawn, a door creaks. */
  jianyu2: [
    ["wood", 0.16, 69, 76],
    ["drum", 0, 45],
    ["flute", 0.5, 62, 67],
  ],
  /** Drums call to the races. */
  chongbanghuodong: [
    ["drum", 0.14, 43, 43, 50, 43, 50],
    ["flute", 0.2, 67, 74, 79],
    ["chime", 0.7, 55, 79],
  ],
  /** The newspaper is called out; a page is turned. */
  wangguotebao1: [
    ["chime", 0.16, 74, 74, 79],
    ["wood", 0.16, 62, 62, 67],
  ],
  wangguotebao2: [
    ["wood", 0.03, 88, 84, 81, 86],
    ["zither", 0.1, 74],
  ],
  /** A bow before the best. */
  mobai: [
    ["chime", 0, 55],
    ["zither", 0.12, 67, 74, 79],
    ["chime", 0.5, 79],
  ],
  fail: [
    ["zither", 0.18, 62, 57],
    ["drum", 0.36, 38, 33],
  ],
  vs: [
    ["drum", 0.13, 40, 40, 36],
    ["chime", 0.26, 55, 62],
  ],
  hit: [
    ["drum", 0, 48],
    ["wood", 0, 52],
  ],
  /** The blow of each calling, and the bomb. */
  fightbook: [
    ["wood", 0.05, 76, 72],
    ["drum", 0.05, 50],
  ],
  fightsickle: [
    ["chime", 0, 62],
    ["drum", 0, 48],
  ],
  fightswa: [
    ["wood", 0.04, 84, 84, 79],
    ["drum", 0.08, 48],
  ],
  fightdrug: [
    ["chime", 0.05, 91, 86, 79],
    ["drum", 0.1, 45],
  ],
  fightaxe: [
    ["chime", 0, 50],
    ["drum", 0.04, 43, 38],
  ],
  fightboom: [["blast", 0.05, 38, 33]],
  /** A storyteller's block comes down on the table. */
  gavel: [["wood", 0.01, 76, 69, 64]],
  support: [
    ["drum", 0.12, 50, 50, 55],
    ["zither", 0.24, 67, 74, 79],
  ],
  /** An enemy comes up the road, and flies off it. */
  boss2: [["drum", 0.16, 45, 45, 40]],
  kick: [
    ["drum", 0, 40],
    ["zither", 0.05, 67, 74, 81, 86],
  ],
  event: [["zither", 0.08, 74, 79]],
  train: [
    ["wood", 0.06, 67, 62],
    ["chime", 0.1, 79],
  ],
  /** In the mine: a pick, a cannon, what breaks; something valuable shows, and is the player's. */
  mining: [
    ["chime", 0, 67],
    ["wood", 0, 50],
    ["drum", 0.03, 45],
  ],
  miningRocket: [
    ["drum", 0.06, 48, 43],
    ["blast", 0, 33],
  ],
  miningBomb: [
    ["blast", 0.04, 35, 28],
    ["wood", 0.05, 69, 76, 72, 67],
  ],
  wkshow: [["chime", 0.06, 86, 91]],
  wkjl: [
    ["zither", 0.05, 74, 79, 86],
    ["chime", 0.12, 91],
  ],
  /** Wheels and ropes let the shaft down. */
  mapMove: [["wood", 0.11, 67, 69, 67, 69, 67, 69]],
  cilun: [["chime", 0.09, 62, 64, 62, 64, 62, 64, 62]],
  house: hammering,
  buildup: hammering,
  buildmix: [...hammering, ["chime", 0.2, 67, 79, 84]],
  buildfail: [["drum", 0.14, 45, 38]],
  /** Stonework for the prison's yard. */
  jianyu3: hammering,
  ship: [
    ["wood", 0.16, 50, 48],
    ["zither", 0.2, 62, 67],
  ],
  /** Hands are taken on. */
  employee2: [
    ["wood", 0.08, 72, 76],
    ["zither", 0.1, 74],
  ],
  /** A hero rises above himself, and wins another star. */
  tupo: [
    ["drum", 0.16, 43, 43],
    ["zither", 0.07, 67, 74, 79, 86, 91],
    ["chime", 0.3, 79, 91],
  ],
  guestbreak: [
    ["drum", 0.12, 43, 50],
    ["chime", 0.1, 72, 76, 79, 84, 88],
    ["zither", 0.3, 60, 72, 84],
  ],
  graduation: [
    ["zither", 0.12, 67, 72, 76, 79],
    ["chime", 0.48, 84],
  ],
  /** The feast begins. */
  yanhui1: [
    ["flute", 0.16, 74, 79, 81],
    ["drum", 0.24, 50, 55],
  ],
  /** The war begins, and its result. */
  zhengzhan1: [["drum", 0.18, 43, 43, 48, 43, 48]],
  zhengzhan2: [
    ["drum", 0.12, 40, 40, 45],
    ["chime", 0.36, 62],
  ],
};

const LONGEST_NOTE_SECONDS = 1;
const FADE_SECONDS = 0.15;
/** Effects play ten times as loud as the music, and several at once; these are their limits. */
const PEAK = 0.5;
const LOUDNESS = 0.07;
const EVERYDAY_LOUDNESS = 0.05;
/** Effects that are heard all the time, and so are quieter. */
const everyday = new Set(["click", "return"]);

export const soundNames: readonly string[] = Object.keys(effects);

/** The sound of an effect. Names without an entry sound like a tap. */
export const effect = (name: string): Float32Array =>
  perform(effects[name] ?? tap, everyday.has(name) ? EVERYDAY_LOUDNESS : LOUDNESS);

export function perform(voices: readonly Voice[], loudness = LOUDNESS): Float32Array {
  const notes = voices.flatMap(([instrument, gap, ...pitches]) =>
    pitches.flatMap((pitch, i) =>
      pitch ? [{ at: i * gap, sound: shortened(play(instrument, pitch)) }] : [],
    ),
  );
  const tape = new Tape(Math.max(...notes.map(({ at, sound }) => at + sound.length / RATE)));
  for (const { at, sound } of notes) tape.add(sound, at);
  return tape.mixed(PEAK, loudness);
}

/** Long notes end softly. */
function shortened(note: Float32Array): Float32Array {
  const length = LONGEST_NOTE_SECONDS * RATE;
  if (note.length <= length) return note;
  const fade = FADE_SECONDS * RATE;
  return note.slice(0, length).map((value, i) => value * Math.min(1, (length - i) / fade));
}
