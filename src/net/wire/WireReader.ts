import { doubleFor } from "./longIds";

const TEXT = new TextDecoder();
const SHORT_TEXT = 24;

export const VARINT = 0;
export const FIXED64 = 1;
export const BYTES = 2;
export const FIXED32 = 5;

/** Reads Protocol Buffers values from a part of a byte array. Whatever leaves that part throws a RangeError. */
export class WireReader {
  pos = 0;
  end = 0;
  private bytes: Uint8Array = new Uint8Array(0);
  private low = 0;
  private high = 0;

  open(bytes: Uint8Array, start: number, end: number): void {
    this.bytes = bytes;
    this.pos = start;
    this.end = end;
  }

  /** The lowest 32 bits, signed; longer numbers are read to their end. */
  int32(): number {
    const first = this.pos < this.end ? (this.bytes[this.pos] as number) : 0x80;
    if (first < 0x80) {
      this.pos++;
      return first;
    }
    this.varint();
    return this.low | 0;
  }

  int64(): number {
    this.varint();
    return (this.high | 0) * 0x1_0000_0000 + (this.low >>> 0);
  }

  /** A 64-bit id as a number that no other id has. */
  numberedId(): number {
    const id = this.int64();
    return Number.isSafeInteger(id) ? id : doubleFor(this.long);
  }

  /** A 64-bit id as text, without losing a digit; no id (0) is the empty text. */
  id(): string {
    this.varint();
    if (!this.high) return this.low ? String(this.low >>> 0) : "";
    return String(this.long);
  }

  private get long(): bigint {
    return (BigInt(this.high | 0) << 32n) | BigInt(this.low >>> 0);
  }

  double(): number {
    const { buffer, byteOffset } = this.bytes;
    return new DataView(buffer, byteOffset + this.take(8)).getFloat64(0, true);
  }

  text(): string {
    const size = this.int32();
    const start = this.take(size);
    if (size <= SHORT_TEXT) {
      let text = "";
      for (let at = start; at < this.pos; at++) {
        const byte = this.bytes[at] as number;
        if (byte >= 0x80) break;
        text += String.fromCharCode(byte);
      }
      if (text.length === size) return text;
    }
    return TEXT.decode(this.bytes.subarray(start, this.pos));
  }

  skip(wireType: number): void {
    if (wireType === VARINT) this.varint();
    else if (wireType === BYTES) this.take(this.int32());
    else if (wireType === FIXED32) this.take(4);
    else if (wireType === FIXED64) this.take(8);
    else throw new RangeError(`unknown wire type ${wireType} at byte ${this.pos}`);
  }

  /** Reads the length of a part and tells where that part ends. */
  partEnd(): number {
    const size = this.int32();
    this.pos = this.take(size);
    return this.pos + size;
  }

  /** Moves past `size` bytes and tells where they begin. */
  take(size: number): number {
    const start = this.pos;
    if (size < 0 || size > this.end - start)
      throw new RangeError(`${size} bytes wanted at ${start} of ${this.end}`);
    this.pos = start + size;
    return start;
  }

  private varint(): void {
    let low = 0;
    let high = 0;
    for (let shift = 0; shift < 70; shift += 7) {
      const byte = this.bytes[this.take(1)] as number;
      const bits = byte & 0x7f;
      if (shift < 28) low |= bits << shift;
      else if (shift === 28) {
        low |= bits << 28;
        high = bits >> 4;
      } else high |= bits << (shift - 32);
      if (byte < 0x80) {
        this.low = low;
        this.high = high;
        return;
      }
    }
    throw new RangeError(`endless number at byte ${this.pos}`);
  }
}
