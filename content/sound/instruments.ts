import { RATE } from "./Tape";

/** How an instrument rings: its overtones by number and strength, and how fast they die away. */
interface Instrument {
  readonly overtones: readonly [ratio: number, strength: number][];
  readonly decay: number;
  /** Higher overtones die earlier by this much. */
  readonly damping: number;
  /** The pitch falls back to its own after the attack: a bent string, the skin of a drum. */
  readonly bend: number;
  /** Seconds until it is at its loudest. */
  readonly attack?: number;
  /** How far the pitch trembles. */
  readonly vibrato?: number;
}

const instruments = {
  zither: {
    overtones: [1, 2, 3, 4, 5, 6].map((ratio) => [ratio, 1 / ratio ** 1.3]),
    decay: 1.9,
    damping: 1.1,
    bend: 0.006,
  },
  flute: {
    overtones: [
      [1, 1],
      [2, 0.3],
      [3, 0.12],
      [4, 0.04],
    ],
    decay: 1.9,
    damping: 0.15,
    bend: -0.008,
    attack: 0.09,
    vibrato: 0.006,
  },
  chime: {
    overtones: [
      [1, 1],
      [2.76, 0.5],
      [5.4, 0.25],
    ],
    decay: 4,
    damping: 1.5,
    bend: 0,
  },
  wood: {
    overtones: [
      [1, 1],
      [2.4, 0.5],
    ],
    decay: 38,
    damping: 20,
    bend: 0.1,
  },
  /** The drum's skin sounds far above its tone, too, since small loudspeakers can't play the tone itself. */
  drum: {
    overtones: [
      [1, 0.8],
      [1.6, 0.5],
      [3.1, 0.5],
      [4.3, 0.5],
      [6.7, 0.5],
      [9.2, 0.4],
      [13.1, 0.2],
    ],
    decay: 9,
    damping: 2,
    bend: 0.5,
  },
  /** So many overtones that none is heard: powder that goes off. */
  blast: {
    overtones: Array.from({ length: 150 }, (_, i) => [1 + 60 * ((i * i * 0.618) % 1) ** 2, 1]),
    decay: 8,
    damping: 0.2,
    bend: 0.5,
  },
} as const satisfies Record<string, Instrument>;

export type InstrumentName = keyof typeof instruments;

const ATTACK_SECONDS = 0.004;
const VIBRATO_SPEED = 5.4;
const SILENCE = 0.002;
const BEND_FADE = 30;

const played = new Map<string, Float32Array>();

/** One note; `pitch` counts half tones, 69 is the a of 440 Hz. */
export function play(name: InstrumentName, pitch: number): Float32Array {
  const key = `${name} ${pitch}`;
  const note = played.get(key) ?? ring(name, pitch);
  played.set(key, note);
  return note;
}

function ring(name: InstrumentName, pitch: number): Float32Array {
  const instrument: Instrument = instruments[name];
  const { overtones, decay, damping, bend, attack = ATTACK_SECONDS, vibrato = 0 } = instrument;
  const frequency = 440 * 2 ** ((pitch - 69) / 12);
  const length = Math.round((-Math.log(SILENCE) / decay) * RATE);
  const note = new Float32Array(length);
  for (const [ratio, strength] of overtones) {
    if (frequency * ratio > RATE / 2) continue;
    const fade = decay + damping * (ratio - 1);
    const fadeStep = Math.exp(-fade / RATE);
    const bendStep = Math.exp(-BEND_FADE / RATE);
    let [phase, loudness, bent] = [0, strength, bend];
    for (let i = 0; i < length; i++) {
      const tremble = vibrato && vibrato * Math.sin((2 * Math.PI * VIBRATO_SPEED * i) / RATE);
      phase += (2 * Math.PI * frequency * ratio * (1 + bent + tremble)) / RATE;
      note[i] = (note[i] ?? 0) + loudness * Math.sin(phase);
      loudness *= fadeStep;
      bent *= bendStep;
    }
  }
  const rise = attack * RATE;
  for (let i = 0; i < rise; i++) note[i] = ((note[i] ?? 0) * i) / rise;
  return note;
}
