export class ByteUtils {
  /** The bits of a number from `shift` on. */
  static readBit(value: number, shift = 0, width = 4): number {
    return (value >> shift) & ((1 << width) - 1);
  }
}
