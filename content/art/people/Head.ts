import type { Ramp } from "../look";
import { type Point, radians } from "./curves";
import { contour, grown, type Oval, ovalAt, surface, visible } from "./sections";

export type Eyes = "calm" | "wide" | "narrow" | "sharp" | "laugh" | "down" | "patch";
export type Mouth = "calm" | "firm" | "smile" | "smirk" | "laugh" | "sing" | "lips" | "lipsmile";

/** Everything that makes a face somebody's own. */
export interface Face {
  /** Degrees: `turn` to the right, `nod` down, `tilt` to the right shoulder. */
  turn: number;
  nod: number;
  tilt: number;
  /** Width of the whole face, .92 to 1.16. */
  wide: number;
  /** Shape of the jaw: -.6 pointed to 1 square. */
  jaw: number;
  /** 0 hollow to 1 full. */
  cheek: number;
  /** Height of the lower half, .84 to 1. */
  long: number;
  skin: Ramp;
  hair: Ramp;
  eyes: Eyes;
  eyeSize: number;
  lashes: boolean;
  /** Where the eyes look, from -1 to 1 across the eye. */
  gaze: number;
  /** Thickness of the brows; how stern and how high they are. */
  brow: number;
  browTilt: number;
  browLift: number;
  nose: "small" | "straight" | "hook" | "bulb";
  mouth: Mouth;
  lips: string;
  /** 0 to 1: lines of age. */
  old: number;
  blush: number;
  child: boolean;
}

/** Sections of the face that all people share, from the crown to the chin. */
const common = [
  [-64, 6, 6, -10],
  [-58, 24, 22, -30],
  [-46, 37, 36, -42],
  [-28, 45, 43, -50],
  [-10, 47, 47, -42],
  [4, 45.5, 41, -24],
  [17, 45, 46, -12],
  [30, 42, 44, -10],
  [42, 36, 43, -3],
  [52, 26, 43, 8],
  [59, 15, 41, 18],
  [63.5, 4, 35, 28],
] as const;

/** Sections of the skull below the hair, down to the nape. */
const skull = [
  [-69, 4, 2, -14],
  [-65, 22, 18, -34],
  [-54, 38, 34, -50],
  [-34, 49, 45, -58],
  [-8, 50.5, 47, -58],
  [10, 48, 20, -52],
  [28, 40, -10, -43],
  [44, 32, -18, -36],
] as const;

/** A head around (0, 0), turned, nodding and tilted. Hair and hats stand on its skull. */
export class Head {
  private readonly sin: number;
  /** How much of its width a thing on the brow keeps. */
  readonly cos: number;
  private readonly sections: readonly (readonly [number, number, number, number])[];

  constructor(readonly face: Face) {
    this.sin = Math.sin(radians(face.turn));
    this.cos = Math.cos(radians(face.turn));
    this.sections = ownSections(face);
  }

  /** The side of which we see more. */
  get near(): 1 | -1 {
    return this.face.turn >= 0 ? -1 : 1;
  }
  get far(): 1 | -1 {
    return this.face.turn >= 0 ? 1 : -1;
  }

  /** Where a spot in space lies on the picture. */
  see(a: number, v: number, z: number): Point {
    const { nod, tilt } = this.face;
    const x = a * this.cos + z * this.sin;
    const ahead = z * this.cos - a * this.sin;
    const y = v * Math.cos(radians(nod)) + ahead * Math.sin(radians(nod));
    const [sin, cos] = [Math.sin(radians(tilt)), Math.cos(radians(tilt))];
    return [x * cos - y * sin, x * sin + y * cos];
  }

  /** Half the width of the face at height `v`. */
  half(v: number): number {
    return ovalAt(this.sections, v)[0];
  }

  /** A point of the skin, `a` aside of the middle; `lift` raises it off the skin. */
  on(a: number, v: number, lift = 0): Point {
    return this.see(a, v, surface(ovalAt(this.sections, v), a) + lift);
  }

  /** A point where a lock lies on the face. */
  over = (a: number, v: number): Point => this.on(a, v, 4);

  /** Where the face ends to the left (-1) or the right (1). */
  rim(v: number, to: 1 | -1, grow = 0): Point {
    const [a, z] = contour(grown(ovalAt(this.sections, v), grow), this.sin, this.cos, to);
    return this.see(a, v, z);
  }

  /** Where the hair ends to the left or the right. */
  skull(v: number, to: 1 | -1, grow = 0): Point {
    const [a, z] = contour(grown(this.skullAt(v), grow), this.sin, this.cos, to);
    return this.see(a, v, z);
  }

  private skullAt(v: number): Oval {
    const [half, front, back] = ovalAt(skull, v);
    return [half * this.face.wide, front, back];
  }

  /** The visible half of a level line around the hair, from left to right. */
  brow(v: number, grow: number, steps = 8): Point[] {
    return visible(grown(this.skullAt(v), grow), this.sin, this.cos, steps).map(([a, z]) =>
      this.level(a, v, z),
    );
  }

  /** Part of a level ring around the head, from left to right. */
  ring(v: number, wide: number, deep: number, middle = -4, reach = 90, steps = 8): Point[] {
    return Array.from({ length: steps + 1 }, (_, i) => {
      const angle = radians(-reach + (2 * reach * i) / steps - this.face.turn);
      return this.level(wide * Math.sin(angle), v, middle + deep * Math.cos(angle));
    });
  }

  /** We look a little from above: the near side of a brim hangs lower. */
  private level(a: number, v: number, z: number): Point {
    return this.see(a, v + (z * this.cos - a * this.sin) * 0.15 - 4, z);
  }

  /** The contour of the face below the hair. */
  outline(from = -46): Point[] {
    const levels = this.sections.map(([v]) => v).filter((v) => v >= from);
    return [...levels.map((v) => this.rim(v, 1)), ...levels.toReversed().map((v) => this.rim(v, -1))];
  }
}

/** The common face with somebody's own jaw, cheeks and length. */
function ownSections({ jaw, cheek, long, wide }: Face) {
  return common.map(([v, half, front, back]) => {
    const low = Math.max(0, Math.min(1, (v - 10) / 45));
    const full = cheek - 0.3;
    const width = 1 + jaw * 0.32 * low + full * 0.2 * Math.max(0, 1 - Math.abs(v - 28) / 26);
    const swell = full * 5 * Math.max(0, 1 - Math.abs(v - 26) / 20);
    return [v > 0 ? v * long : v, half * wide * width, front + swell, back] as const;
  });
}
