import { type Matrix, Mesh, MeshGeometry, Texture } from "pixi.js";
import { Display } from "../display/Display";
import type { Action, Colour, Keys, Mesh as MeshShape, Slot } from "./format";
import type { Skeleton } from "./Skeleton";
import { valueAt } from "./valueAt";

interface Hold {
  moved: Matrix;
  /** How strongly the bone holds each point, or one number for all points. */
  strength: number | readonly number[];
}

const plain: MeshShape = { points: [0, 0, 1, 0, 1, 1, 0, 1], triangles: [0, 1, 2, 2, 3, 0] };
const white: Colour<never> = {};

/** One picture of a figure, moved and bent by its bones. */
export class SlotRenderer extends Display {
  private readonly mesh: Mesh<MeshGeometry>;
  private readonly atRest: Float32Array;
  private readonly holds: Hold[] = [];

  constructor(
    private readonly slot: Slot,
    skeleton: Skeleton,
  ) {
    super();
    this.name = slot.name;
    if (slot.blend) this.blendMode = slot.blend;
    for (const [name, strength] of Object.entries(slot.held)) {
      const bone = skeleton.bone(name);
      if (bone) this.holds.push({ moved: bone.moved, strength });
    }
    const { points, triangles } = slot.mesh ?? plain;
    const [x, y, width, height] = slot.box;
    this.atRest = Float32Array.from(points, (share, i) =>
      i & 1 ? y + (1 - share) * height : x + share * width,
    );
    const geometry = new MeshGeometry({
      positions: this.atRest.slice(),
      uvs: new Float32Array(points),
      indices: new Uint32Array(triangles),
    });
    this.mesh = new Mesh({ geometry, texture: Texture.WHITE });
    this.node.addChild(this.mesh);
  }

  set picture(value: Texture | null) {
    if (this.slot.clips) return;
    this.mesh.texture = value ?? Texture.EMPTY;
    this.visible = !!value;
  }

  draw(action: Action | undefined, seconds: number): void {
    if (!this.visible) return;
    this.colour(action?.colours?.[this.slot.name] ?? white, seconds);
    const { atRest } = this;
    const { geometry } = this.mesh;
    const { positions } = geometry;
    positions.fill(0);
    for (const { moved, strength } of this.holds) {
      const { a, b, c, d, tx, ty } = moved;
      for (let i = 0; i < positions.length; i += 2) {
        const share = typeof strength === "number" ? strength : (strength[i >> 1] ?? 0);
        if (!share) continue;
        const x = atRest[i] as number;
        const y = atRest[i + 1] as number;
        positions[i] = (positions[i] as number) + share * (a * x + c * y + tx);
        positions[i + 1] = (positions[i + 1] as number) + share * (b * x + d * y + ty);
      }
    }
    // Setting the same array again tells the renderer that its content has changed.
    geometry.positions = positions;
  }

  private colour(keys: Colour<Keys>, seconds: number): void {
    const { red, green, blue, alpha } = this.slot.colour ?? white;
    this.tint =
      (byteAt(keys.red, seconds, red) << 16) |
      (byteAt(keys.green, seconds, green) << 8) |
      byteAt(keys.blue, seconds, blue);
    this.alpha = valueAt(keys.alpha, seconds, alpha ?? 1);
  }

  override dispose(): void {
    this.mesh.geometry.destroy();
    this.mesh.destroy();
    super.dispose();
  }
}

const byteAt = (keys: Keys | undefined, seconds: number, atRest = 1) =>
  Math.round(255 * valueAt(keys, seconds, atRest));
