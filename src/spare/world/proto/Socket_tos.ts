import { ByteWriter } from "../../../platform/bytes/ByteWriter";
import { Proto } from "../../bus/Proto";

const HIGH = 2 ** 32;

/** A message for a server in the compact format of the scene engine. */
export abstract class Socket_tos extends Proto {
  /** The number of the message. */
  pack_id = 0;
  protected readonly bytes = new ByteWriter();

  encode(): Uint8Array {
    return this.bytes.toBytes();
  }

  override toString(): string {
    return `【消息号：${this.pack_id}】${this.constructor.name}`;
  }

  protected writeBoolean(value: boolean): void {
    this.bytes.int8(value ? 1 : 0);
  }

  protected writeBytes(bytes: Uint8Array): void {
    for (const byte of bytes) this.bytes.int8(byte);
  }

  /** From 0 to 2^53. */
  protected writeLong(value: number): void {
    this.bytes.int32(Math.floor(value / HIGH)).int32(value % HIGH);
  }
}
