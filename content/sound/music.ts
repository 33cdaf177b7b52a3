import { dice, pick } from "../art/draw";
import { type InstrumentName, play } from "./instruments";
import { Tape } from "./Tape";

/** The five old modes, as half tones above the root. */
const modes = {
  bright: [0, 2, 4, 7, 9],
  open: [0, 2, 5, 7, 10],
  wistful: [0, 3, 5, 8, 10],
  gentle: [0, 2, 5, 7, 9],
  grave: [0, 3, 5, 7, 10],
} as const;

/** Beats of a bar on which something strikes. */
const rhythms = {
  none: [],
  stroll: [["wood", 72, 1, 3]],
  dance: [
    ["drum", 43, 0, 2.5],
    ["wood", 74, 1, 3, 3.5],
  ],
  march: [
    ["drum", 38, 0, 1.5, 2],
    ["drum", 45, 1, 3, 3.5],
  ],
} as const satisfies Record<string, readonly (readonly [InstrumentName, number, ...number[]])[]>;

interface Piece {
  melody: InstrumentName;
  mode: keyof typeof modes;
  /** The lowest note. */
  root: number;
  beatSeconds: number;
  rhythm: keyof typeof rhythms;
}

const piece = (
  melody: InstrumentName,
  mode: Piece["mode"],
  root: number,
  beatSeconds: number,
  rhythm: Piece["rhythm"] = "none",
): Piece => ({ melody, mode, root, beatSeconds, rhythm });

/** The pieces. Their roots give every mode the same notes as effects and voices: those of the bright mode above c. */
const pieces: Readonly<Record<string, Piece>> = {
  "bgm-lingdi": piece("zither", "bright", 48, 0.5, "stroll"),
  "bgm-castle": piece("flute", "gentle", 55, 0.62),
  "bgm-explore": piece("zither", "open", 50, 0.42, "dance"),
  "bgm-shengyan": piece("flute", "bright", 48, 0.4, "dance"),
  "bgm-lueduo": piece("zither", "grave", 45, 0.36, "march"),
  "bgm-xuyuanchi": piece("chime", "gentle", 55, 0.6),
  "bgm-market": piece("zither", "bright", 48, 0.38, "dance"),
  "bgm-gangkoufengyun": piece("flute", "open", 50, 0.46, "dance"),
  jianyu1: piece("flute", "wistful", 40, 0.68),
  "bgm-shop": piece("zither", "gentle", 55, 0.46, "stroll"),
  "bgm-youli": piece("flute", "bright", 48, 0.48, "stroll"),
  "bgm-gujiduobao": piece("zither", "grave", 45, 0.38, "march"),
};
const calm = piece("zither", "gentle", 55, 0.56);

const BARS = 16;
const BEATS = 4;

/** The step of the scale on which each bar rests; the last one leads back to the first. */
const rests = [0, 0, 3, 0, 2, 2, 3, 3, 0, 0, 4, 2, 3, 1, 3, 0];

/** The beats on which the melody moves; two bars in turn make a phrase that comes back. */
const movements = [
  [0, 1, 2, 2.5],
  [0, 1.5, 2],
  [0, 0.5, 1, 2, 3],
  [0, 1, 1.5, 2, 3],
] as const;
const closing = [0, 2] as const;

/** The accompaniment: how far above the rest, on which beat, how loud. */
const chords = [
  [-5, 0, 0.5],
  [2, 1, 0.2],
  [5, 2, 0.24],
  [2, 3, 0.18],
] as const;

export const musicNames: readonly string[] = Object.keys(pieces);

/** A piece that can go round for ever. The same name gives the same melody. */
export function music(name: string): Float32Array {
  const { melody, mode, root, beatSeconds, rhythm } = pieces[name] ?? calm;
  const scale = modes[mode];
  const roll = dice(name);
  // Each verse has a tune of its own, so that one can listen for long.
  const singers: InstrumentName[] = [melody, melody === "flute" ? "zither" : "flute", melody];
  const tape = new Tape(singers.length * BARS * BEATS * beatSeconds);
  const pitch = (step: number) => root + 12 * Math.floor(step / 5) + (scale[((step % 5) + 5) % 5] ?? 0);
  const add = (instrument: InstrumentName, note: number, beat: number, volume: number) =>
    tape.add(play(instrument, note), beat * beatSeconds, volume);

  singers.forEach((singer, verse) => {
    const phrase = [pick(movements, roll()), pick(movements, roll())];
    const steps = Array.from({ length: 10 }, () => Math.floor(roll() * 5) - 2);
    rests.forEach((rest, bar) => {
      const start = (verse * BARS + bar) * BEATS;
      for (const [above, beat, volume] of chords) add("zither", pitch(rest + above), start + beat, volume);
      for (const [instrument, note, ...beats] of rhythms[rhythm])
        for (const beat of beats) add(instrument, note, start + beat, instrument === "drum" ? 0.3 : 0.08);

      // Each bar begins at home and wanders from there, the same way every second time.
      let step = rest + (rest > 2 ? 5 : 10);
      const beats = bar % 4 === 3 ? closing : (phrase[bar % 2] ?? closing);
      beats.forEach((beat, i) => {
        if (i) step = Math.min(14, Math.max(4, step + (steps[(bar % 2) * 5 + i] || 1)));
        add(singer, pitch(step), start + beat, i ? 0.5 : 0.65);
      });
    });
  });
  tape.echo(beatSeconds * 0.75, 0.22);
  return tape.mixed(0.9);
}
