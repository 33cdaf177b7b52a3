import { expect, it } from "vitest";
import { rasterise } from "../raster";
import { part, partNames } from ".";

it.each(partNames())("part %s can be drawn, and stretched where it has borders", (name) => {
  const found = part(name);
  if (!found) throw new Error(`no part ${name}`);
  const png = rasterise(found.svg);
  expect([png.readUInt32BE(16), png.readUInt32BE(20)]).toEqual([found.width, found.height]);
  const [left, top, right, bottom] = found.slice ?? [0, 0, 0, 0];
  expect(left + right).toBeLessThan(found.width);
  expect(top + bottom).toBeLessThan(found.height);
});
