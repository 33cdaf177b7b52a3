import { expect, it } from "vitest";
import type { SheetDescription } from "../../../src/platform/display/ClipFactory";
import { clipFile } from ".";

const file = (name: string) => Buffer.from(clipFile(`resource/assets/effect/${name}`)?.make() ?? []);

it("describes frames that lie on their sheet, whatever the scale", () => {
  for (const name of ["finger", "buildUpLvl", "appointment"]) {
    const sheet = file(`${name}.png`);
    const size = [sheet.readUInt32BE(16), sheet.readUInt32BE(20)] as const;
    const { clips: described } = JSON.parse(file(`${name}.json`).toString()) as SheetDescription;
    const last = described[name]?.frames.at(-1);
    if (!last) throw new Error(`${name}: no frames`);
    const [x, y, width, height] = last.box;
    expect(last.box.every(Number.isInteger), name).toBe(true);
    expect(x + width <= size[0] && y + height <= size[1] && size[1] <= 4096, name).toBe(true);
  }
});

it("makes only what it knows", () => {
  expect(clipFile("resource/assets/effect/unknown.png")).toBeUndefined();
});
