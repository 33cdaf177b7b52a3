import { HEAD_SIZE } from "./FrameWriter";

/** No message comes near this; a longer one means that the stream is out of step. */
const MAX_BODY_SIZE = 8 * 1024 * 1024;
const MAX_ID = 0x7fff;

/** Reads 16 bits by hand: a `DataView` for each frame would cost as much as a small message. */
const short = (bytes: Uint8Array, at: number) => ((bytes[at] as number) << 8) | (bytes[at + 1] as number);

export type FrameState = "frame" | "partial" | "broken";

/**
 * Cuts a byte stream into frames, however its pieces arrive:
 *
 *     reader.push(data);
 *     while (reader.next() === "frame") decode(reader.id, reader.bytes, reader.start, reader.end);
 *
 * After "broken" nothing that follows can be trusted: connect anew and `clear`.
 */
export class FrameReader {
  /** The frame that `next` found; its body is `bytes` from `start` to `end`, until the next `push`. */
  id = 0;
  start = 0;
  end = 0;
  bytes = new Uint8Array(0);

  private pos = 0;
  private filled = 0;

  push(data: Uint8Array<ArrayBuffer>): void {
    const rest = this.filled - this.pos;
    if (!rest) {
      this.bytes = data;
      this.pos = 0;
      this.filled = data.length;
      return;
    }
    if (this.filled + data.length > this.bytes.length) {
      const larger = new Uint8Array(2 * (rest + data.length));
      larger.set(this.bytes.subarray(this.pos, this.filled));
      this.bytes = larger;
      this.pos = 0;
      this.filled = rest;
    }
    this.bytes.set(data, this.filled);
    this.filled += data.length;
  }

  next(): FrameState {
    const { bytes, pos } = this;
    const start = pos + HEAD_SIZE;
    if (start > this.filled) return "partial";
    const id = short(bytes, pos + 1);
    const size = (short(bytes, pos + 3) << 16) | short(bytes, pos + 5);
    if (id === 0 || id > MAX_ID || size < 0 || size > MAX_BODY_SIZE) return "broken";
    const end = start + size;
    if (end > this.filled) return "partial";
    this.id = id;
    this.start = start;
    this.end = end;
    this.pos = end;
    return "frame";
  }

  clear(): void {
    this.pos = 0;
    this.filled = 0;
  }
}
