export const RATE = 22_050;

/** Sound that is mixed note by note. What runs over the end goes on at the start: loops have no seam. */
export class Tape {
  private readonly samples: Float32Array;

  constructor(seconds: number) {
    this.samples = new Float32Array(Math.round(seconds * RATE));
  }

  add(note: Float32Array, atSeconds: number, volume = 1): void {
    const { samples } = this;
    let at = Math.round(atSeconds * RATE) % samples.length;
    for (const value of note) {
      samples[at] = (samples[at] ?? 0) + value * volume;
      at = (at + 1) % samples.length;
    }
  }

  /** Adds an echo, which gets quieter each time. */
  echo(seconds: number, share: number): void {
    const { samples } = this;
    const delay = Math.round(seconds * RATE);
    // The second round brings the answers from the end of a loop to its start.
    for (let i = delay; i < samples.length + delay; i++) {
      const at = i % samples.length;
      samples[at] = (samples[at] ?? 0) + (samples[(i - delay) % samples.length] ?? 0) * share;
    }
  }

  /** The finished sound: its highest wave reaches `peak`, of 1, unless a phone already plays it as loud as `enough`. */
  mixed(peak: number, enough = Number.POSITIVE_INFINITY): Float32Array {
    const highest = this.samples.reduce((most, value) => Math.max(most, Math.abs(value)), 1e-6);
    const share = Math.min(peak / highest, enough / loudness(this.samples));
    return this.samples.map((value) => value * share);
  }
}

/** Filters what lies below some 200 Hz, which fades on a phone's loudspeaker. */
const BASS = 0.055;
/** The ear sums up loudness over a tenth of a second. */
const GATHERED = 1 / (0.1 * RATE);

/** How loud a phone plays a sound at its loudest moment. */
export function loudness(sound: Float32Array): number {
  let [low, lower, power, most] = [0, 0, 0, 0];
  for (const value of sound) {
    low += (value - low) * BASS;
    lower += (value - low - lower) * BASS;
    power += ((value - low - lower) ** 2 - power) * GATHERED;
    most = Math.max(most, power);
  }
  return Math.sqrt(most);
}
