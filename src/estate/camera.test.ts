import { expect, it } from "vitest";
import { cameraTo } from "./camera";

const stage = { width: 750, height: 1334 };
const map = { width: 9000, height: 6800 };

it.each([
  ["the middle", [4000, 3000, 1, 0], [-3625, -2333]],
  ["the left edge", [100, 3000, 1, 0], [0, -2333]],
  ["the lower right corner", [8990, 6790, 1, 0], [-8250, -5466]],
  ["above a panel", [4000, 3000, 1, 200], [-3625, -2533]],
  ["above a panel, where the upper bars leave room", [4000, 3000, 1.5, 200], [-5625, -4166.5]],
  ["the upper left corner of a larger map", [200, 300, 1.5, 0], [0, -116.5]],
  ["a smaller map", [4000, 3000, 0.5, 0], [-1625, -499.5]],
  ["the right edge of a smaller map", [8990, 3000, 0.5, 0], [-3750, -499.5]],
] as const)("shows %s", (_, [x, y, scale, lift], [left, top]) => {
  expect(cameraTo(x, y, scale, stage, map, lift)).toEqual({ x: left, y: top });
});
