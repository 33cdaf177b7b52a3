const utf8 = new TextEncoder();

/** Writes what ByteReader reads. */
export class ByteWriter {
  private bytes = new Uint8Array(1024);
  private view = new DataView(this.bytes.buffer);
  private length = 0;

  int8(value: number): this {
    const at = this.take(1);
    this.view.setInt8(at, value);
    return this;
  }

  int16(value: number): this {
    const at = this.take(2);
    this.view.setInt16(at, value);
    return this;
  }

  int32(value: number): this {
    const at = this.take(4);
    this.view.setInt32(at, value);
    return this;
  }

  float64(value: number): this {
    const at = this.take(8);
    this.view.setFloat64(at, value);
    return this;
  }

  text(value: string): this {
    const encoded = utf8.encode(value);
    if (encoded.length > 0xffff) throw new RangeError(`text of ${encoded.length} bytes; 65535 is the most`);
    const at = this.take(2 + encoded.length);
    this.view.setUint16(at, encoded.length);
    this.bytes.set(encoded, at + 2);
    return this;
  }

  toBytes(): Uint8Array {
    return this.bytes.slice(0, this.length);
  }

  private take(count: number): number {
    const at = this.length;
    this.length += count;
    if (this.length > this.bytes.length) {
      const grown = new Uint8Array(Math.max(this.length, this.bytes.length * 2));
      grown.set(this.bytes);
      this.bytes = grown;
      this.view = new DataView(grown.buffer);
    }
    return at;
  }
}
