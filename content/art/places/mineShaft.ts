// The mine by lantern light: posts and ropes around the shaft, the wall in it, and the clouds below.
import { shine, stoneEdge } from "../boulders";
import { across, box, cloud, dice, disc, down, line, lit, put, shape } from "../draw";
import { ramps } from "../look";
import { hollowWall } from "../mineTiles";
import { blackStone } from "../motifs/minerals";
import { bystander } from "../people/bystander";
import { change, describe, type Sketch } from "../people/cast/describe";
import { neighbours } from "../people/cast/neighbours";
import { H, lanternBig, W } from "./common";

const { gold } = ramps;

export const wallSize = { width: 660, height: 880 };
export const depthsHeight = 660;

export function pit(): string {
  const rings = Array.from({ length: 16 }, (_, i) => 60 + i * 108);
  const post = (x: number, w: number) =>
    box(x, 0, w, H, 0, across("#d79a5a", "#8a5230@40", "#4a291c"), stoneEdge(4)) +
    rings
      .map(
        (y) =>
          box(x - 4, y, w + 8, 17, 4, lit(gold[0], gold[2], gold[3]), stoneEdge(2.6)) +
          disc(x + w / 2, y + 8, 4, "#fff0b8"),
      )
      .join("");
  return (
    box(0, 0, W, H, 0, down("#6a3a30", "#3c1f2c@50", "#1c0d1c")) +
    shine(180, 120, 420, "#ffb45a", "a0") +
    post(-8, 28) +
    post(682, 66)
  );
}

export const wall = (): string =>
  hollowWall(wallSize.width, wallSize.height, (x, y) => lanternBig(x, y, 0.72, 12));

export const landingHeight = 236;

/** The picture above the first row, seen on tall screens: people who wind up what is found, and who count it. */
export function landing(): string {
  const { width } = wallSize;
  const rail = landingHeight - 46;
  const wood = lit("#e8b070", "#9a5f36", "#5f3722");
  const rope = "#f6dca0";
  const worker = (name: string, holds: Sketch["lead"], x: number, tall: number) => {
    const sketch = change(neighbours[name] as Sketch, { lead: holds, near: "belly" });
    return bystander(describe(sketch, "artisan", 1), [x, landingHeight + 12], tall);
  };
  const legs = [286, 376].map((x) =>
    shape(
      `M${x - 34} ${landingHeight}L${x - 6} 92H${x + 6}L${x + 34} ${landingHeight}H${x + 18}L${x} 124L${x - 18} ${landingHeight}z`,
      wood,
      stoneEdge(3),
    ),
  );
  const coils = Array.from({ length: 9 }, (_, i) => `M${303 + i * 7} 83v28`).join("");
  const stones = [
    [458, -8, 0.72],
    [500, -34, 0.76],
    [528, 0, 0.7],
  ] as const;
  return [
    box(0, 0, width, landingHeight, 0, down("#5a3038", "#8a5040@60", "#6a3a34")),
    ...[130, 560].map((x) => shine(x, 90, 240, "#ffb45a", "c0")),
    ...[-6, 212, 424, 638].map((x) =>
      box(x, 0, 28, landingHeight, 3, across("#c98a52", "#8a5230@50", "#4a291c"), stoneEdge(3)),
    ),
    box(-10, 0, width + 20, 20, 4, wood, stoneEdge(3)),
    ...[50, 262, 608].map((x) => lanternBig(x, 16, 0.56, 8)),
    ...legs,
    box(266, 84, 130, 26, 10, lit("#d79a5a", "#8a5230", "#54301f"), stoneEdge(3)),
    line(coils, "#8a5230", 6) + line(coils, rope, 4.6),
    line(`M331 110V${rail}`, "#2c1a1e", 9) + line(`M331 110V${rail}`, rope, 5),
    ...stones.map(([x, y, scale]) => put(`translate(${x} ${rail - 34 + y}) scale(${scale})`, blackStone())),
    worker("碼頭工頭", "hammer", 136, 204),
    worker("老農", "lantern", 440, 200),
    worker("錢掌櫃", "abacus", 584, 204),
    box(-10, rail, width + 20, 52, 3, wood, stoneEdge(3)),
    line(`M0 ${rail + 22}H${width}`, "#4a2818", 3, 'opacity=".6"'),
    ...[60, 225, 435, 600].map((x) => disc(x, rail + 11, 4, "#fff0b8", stoneEdge(2))),
  ].join("");
}

/** The picture below the last row, seen on tall screens. */
export function depths(): string {
  const roll = dice("below");
  const clouds = Array.from({ length: 42 }, (_, i) => {
    const row = Math.floor(i / 6);
    const x = (i % 6) * 118 - 40 + roll() * 20 + (row % 2) * 58;
    return put(
      `translate(${x} ${row * 92 + 20 + roll() * 14}) scale(${1.05 + roll() * 0.2})`,
      cloud("#5f58a8", 2.6, "#2b285c"),
    );
  });
  return box(0, 0, wallSize.width, depthsHeight, 0, down("#2b2762", "#14123a")) + clouds.join("");
}
