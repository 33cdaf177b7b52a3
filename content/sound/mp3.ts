import { createMp3Encoder } from "wasm-media-encoders";
import { RATE } from "./Tape";

/** Added at both ends of a loop: longer than the silence at an MP3's front, which each browser cuts differently. */
const MARGIN_SECONDS = 0.1;

const join = (...parts: Iterable<number>[]) => Uint8Array.from(parts.flatMap((part) => [...part]));
const bytes = (text: string) => Array.from(text, (character) => character.charCodeAt(0));

/** A tag that tells where a sound goes round: its start and length in seconds. `Sound` reads it. */
function loopTag(start: number, length: number): Uint8Array {
  const text = bytes(`\0loop\0${start} ${length}`);
  const frame = [...bytes("TXXX"), 0, 0, 0, text.length, 0, 0, ...text];
  return join(bytes("ID3"), [3, 0, 0, 0, 0, 0, frame.length], frame);
}

/** `bitrate` in kilobits a second: what crackles or hisses needs the higher one. */
export async function toMp3(samples: Float32Array, bitrate: 32 | 48 = 48): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate });
  // The encoder returns the same memory each time, so the first part is copied.
  return join(encoder.encode([samples]).slice(), encoder.finalize());
}

/** Puts the sound's end before it and its start after it: wherever a player begins, it goes round without a seam. */
export async function toLoopingMp3(samples: Float32Array): Promise<Uint8Array> {
  const margin = MARGIN_SECONDS * RATE;
  const whole = new Float32Array(samples.length + 2 * margin);
  whole.set(samples.subarray(-margin));
  whole.set(samples, margin);
  whole.set(samples.subarray(0, margin), margin + samples.length);
  return join(loopTag(MARGIN_SECONDS, samples.length / RATE), await toMp3(whole, 32));
}
