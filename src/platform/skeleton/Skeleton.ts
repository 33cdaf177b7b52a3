import { Matrix } from "pixi.js";
import type { Action, BoneKeys, ColourKeys, Keys, SkeletonFile } from "./format";

interface Bone {
  name: string;
  parent: Bone | undefined;
  x: number;
  y: number;
  /** From the figure at rest to the figure as it stands. */
  moved: Matrix;
}

const still: BoneKeys = {};
const white: ColourKeys = {};

/** The bones of a figure and how they stand at a moment of an action. */
export class Skeleton {
  private readonly bones: Bone[] = [];

  constructor(readonly file: SkeletonFile) {
    for (const { name, parent, at } of file.bones)
      this.bones.push({
        name,
        parent: parent === undefined ? undefined : this.bone(parent),
        x: at[0],
        y: at[1],
        moved: new Matrix(),
      });
  }

  bone(name: string): Bone | undefined {
    return this.bones.find((bone) => bone.name === name);
  }

  pose(action: Action | undefined, seconds: number): void {
    for (const { name, parent, x, y, moved } of this.bones) {
      const keys = action?.bones?.[name] ?? still;
      const turn = (valueAt(keys.turn, seconds, 0) * Math.PI) / 180;
      moved
        .identity()
        .translate(-x, -y)
        .scale(valueAt(keys.scaleX, seconds, 1), valueAt(keys.scaleY, seconds, 1))
        .rotate(turn)
        .translate(x + valueAt(keys.x, seconds, 0), y + valueAt(keys.y, seconds, 0));
      if (parent) moved.prepend(parent.moved);
    }
  }
}

export interface Colour {
  tint: number;
  alpha: number;
}

/** The colour of a slot at a moment; opaque white leaves its picture as it is. */
export function colourAt(action: Action | undefined, slot: string, seconds: number, colour: Colour): void {
  const { red, green, blue, alpha } = action?.colours?.[slot] ?? white;
  const part = (keys: Keys | undefined) => Math.round(255 * valueAt(keys, seconds, 1));
  colour.tint = (part(red) << 16) | (part(green) << 8) | part(blue);
  colour.alpha = valueAt(alpha, seconds, 1);
}

function valueAt(keys: Keys | undefined, seconds: number, atRest: number): number {
  if (!keys?.length) return atRest;
  let next = 0;
  while (next < keys.length && (keys[next] as number) <= seconds) next += 2;
  if (next === 0) return keys[1] as number;
  const [from, before] = [keys[next - 2] as number, keys[next - 1] as number];
  if (next === keys.length) return before;
  const [to, after] = [keys[next] as number, keys[next + 1] as number];
  const share = (seconds - from) / (to - from);
  return before + (after - before) * share * share * (3 - 2 * share);
}
