import type { ByteReader } from "../../../platform/bytes/ByteReader";
import { Proto } from "../../bus/Proto";

const HIGH = 2 ** 32;

/** A message from a server in the compact format of the scene engine. */
export abstract class Socket_toc extends Proto {
  /** The number of the message. */
  pack_id = 0;

  abstract decode(bytes: ByteReader): void;

  override toString(): string {
    return `【消息号：${this.pack_id}】${this.constructor.name}`;
  }

  protected readLong64(bytes: ByteReader): number {
    return bytes.int32() * HIGH + (bytes.int32() >>> 0);
  }

  protected readLong48(bytes: ByteReader): number {
    return bytes.int16() * HIGH + (bytes.int32() >>> 0);
  }

  protected readLong24(bytes: ByteReader): number {
    return (bytes.int8() << 16) | (bytes.int16() & 0xffff);
  }

  /** Reads a number that follows the kind of its length; 0 for an unknown kind. */
  protected readDynamicValue(bytes: ByteReader): number {
    const kind = bytes.int8();
    if (kind === 1) return bytes.int16();
    if (kind === 2) return bytes.int32();
    if (kind === 3) return this.readLong24(bytes);
    return kind === 4 ? this.readLong48(bytes) : 0;
  }

  protected readPositiveInt(bytes: ByteReader): number {
    return readGroups(bytes, 5) | 0;
  }

  protected readPositiveLong(bytes: ByteReader): number {
    return readGroups(bytes, 7);
  }
}

/** Seven bits a byte, the lowest first; the top bit tells that more follow. */
function readGroups(bytes: ByteReader, most: number): number {
  let value = 0;
  for (let i = 0; i < most; i++) {
    const byte = bytes.int8();
    value += (byte & 127) * 2 ** (7 * i);
    if (byte >= 0) break;
  }
  return value;
}
