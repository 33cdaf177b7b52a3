import { longFor } from "./longIds";

const TEXT = new TextEncoder();
const WORD = 0x1_0000_0000;

/** Writes Protocol Buffers values into one buffer that grows and is used again. */
export class WireWriter {
  pos = 0;
  private bytes = new Uint8Array(1024);
  private view = new DataView(this.bytes.buffer);

  /** What was written so far; valid until the next write. */
  get written(): Uint8Array<ArrayBuffer> {
    return this.bytes.subarray(0, this.pos);
  }

  int32(value: number): void {
    if (value >= 0) this.varint(value, 0);
    else this.varint(value, -1);
  }

  int64(value: number): void {
    const whole = Math.trunc(value);
    this.varint(whole % WORD, Math.floor(whole / WORD));
  }

  numberedId(value: number): void {
    const long = longFor(value);
    if (long === undefined) this.int64(value);
    else this.long(long);
  }

  id(value: string | number): void {
    const number = Number(value);
    if (Number.isSafeInteger(number)) this.int64(number);
    else this.long(BigInt(value));
  }

  private long(value: bigint): void {
    this.varint(Number(value & 0xffff_ffffn), Number(value >> 32n));
  }

  double(value: number): void {
    this.room(8);
    this.view.setFloat64(this.pos, value, true);
    this.pos += 8;
  }

  text(value: string): void {
    this.room(value.length * 3 + 5);
    const start = this.begin();
    this.pos += TEXT.encodeInto(value, this.bytes.subarray(this.pos)).written;
    this.finish(start);
  }

  /** Starts a part that carries its length in front; `finish` takes what this returns. */
  begin(): number {
    this.room(1);
    return this.pos++;
  }

  finish(start: number): void {
    const size = this.pos - start - 1;
    let extra = 0;
    for (let rest = size >>> 7; rest; rest >>>= 7) extra++;
    if (extra) {
      this.room(extra);
      this.bytes.copyWithin(start + 1 + extra, start + 1, this.pos);
    }
    this.pos = start;
    this.varint(size, 0);
    this.pos += size;
  }

  private varint(low: number, high: number): void {
    this.room(10);
    low |= 0;
    high |= 0;
    while (high || low & ~0x7f) {
      this.bytes[this.pos++] = (low & 0x7f) | 0x80;
      low = (low >>> 7) | (high << 25);
      high >>>= 7;
    }
    this.bytes[this.pos++] = low;
  }

  private room(size: number): void {
    if (this.pos + size <= this.bytes.length) return;
    const grown = new Uint8Array(2 * (this.pos + size));
    grown.set(this.bytes);
    this.bytes = grown;
    this.view = new DataView(grown.buffer);
  }
}
