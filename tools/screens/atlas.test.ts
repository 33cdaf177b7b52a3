import { expect, test } from "vitest";
import type { Part } from "../../content/art/parts";
import { packAtlas } from "./atlas";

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
  ]);
  const { pixels, pictures } = await packAtlas(parts);
  const at = (x: number, y: number) => [
    ...pixels.data.subarray((y * pixels.width + x) * 4, (y * pixels.width + x) * 4 + 4),
  ];
  const colours = { red: [255, 0, 0, 128], green: [0, 255, 0, 128], blue: [0, 0, 255, 128] };
  for (const [name, colour] of Object.entries(colours)) {
    const { frame, resolution } = pictures[name] ?? { frame: [0, 0, 0, 0] };
    const [x, y, width, height] = frame;
    expect([width, height]).toEqual([(parts.get(name)?.width ?? 0) * 2, (parts.get(name)?.height ?? 0) * 2]);
    expect(resolution).toBe(2);
    for (const corner of [
      at(x - 1, y - 1),
      at(x + width, y - 1),
      at(x - 1, y + height),
      at(x + width, y + height),
    ])
      expect(corner).toEqual(colour);
  }
});

test("a large background is drawn less finely than the signs beside it", async () => {
  const { pictures } = await packAtlas(
    new Map([
      ["ground", plain(750, 500, "#123456")],
      ["sign", plain(50, 50, "#fff")],
    ]),
  );
  expect(pictures.ground?.resolution).toBeUndefined();
  expect(pictures.sign?.resolution).toBe(2);
});
