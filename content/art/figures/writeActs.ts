import { ByteWriter } from "../../../src/platform/bytes/ByteWriter";

const ORIGIN = 400;
/** The greatest width of a sheet. Phones take no larger pictures than 4096. */
const WIDEST = 2048;

/** An act whose frames fill its sheets row by row, all of one size. */
export interface DrawnAct {
  frames: number;
  /** 1 for a body that looks the same from everywhere. */
  dirs: 1 | 8;
  /** How often an effect plays; -1 for ever. */
  replay: number;
  /** Milliseconds a frame. */
  speed: number;
  size: readonly [width: number, height: number];
  /** The point of a frame at which the figure stands. */
  foot: readonly [x: number, y: number];
}

export function gridOf({ frames, size }: DrawnAct): { columns: number; rows: number } {
  const columns = Math.min(frames, Math.floor(WIDEST / size[0]));
  return { columns, rows: Math.ceil(frames / columns) };
}

/** The act data of a part, as the client reads them. */
export function writeActs(partName: string, acts: Record<string, DrawnAct>): Uint8Array {
  const entries = Object.entries(acts);
  const writer = new ByteWriter().int16(1).text(partName).int16(entries.length);
  for (const [name, act] of entries) {
    const { frames, dirs, replay, speed, size, foot } = act;
    const { columns } = gridOf(act);
    writer.text(name).int8(dirs).int16(frames).int16(replay).int16(100).int16(speed);
    for (let i = 0; i < frames; i++) writer.int32(0);
    for (let dir = 0; dir < dirs; dir++) {
      writer.int32(0).int32(0);
      for (let i = 0; i < frames; i++) {
        writer.int16((i % columns) * size[0]).int16(Math.floor(i / columns) * size[1]);
        writer.int16(size[0]).int16(size[1]);
        writer.int16(ORIGIN - foot[0]).int16(ORIGIN - foot[1]);
      }
    }
  }
  return writer.toBytes();
}
