import { expect, test } from "vitest";
import type { Part } from "../../content/art/parts";
import type { PictureData } from "../../src/platform/kit/format";
import { drawPage, packAtlas } from "./atlas";

const plain = (width: number, height: number, colour: string): Part => ({
  width,
  height,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="${width}" height="${height}" fill="${colour}" fill-opacity=".5"/></svg>`,
});

test("pictures lie apart, in their own colours, with their edges repeated around them", async () => {
  const parts = new Map([
    ["red", plain(30, 10, "#ff0000")],
    ["green", plain(20, 20, "#00ff00")],
    ["blue", plain(7, 33, "#0000ff")],
    ["alsoRed", plain(30, 10, "#ff0000")],
  ]);
  const { pages, pictures } = packAtlas(parts);
  const page = await drawPage(pages[0] as (typeof pages)[0]);
  const at = (x: number, y: number) => [
    ...page.data.subarray((y * page.width + x) * 4, (y * page.width + x) * 4 + 4),
  ];
  const colours = { red: [128, 0, 0, 128], green: [0, 128, 0, 128], blue: [0, 0, 128, 128] };
  for (const [name, colour] of Object.entries(colours)) {
    const { frame, resolution = 1 } = pictures[name] as PictureData;
    const [x, y, width, height] = frame;
    const { width: designed, height: high } = parts.get(name) as Part;
    expect([width / resolution, height / resolution].map(Math.floor)).toEqual([designed, high]);
    for (const corner of [
      at(x - 1, y - 1),
      at(x + width, y - 1),
      at(x - 1, y + height),
      at(x + width, y + height),
    ])
      expect(corner).toEqual(colour);
  }
  expect(pictures.alsoRed).toEqual(pictures.red);
});

test("what is seen first lies on pages of its own, and what one panel shows on one page", () => {
  const names = Array.from({ length: 40 }, (_, i) => `p${i}`);
  const parts = new Map(names.map((name, i) => [name, plain(200, 200 + i, "#123456")]));
  const { pages, pictures } = packAtlas(parts, ([name = ""]) => ({
    rank: name === "p7" ? 0 : 1,
    company: `panel${Number(name.slice(1)) % 8}`,
  }));
  expect(pages[0]?.cells.map(({ part }) => part)).toEqual([parts.get("p7")]);
  const pageOf = (name: string) => pictures[name]?.page ?? 0;
  expect(pageOf("p7")).toBe(0);
  for (const name of names.slice(8)) expect(pageOf(name)).toBe(pageOf(`p${(Number(name.slice(1)) % 8) + 8}`));
  for (const { width, height, cells } of pages) {
    const filled = cells.reduce((sum, cell) => sum + cell.width * cell.height, 0);
    expect(filled / (width * height)).toBeGreaterThan(0.8);
    expect(width * height).toBeLessThan(1.3e6);
  }
});
