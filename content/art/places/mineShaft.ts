// The mine by lantern light: posts and ropes around the shaft, the wall in it, and the clouds below.
import { shine, stoneEdge } from "../boulders";
import { across, box, cloud, dice, disc, down, lit, put } from "../draw";
import { ramps } from "../look";
import { hollowWall } from "../mineTiles";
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

/** Below the last row, where a tall screen shows it. */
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
