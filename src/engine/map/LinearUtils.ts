import { headingOf } from "../../platform/display/geometry";

/** Facings run clockwise: 0 up, 1 up-right, 2 right … 7 up-left. Each sector includes the angle it begins at. */
const sectors: readonly [fromDegrees: number, facing: number][] = [
  [157, 2],
  [112, 1],
  [67, 0],
  [22, 7],
  [-22, 6],
  [-67, 5],
  [-112, 4],
  [-157, 3],
];

export class LinearUtils {
  /** The facing of somebody at the first point who looks at the second. */
  static getCharDir(x: number, y: number, targetX: number, targetY: number): number {
    const degrees = headingOf(x - targetX, y - targetY);
    for (const [from, facing] of sectors) if (degrees >= from) return facing;
    return 2;
  }
}
