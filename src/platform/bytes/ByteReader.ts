import { decodeText } from "./decodeText";

/** Reads big-endian values one after another. Reading past the end throws a RangeError. */
export class ByteReader {
  position = 0;
  private view: DataView;

  constructor(private bytes: Uint8Array) {
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  }

  get remaining(): number {
    return this.bytes.length - this.position;
  }

  int8(): number {
    const value = this.view.getInt8(this.position);
    this.position += 1;
    return value;
  }

  int16(): number {
    const value = this.view.getInt16(this.position);
    this.position += 2;
    return value;
  }

  int32(): number {
    const value = this.view.getInt32(this.position);
    this.position += 4;
    return value;
  }

  float64(): number {
    const value = this.view.getFloat64(this.position);
    this.position += 8;
    return value;
  }

  /** UTF-8 text after its byte count, an unsigned 16-bit number. */
  text(): string {
    const start = this.position + 2;
    const end = start + this.view.getUint16(this.position);
    if (end > this.bytes.length) {
      throw new RangeError(
        `text of ${end - start} bytes at ${start} runs past the end at ${this.bytes.length}`,
      );
    }
    this.position = end;
    return decodeText(this.bytes, start, end);
  }
}
