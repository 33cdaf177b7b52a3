const utf8 = new TextDecoder();

// Most texts are short and many come again: those last read are kept by the hash of their bytes.
const LONG_TEXT = 200;
const SLOTS = 4096;
const units = new Uint16Array(LONG_TEXT);
const kept: string[] = new Array(SLOTS).fill("");

function decodeText(bytes: Uint8Array, start: number, end: number): string {
  if (end === start) return "";
  if (end - start > LONG_TEXT) return utf8.decode(bytes.subarray(start, end));
  let count = 0;
  let hash = 0;
  for (let i = start; i < end; ) {
    let unit = bytes[i++] as number;
    if (unit >= 0x80) {
      if (unit < 0xe0) unit = ((unit & 0x1f) << 6) | ((bytes[i++] as number) & 0x3f);
      else if (unit < 0xf0) {
        unit =
          ((unit & 0x0f) << 12) | (((bytes[i++] as number) & 0x3f) << 6) | ((bytes[i++] as number) & 0x3f);
      } else return utf8.decode(bytes.subarray(start, end));
    }
    units[count++] = unit;
    hash = (Math.imul(hash, 31) + unit) | 0;
  }
  const slot = (hash ^ (hash >>> 12)) & (SLOTS - 1);
  const last = kept[slot] as string;
  if (last.length === count) {
    let same = 0;
    while (same < count && last.charCodeAt(same) === units[same]) same++;
    if (same === count) return last;
  }
  const text = String.fromCharCode.apply(null, units.subarray(0, count) as unknown as number[]);
  kept[slot] = text;
  return text;
}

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
