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

  /** The room answers, each time more quietly. */
  echo(seconds: number, share: number): void {
    const { samples } = this;
    const delay = Math.round(seconds * RATE);
    // The second round brings the answers from the end of a loop to its start.
    for (let i = delay; i < samples.length + delay; i++) {
      const at = i % samples.length;
      samples[at] = (samples[at] ?? 0) + (samples[(i - delay) % samples.length] ?? 0) * share;
    }
  }

  /** Its loudest moment reaches `peak`, of 1. */
  mixed(peak: number): Float32Array {
    const loudest = this.samples.reduce((most, value) => Math.max(most, Math.abs(value)), 1e-6);
    return this.samples.map((value) => (value / loudest) * peak);
  }
}
