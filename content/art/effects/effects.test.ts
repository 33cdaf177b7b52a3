import { expect, it } from "vitest";
import type { SheetDescription } from "../../../src/platform/display/ClipFactory";
import { clipFile } from ".";

const file = (name: string) =>
  clipFile(`resource/assets/effect/${name}`) as { text: string; svg: string; scale: number };

it("describes frames that lie on their sheet, whatever the scale", () => {
  for (const name of ["finger", "buildUpLvl", "appointment"]) {
    const { svg, scale } = file(`${name}.png`);
    const [, ...drawn] = /width="(\d+)" height="(\d+)"/.exec(svg) ?? [];
    const [right = 0, bottom = 0] = drawn.map((length) => Number(length) * scale);
    const { clips: described } = JSON.parse(file(`${name}.json`).text) as SheetDescription;
    const last = described[name]?.frames.at(-1);
    if (!last) throw new Error(`${name}: no frames`);
    const [x, y, width, height] = last.box;
    expect(last.box.every(Number.isInteger), name).toBe(true);
    expect(x + width <= right && y + height <= bottom && bottom <= 4096, name).toBe(true);
  }
});

it("makes only what it knows", () => {
  expect(clipFile("resource/assets/effect/unknown.png")).toBeUndefined();
});
