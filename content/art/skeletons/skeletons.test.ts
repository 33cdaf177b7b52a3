import { expect, it } from "vitest";
import type { SkeletonFile } from "../../../src/platform/skeleton/format";
import { skeletonFile } from ".";

const file = (name: string) => Buffer.from(skeletonFile(`resource/assets/spine/${name}`)?.make() ?? []);

it.each([
  { who: "a grown-up", name: "hero_2001", pictures: ["body", "arms", "lids"] },
  { who: "a child", name: "boy_1_1", pictures: ["body", "arms", "lids"] },
  { who: "an animal", name: "pet_6001", pictures: ["body"] },
  { who: "a boss", name: "Boss_ShiTouRen", pictures: ["body"] },
])("makes $who of pictures that lie on the page and are held at every point", ({ name, pictures }) => {
  const png = file(`${name}.png`);
  const [page, ...boxes] = file(`${name}.atlas`).toString().split("\n");
  expect(page).toBe(`${name}.png`);
  expect(boxes.map((line) => line.split(" ")[0])).toEqual(pictures);
  for (const line of boxes) {
    const [x = 0, y = 0, width = 0, height = 0] = line.split(" ").slice(1).map(Number);
    expect(x + width <= png.readUInt32BE(16) && y + height <= png.readUInt32BE(20), line).toBe(true);
  }

  const { slots, skins }: SkeletonFile = JSON.parse(file(`${name}.json`).toString());
  expect(slots.map((slot) => skins.default?.[slot.name])).toEqual(pictures);
  for (const { held, mesh } of slots) {
    const holds = Object.values(held) as number[][];
    for (let point = 0; point * 2 < (mesh?.points.length ?? 0); point++)
      expect(holds.reduce((sum, hold) => sum + (hold[point] ?? 0), 0)).toBeCloseTo(1, 2);
  }
});
