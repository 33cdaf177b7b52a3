import { ByteReader } from "../../platform/bytes/ByteReader";
import type { Texture } from "../../platform/display/Texture";
import { ActConst } from "./ActConst";

/** A frame position of 400 in the file means the point on which the figure stands. */
const ORIGIN = 400;

export interface ActFrame {
  /** Its rectangle in the sheet. */
  box: readonly [x: number, y: number, width: number, height: number];
  /** Its corner, seen from the point on which the figure stands. */
  x: number;
  y: number;
  /** Missing until the sheet has come. */
  texture: Texture | null;
}

/** One act of a part. */
export interface AvatarDataFormat {
  /** The act whose sheets hold the frames. */
  sheetAct: string;
  totalFrame: number;
  /** How often an effect plays: once for 1, else for ever. */
  replay: number;
  /** How long each frame shows, in milliseconds. */
  intervalTimes: readonly number[];
  /** The frames by direction; an act that looks the same from everywhere has one direction. */
  dirs: readonly (readonly ActFrame[])[];
}

/** Reads the acts of a part by their names. */
export function readActs(bytes: Uint8Array, partName: string): Map<string, AvatarDataFormat> {
  const reader = new ByteReader(bytes);
  reader.int16();
  const stored = reader.text();
  if (stored !== partName) throw new Error(`act data of ${partName} expected, got ${stored}`);
  const acts = new Map<string, AvatarDataFormat>();
  for (let left = reader.int16(); left > 0; left--) {
    const name = reader.text();
    const act = readAct(reader, name === ActConst.Warm ? ActConst.Attack : name);
    if (!acts.has(name)) acts.set(name, act);
  }
  const attack = acts.get(ActConst.Attack);
  if (attack && !acts.has(ActConst.Warm)) acts.set(ActConst.Warm, firstFrameOf(attack));
  return acts;
}

function readAct(reader: ByteReader, sheetAct: string): AvatarDataFormat {
  const totalDir = reader.int8();
  const totalFrame = reader.int16();
  const replay = reader.int16() || 1;
  reader.int16(); // the scale at which it was drawn
  const actSpeed = reader.int16();
  const intervalTimes = Array.from({ length: totalFrame }, () => actSpeed + reader.int32());
  const dirs = Array.from({ length: totalDir }, () => {
    const [offsetX, offsetY] = [reader.int32(), reader.int32()];
    return Array.from({ length: totalFrame }, (): ActFrame => {
      const box = [reader.int16(), reader.int16(), reader.int16(), reader.int16()] as const;
      return {
        box,
        x: reader.int16() - ORIGIN + offsetX,
        y: reader.int16() - ORIGIN + offsetY,
        texture: null,
      };
    });
  });
  return { sheetAct, totalFrame, replay, intervalTimes, dirs };
}

const firstFrameOf = (act: AvatarDataFormat): AvatarDataFormat => ({
  ...act,
  totalFrame: 1,
  replay: -1,
  intervalTimes: act.intervalTimes.slice(0, 1),
  dirs: act.dirs.map((frames) => frames.slice(0, 1)),
});
