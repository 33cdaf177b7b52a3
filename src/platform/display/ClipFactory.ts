import { getOrMake } from "../util/getOrMake";
import type { ClipFrames } from "./MovieClip";
import { pieceOf, type Texture } from "./Texture";

/** The file beside a sheet, which describes its clips by name. */
export interface SheetDescription {
  clips: Record<
    string,
    {
      frameRate: number;
      frames: {
        /** The rectangle of the sheet. */
        box: [x: number, y: number, width: number, height: number];
        /** Where the corner of the frame stands; 0, 0 when absent. */
        at?: [x: number, y: number];
        /** For how many frames it shows; 1 when absent. */
        hold?: number;
      }[];
    }
  >;
  /** The percentage at which the frames were drawn. */
  scale?: number;
}

/** Clips by name for each sheet, shared by all that play the same effect. */
const made = new WeakMap<Texture, Map<string, ClipFrames>>();

/** Gives the clips of one sheet at a time by name. */
export class ClipFactory {
  private description: SheetDescription | undefined;
  private sheet: Texture | undefined;

  fill(description: SheetDescription, sheet: Texture): void {
    this.description = description;
    this.sheet = sheet;
    if (!made.has(sheet)) made.set(sheet, new Map());
  }

  clear(): void {
    this.description = undefined;
    this.sheet = undefined;
  }

  clip(name: string): ClipFrames | null {
    const { sheet } = this;
    const data = this.description?.clips[name];
    const clips = sheet && made.get(sheet);
    if (!data || !clips) return null;
    return getOrMake(clips, name, () => ({
      frameRate: data.frameRate,
      frames: data.frames.map(({ box, at: [x, y] = [0, 0], hold = 1 }) => ({
        texture: pieceOf(sheet, box),
        x,
        y,
        hold,
      })),
    }));
  }
}
