import { describe, expect, it } from "vitest";
import { rasterise } from "../raster";
import { standing } from "../town/standing";
import { picture } from ".";

const sizeOf = (png: Buffer) => [png.readUInt32BE(16), png.readUInt32BE(20)];

describe("pictures by path", () => {
  it.each([
    ["image/itemIcon/1002.png", [100, 100]],
    ["image/head/101.png", [140, 140]],
    ["image/head/hero_2001.png", [140, 140]],
    ["image/half/101.png", [340, 546]],
    ["image/full/101.png", [560, 840]],
    ["image/servant/cell/hero_2001.png", [220, 320]],
    ["image/bigBg/WorldBoss_Bg_0.jpg", [750, 1624]],
    ["image/loader/login.png", [750, 1624]],
    ["image/bigBg/map/3_1.jpg", [750, 1000]],
    ["map/road_15_11.png", [80, 60]],
    ["map/fog.png", [80, 60]],
  ])("draws %s", (path, size) => {
    const found = picture(`resource/assets/${path}`);
    expect([found?.width, found?.height]).toEqual(size);
    expect(sizeOf(rasterise(found?.svg ?? ""))).toEqual(size);
  });

  it.each([
    "resource/assets/image/nowhere/1.png",
    "resource/assets/image/head/1.txt",
    "resource/assets/image/bigBg/map/x.jpg",
    "image/head/1.png",
  ])("knows no %s", (path) => expect(picture(path)).toBeUndefined());

  it("tells where a building's footprint lies", () => {
    const { grid, front, width, height } = standing("B_1001");
    expect(grid).toEqual([3, 3]);
    // The lowest corner is in the middle of a square footprint, near the lower edge.
    expect(front[0]).toBeGreaterThan(width * 0.3);
    expect(front[0]).toBeLessThan(width * 0.7);
    expect(height - front[1]).toBeLessThan(20);
  });

  it("shows one person in all sizes, and another for another name", () => {
    const body = (path: string) => picture(`resource/assets/image/${path}.png`)?.svg;
    expect(body("half/7001")).toBe(body("half/7001"));
    expect(body("half/7001")).not.toBe(body("half/7002"));
  });
});
