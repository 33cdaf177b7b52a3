import type { Build } from "./builds";
import { type Point, radians } from "./curves";
import { contour, grown, ovalAt, surface, visible } from "./sections";

/** We look a little from above: what is nearer to us sits lower. */
const PITCH = 0.12;
/** Height of the belt, around which the body leans; the legs stay on the floor. */
const HINGE = 130;

interface Stance {
  /** Degrees: to the right. */
  turn: number;
  lean: number;
  /** How far the hips go to the right. */
  sway: number;
}

/** A body from neck to hem, turned and leant. */
export class Trunk {
  private readonly sin: number;
  private readonly cos: number;

  constructor(
    readonly build: Build,
    readonly stance: Stance,
  ) {
    this.sin = Math.sin(radians(stance.turn));
    this.cos = Math.cos(radians(stance.turn));
  }

  /** The side that points away from us, and the one of which we see more. */
  get far(): 1 | -1 {
    return this.stance.turn >= 0 ? 1 : -1;
  }

  get near(): 1 | -1 {
    return this.stance.turn >= 0 ? -1 : 1;
  }

  nearness = (a: number, z: number) => z * this.cos - a * this.sin;

  /** Where a spot in space lies on the picture. */
  see = (a: number, y: number, z: number): Point => {
    const x = a * this.cos + z * this.sin;
    const below = y + this.nearness(a, z) * PITCH - HINGE;
    const bow = this.stance.sway * Math.sin((Math.max(-40, Math.min(340, y)) / 340) * Math.PI);
    const lean = Math.max(0, Math.min(1, 1 - (y - HINGE) / HINGE));
    const sin = Math.sin(radians(this.stance.lean)) * lean;
    const cos = Math.sqrt(1 - sin * sin);
    return [x * cos - below * sin + bow, x * sin + below * cos + HINGE];
  };

  half = (y: number) => this.oval(y)[0];

  private oval(y: number) {
    return ovalAt(this.build.rings, y, 1.6);
  }

  /** A point of the surface, `a` aside of the middle. */
  on = (a: number, y: number, lift = 0): Point => this.see(a, y, surface(this.oval(y), a) + lift);

  /** Where the trunk ends to the left (-1) or the right (1). */
  rim = (y: number, to: 1 | -1, grow = 0): Point => {
    const [a, z] = contour(grown(this.oval(y), grow), this.sin, this.cos, to);
    return this.see(a, y, z);
  };

  /** The half of a level line that we see, from left to right. */
  around = (y: number, grow = 0, steps = 8): Point[] =>
    visible(grown(this.oval(y), grow), this.sin, this.cos, steps).map(([a, z]) => this.see(a, y, z));
}
