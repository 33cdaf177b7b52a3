import { Matrix } from "pixi.js";
import type { Action, BoneKeys, SkeletonFile } from "./format";
import { valueAt } from "./valueAt";

interface Bone {
  name: string;
  parent: Bone | undefined;
  x: number;
  y: number;
  /** Takes points from where they are at rest to where the bone has moved them. */
  moved: Matrix;
}

const still: BoneKeys = {};

/** The bones of a figure and how they stand at a moment of an action. */
export class Skeleton {
  private readonly bones: Bone[] = [];

  constructor(bones: SkeletonFile["bones"]) {
    for (const { name, parent, at } of bones)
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

  /** Without an action the figure is at rest. */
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
