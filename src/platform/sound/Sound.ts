import { SoundChannel } from "./SoundChannel";

/** The part of a file that plays, in seconds. */
export interface Span {
  start: number;
  length: number;
}

/** Anything quieter than this at the front of a file comes from its packing. */
const SILENCE = 0.01;

/** A sound in memory. It can play on many channels at once. */
export class Sound {
  constructor(
    private readonly buffer: AudioBuffer,
    private readonly span: Span,
  ) {}

  /** Reads any file that the browser can play. The promise fails when it can't. */
  static async decode(file: Uint8Array): Promise<Sound> {
    // Decoded at another rate than the file's own, the sound would take more memory and be no better.
    const decoder = new OfflineAudioContext(1, 1, rateOf(file) ?? 44_100);
    // Decoding takes its buffer away, so it gets a copy.
    const buffer = await decoder.decodeAudioData(file.slice().buffer);
    return new Sound(buffer, loopOf(file) ?? heardOf(buffer));
  }

  /** In seconds. */
  get length(): number {
    return this.span.length;
  }

  /** Plays from a position in seconds, `times` times; 0 repeats for ever. */
  play(from = 0, times = 1): SoundChannel {
    return new SoundChannel(this.buffer, this.span, from, times);
  }
}

const MP3_RATES = [44_100, 48_000, 32_000];
/** How often a file's rate is halved, by the version that it names. */
const MP3_HALVINGS = [2, Number.NaN, 1, 0];

/** The rate of an MP3 file, in samples a second. */
function rateOf(file: Uint8Array): number | undefined {
  const hasTag = String.fromCharCode(...file.subarray(0, 3)) === "ID3";
  const front = hasTag ? file.subarray(6, 10).reduce((size, seven) => size * 128 + seven, 0) + 10 : 0;
  const [sync, version = 0, rate = 0] = file.subarray(front, front + 3);
  if (sync !== 0xff || version < 0xe0) return undefined;
  const samples = (MP3_RATES[(rate >> 2) & 3] ?? Number.NaN) / 2 ** (MP3_HALVINGS[(version >> 3) & 3] ?? 0);
  return samples || undefined;
}

/** The part of a piece of music that repeats without a seam, as a tag at the front of the file tells it. */
function loopOf(file: Uint8Array): Span | undefined {
  const front = String.fromCharCode(...file.subarray(0, 100));
  const [, start, length] = /^ID3.*\0loop\0([\d.]+) ([\d.]+)/s.exec(front) ?? [];
  return start && length ? { start: Number(start), length: Number(length) } : undefined;
}

function heardOf(buffer: AudioBuffer): Span {
  const first = buffer.getChannelData(0).findIndex((value) => Math.abs(value) > SILENCE);
  const start = Math.max(0, first) / buffer.sampleRate;
  return { start, length: buffer.duration - start };
}
