import { audioOut } from "./audioOut";
import { SoundChannel } from "./SoundChannel";

/** A sound in memory. It can play on many channels at once. */
export class Sound {
  constructor(private readonly buffer: AudioBuffer) {}

  /** Reads any file that the browser can play. The promise fails when it can't. */
  static async decode(file: Uint8Array): Promise<Sound> {
    // Decoding takes its buffer away, so it gets a copy.
    return new Sound(await audioOut.context.decodeAudioData(file.slice().buffer));
  }

  /** In seconds. */
  get length(): number {
    return this.buffer.duration;
  }

  /** Plays from a position in seconds, `times` times; 0 repeats for ever. */
  play(from = 0, times = 1): SoundChannel {
    return new SoundChannel(this.buffer, from, times);
  }
}
