import { audioOut } from "./audioOut";
import { SoundChannel } from "./SoundChannel";

/** The part of a file that plays, in seconds. */
export interface Span {
  start: number;
  length: number;
}

/** What is quieter at the front of a file comes from its packing. */
const SILENCE = 0.01;

/** A sound in memory. It can play on many channels at once. */
export class Sound {
  constructor(
    private readonly buffer: AudioBuffer,
    private readonly span: Span,
  ) {}

  /** Reads any file that the browser can play. The promise fails when it can't. */
  static async decode(file: Uint8Array): Promise<Sound> {
    // Decoding takes its buffer away, so it gets a copy.
    const buffer = await audioOut.context.decodeAudioData(file.slice().buffer);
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

/** Music tells in a tag at its front where it goes round without a seam. */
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
