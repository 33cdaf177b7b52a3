import { Texture } from "pixi.js";
import { afterEach, expect, it, vi } from "vitest";
import { resources } from "../platform/resources/Resources";
import { MapLayer } from "./MapLayer";

afterEach(() => vi.restoreAllMocks());

it("asks for the pictures in sight, the nearest first, and lets go those far away", () => {
  const nameOf = (url: string) => url.replace(/.*\/(.*)\.jpg/, "$1");
  const asked: string[] = [];
  const released: string[] = [];
  vi.spyOn(resources, "load").mockImplementation((async (url: string) => {
    asked.push(nameOf(url));
    return Texture.WHITE;
  }) as typeof resources.load);
  vi.spyOn(resources, "release").mockImplementation((url) => void released.push(nameOf(url)));
  const layer = new MapLayer();
  layer.setMapSize(9000, 6800);

  const area = { left: 1600, top: 1300, right: 2500, bottom: 2900 };
  layer.show(area);
  expect(asked).toEqual(["2_2", "2_1", "3_2", "3_1"]);

  layer.show({ left: 800, top: 100, right: 900, bottom: 200 });
  expect(layer.children.map(({ x, y }) => [x, y])).toEqual([[750, 0]]);
  expect(released.sort()).toEqual(["2_2", "3_1", "3_2"]);
  layer.show(area);
  expect([layer.children.length, asked.slice(5)]).toEqual([4, ["2_2", "3_2", "3_1"]]);
});
