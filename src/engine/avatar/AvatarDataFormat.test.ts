import { expect, it } from "vitest";
import { writeActs } from "../../../content/art/figures/writeActs";
import { readActs } from "./AvatarDataFormat";

const drawn = { frames: 3, dirs: 8, speed: 90, size: [20, 30], foot: [8, 25] } as const;

it("reads acts, and makes the pose after an attack from its first frame", () => {
  const bytes = writeActs("mid_a", { attack: { ...drawn, replay: 0 }, walk: { ...drawn, replay: -1 } });
  const acts = readActs(bytes, "mid_a");
  const attack = acts.get("attack");
  expect([...acts.keys()]).toEqual(["attack", "walk", "warm"]);
  expect([attack?.replay, attack?.intervalTimes, acts.get("walk")?.replay]).toEqual([1, [90, 90, 90], -1]);
  expect(attack?.dirs[7]?.[2]).toEqual({ box: [40, 0, 20, 30], x: -8, y: -25, texture: null });
  expect(acts.get("warm")).toMatchObject({ sheetAct: "attack", totalFrame: 1, replay: -1 });
});

it("refuses the data of another part", () => {
  expect(() => readActs(writeActs("mid_b", {}), "mid_a")).toThrow("mid_a expected, got mid_b");
});
