export const RATE = 22_050;
const HEADER = 44;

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

  /** As a WAV file; its loudest moment reaches `peak`, of 1. */
  toFile(peak: number): Uint8Array {
    const { samples } = this;
    const loudest = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 1e-6);
    const view = new DataView(new ArrayBuffer(HEADER + samples.length * 2));
    const text = (at: number, word: string) =>
      [...word].forEach((letter, i) => {
        view.setUint8(at + i, letter.charCodeAt(0));
      });
    text(0, "RIFF");
    view.setUint32(4, view.byteLength - 8, true);
    text(8, "WAVEfmt ");
    view.setUint32(16, 16, true); // length of the format
    view.setUint16(20, 1, true); // plain samples
    view.setUint16(22, 1, true); // one channel
    view.setUint32(24, RATE, true);
    view.setUint32(28, RATE * 2, true);
    view.setUint16(32, 2, true);
    view.setUint16(34, 16, true);
    text(36, "data");
    view.setUint32(40, samples.length * 2, true);
    samples.forEach((value, i) => {
      view.setInt16(HEADER + i * 2, (value / loudest) * peak * 0x7fff, true);
    });
    return new Uint8Array(view.buffer);
  }
}
