import type { MessageCodec } from "./MessageCodec";
import { WireWriter } from "./WireWriter";

/** Marker (8 bits), message id (16) and body length (32), big-endian. */
export const HEAD_SIZE = 7;
const MARKER = 1;

export class FrameWriter {
  private readonly writer = new WireWriter();

  constructor(private readonly codec: MessageCodec) {}

  /** The frame of one message; its bytes are used again for the next one. */
  write(id: number, name: string, message: object): Uint8Array<ArrayBuffer> {
    const { writer } = this;
    writer.pos = HEAD_SIZE;
    this.codec.encode(name, message, writer);
    const frame = writer.written;
    const head = new DataView(frame.buffer);
    head.setUint8(0, MARKER);
    head.setInt16(1, id);
    head.setInt32(3, frame.length - HEAD_SIZE);
    return frame;
  }
}
