import { Texture } from "pixi.js";
import { expect, it } from "vitest";
import type { Bitmap } from "../../../platform/display/Bitmap";
import { Houses } from "./Houses";

const FRAME_MS = 16;
/** Long enough for each house to begin anew at the horizon. */
const FRAMES = 700;

it("shows all houses of each country, and never two alike beside or opposite each other", () => {
  const houses = new Houses();
  const sides = [houses.left, houses.right];
  for (const country of ["spring", "snow", "feast"]) {
    const pictures = [new Texture(), new Texture(), new Texture()];
    const newest = new Set<number>();
    houses.dress(pictures);
    for (let frame = 0; frame < FRAMES; frame++) {
      houses.step(FRAME_MS);
      const [left = [], right = []] = sides.map((side) =>
        side.children.map((house) => pictures.indexOf((house as Bitmap).texture as Texture)),
      );
      newest.add(left[0] ?? -1);
      const isLike = left.some(
        (one, i) => one === right[i] || one === left[i + 1] || right[i] === right[i + 1],
      );
      expect(isLike, `${country}: ${left} | ${right}`).toBe(false);
    }
    expect([...newest].sort()).toEqual([0, 1, 2]);
  }
});
