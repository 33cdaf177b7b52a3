import { Texture } from "pixi.js";
import { afterEach, expect, it, vi } from "vitest";
import { resources } from "../platform/resources/Resources";
import { MapLayer } from "./MapLayer";

afterEach(() => vi.restoreAllMocks());

const settled = () => new Promise((resolve) => setTimeout(resolve));

it("asks for each picture in sight once, the nearest first, and a few times for one that doesn't come", async () => {
  const asked: string[] = [];
  vi.spyOn(resources, "load").mockImplementation((async (url: string) => {
    const name = url.replace(/.*\/(.*)\.jpg/, "$1");
    asked.push(name);
    if (name === "3_2") throw new Error("gone");
    return Texture.WHITE;
  }) as typeof resources.load);
  const layer = new MapLayer();
  layer.setMapSize(9000, 6800);

  const area = { left: 1600, top: 1300, right: 2500, bottom: 2900 };
  for (let i = 0; i < 5; i++) {
    layer.show(area);
    await settled();
  }
  expect(asked.slice(0, 4)).toEqual(["2_2", "2_1", "3_2", "3_1"]);
  expect(asked.slice(4)).toEqual(["3_2", "3_2"]);

  layer.show({ left: 0, top: 0, right: 100, bottom: 100 });
  expect(layer.children.map(({ x, y }) => [x, y])).toEqual([[0, 0]]);
  layer.show(area);
  expect(layer.children).toHaveLength(4);
  expect(asked).toHaveLength(7);
});
