import { type Matrix, Mesh, MeshGeometry, Texture } from "pixi.js";
import { Display } from "../display/Display";
import type { Action, Slot } from "./format";
import { type Colour, colourAt, type Skeleton } from "./Skeleton";

interface Hold {
  moved: Matrix;
  /** For each point, or one for all. */
  strength: number | readonly number[];
}

const colour: Colour = { tint: 0, alpha: 1 };

/** One picture of a figure, bent by its bones. */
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
    const { uvs, indices } = grid(slot);
    const [x, y, width, height] = slot.box;
    this.atRest = uvs.map((share, i) => (i & 1 ? y + share * height : x + share * width));
    this.mesh = new Mesh({ geometry: new MeshGeometry({ positions: this.atRest.slice(), uvs, indices }) });
    this.node.addChild(this.mesh);
  }

  set picture(value: Texture | null) {
    this.mesh.texture = value ?? Texture.EMPTY;
    this.visible = !!value;
  }

  draw(action: Action | undefined, seconds: number): void {
    colourAt(action, this.slot.name, seconds, colour);
    this.tint = colour.tint;
    this.alpha = colour.alpha;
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
    // The same array again tells the renderer that its content has changed.
    geometry.positions = positions;
  }

  override dispose(): void {
    this.mesh.geometry.destroy();
    this.mesh.destroy();
    super.dispose();
  }
}

/** Points evenly over the picture, row by row, and two triangles for each cell between them. */
function grid({ columns, rows }: Slot): { uvs: Float32Array; indices: Uint32Array } {
  const uvs: number[] = [];
  const indices: number[] = [];
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) {
      uvs.push(column / columns, row / rows);
      if (row === rows || column === columns) continue;
      const corner = row * (columns + 1) + column;
      const below = corner + columns + 1;
      indices.push(corner, corner + 1, below, corner + 1, below + 1, below);
    }
  }
  return { uvs: new Float32Array(uvs), indices: new Uint32Array(indices) };
}
