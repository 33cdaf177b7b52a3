import { expect, it } from "vitest";
import type { SkeletonFile } from "../../../src/platform/skeleton/format";
import { skeletonFile } from ".";

/** What the graphics of small phones hold. */
const LARGEST_PICTURE = 4096;

const file = (name: string) => skeletonFile(`resource/assets/spine/${name}`) as { text: string; svg: string };

it.each([
  { who: "a grown-up", name: "hero_2001", pictures: ["body", "lids", "joy", "lead", "near"] },
  {
    who: "a player, who can be talked down",
    name: "player_skin_1",
    pictures: ["body", "lids", "joy", "dismay", "lead", "near"],
  },
  { who: "a child", name: "boy_1_1", pictures: ["body", "lids", "joy", "lead", "near"] },
  {
    who: "a pet",
    name: "pet_6001",
    pictures: ["tail", "body", "toy", "limb", "breast", "head", "lids"],
  },
  { who: "a wild beast", name: "beast_3", pictures: ["tail", "raised", "trunk", "head", "startled", "held"] },
  {
    who: "a boss",
    name: "Boss_ShiTouRen",
    pictures: ["raised", "trunk", "planted", "shoulders", "head", "startled"],
  },
])("makes $who of pictures that lie on the page and are held at every point", ({ name, pictures }) => {
  const [, ...size] = /width="(\d+)" height="(\d+)"/.exec(file(`${name}.png`).svg) ?? [];
  const [right = 0, bottom = 0] = size.map(Number);
  expect(Math.max(right, bottom)).toBeLessThanOrEqual(LARGEST_PICTURE);
  const [page, ...boxes] = file(`${name}.atlas`).text.split("\n");
  expect(page).toBe(`${name}.png`);
  expect(boxes.map((line) => line.split(" ")[0])).toEqual(pictures);
  for (const line of boxes) {
    const [x = 0, y = 0, width = 0, height = 0] = line.split(" ").slice(1).map(Number);
    expect(x + width <= right && y + height <= bottom, line).toBe(true);
  }

  const { slots, skins }: SkeletonFile = JSON.parse(file(`${name}.json`).text);
  expect(slots.map((slot) => skins.default?.[slot.name])).toEqual(pictures);
  for (const { held, mesh } of slots) {
    const holds = Object.values(held) as number[][];
    for (let point = 0; point * 2 < (mesh?.points.length ?? 0); point++)
      expect(holds.reduce((sum, hold) => sum + (hold[point] ?? 0), 0)).toBeCloseTo(1, 2);
  }
});
