import type { NodeOptions } from "./format";

export type Fill = NonNullable<NodeOptions["fill"]>;
export type Slice = readonly [left: number, top: number, right: number, bottom: number];

/** Corners in design pixels, the same corners as shares of the picture, and the triangles between them. */
export interface Patches {
  positions: Float32Array;
  uvs: Float32Array;
  indices: Uint32Array;
}

const grid = new Uint32Array(54);
for (let cell = 0, i = 0; cell < 9; cell++) {
  const corner = Math.floor(cell / 3) * 4 + (cell % 3);
  for (const step of [0, 1, 4, 1, 5, 4]) grid[i++] = corner + step;
}

/** If stretched by more, a middle grows from its centre alone, so that no trace of the packing grows with it. */
const MOST_STRETCHED = 2;
const CENTRE = 1;

/** The borders keep their width, unless there isn't even room for them. */
export function slicePatches(
  width: number,
  height: number,
  pictureWidth: number,
  pictureHeight: number,
  [leftBorder, top, rightBorder, bottom]: Slice,
): Patches {
  const middle = pictureWidth - leftBorder - rightBorder;
  const isFar = width - leftBorder - rightBorder > middle * MOST_STRETCHED;
  const kept = isFar ? Math.max(0, (middle - CENTRE) / 2) : 0;
  const [left, right] = [leftBorder + kept, rightBorder + kept];
  const shrink = Math.min(1, width / (left + right || 1), height / (top + bottom || 1));
  const across = [0, left * shrink, width - right * shrink, width];
  const down = [0, top * shrink, height - bottom * shrink, height];
  const u = [0, left / pictureWidth, 1 - right / pictureWidth, 1];
  const v = [0, top / pictureHeight, 1 - bottom / pictureHeight, 1];
  const positions = new Float32Array(32);
  const uvs = new Float32Array(32);
  for (let i = 0; i < 16; i++) {
    positions[i * 2] = across[i & 3] as number;
    positions[i * 2 + 1] = down[i >> 2] as number;
    uvs[i * 2] = u[i & 3] as number;
    uvs[i * 2 + 1] = v[i >> 2] as number;
  }
  return { positions, uvs, indices: grid };
}

const CORNERS = 7;
const fan = new Uint32Array((CORNERS - 2) * 3);
for (let i = 0; i < CORNERS - 2; i++) fan.set([0, i + 1, i + 2], i * 3);

/** The part of a picture that is filled: from one side on, or around the centre from the top on. */
export function fillPatches(
  width: number,
  height: number,
  { method, amount, clockwise = true }: Fill,
): Patches {
  const part = Math.max(0, Math.min(1, amount));
  const uvs =
    method === "ring" ? ringCorners(part, width, height) : barCorners(part, method === "horizontal");
  if (!clockwise) {
    const side = method === "vertical" ? 1 : 0;
    for (let i = side; i < uvs.length; i += 2) uvs[i] = 1 - (uvs[i] as number);
  }
  const positions = uvs.map((value, i) => value * (i & 1 ? height : width));
  return { positions, uvs, indices: fan };
}

/** Gives every fill the same number of corners, so that a moving one keeps its place in the batch. */
function padded(corners: number[]): Float32Array {
  const result = new Float32Array(CORNERS * 2);
  for (let i = 0; i < result.length; i++) {
    result[i] = corners[i] ?? (corners[corners.length - 2 + (i & 1)] as number);
  }
  return result;
}

const barCorners = (part: number, across: boolean) =>
  padded(across ? [0, 0, part, 0, part, 1, 0, 1] : [0, 0, 1, 0, 1, part, 0, part]);

function ringCorners(part: number, width: number, height: number): Float32Array {
  const full = Math.PI * 2;
  const end = part * full;
  const corner = Math.atan2(width, height);
  const angles = [corner, Math.PI - corner, Math.PI + corner, full - corner].filter((angle) => angle < end);
  const corners = [0.5, 0.5];
  for (const angle of [0, ...angles, end]) {
    // The corner lies on the side of the picture that is nearer in this direction.
    const x = Math.sin(angle) / width;
    const y = -Math.cos(angle) / height;
    const reach = 0.5 / Math.max(Math.abs(x), Math.abs(y));
    corners.push(0.5 + x * reach, 0.5 + y * reach);
  }
  return padded(corners);
}
