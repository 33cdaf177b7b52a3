import { Texture } from "pixi.js";
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { resources } from "../resources/Resources";
import { stage } from "../stage/Stage";
import type { NodeOptions } from "./format";
import { Loader } from "./Loader";
import { component, givePackage, node } from "./testPackage";

beforeAll(() =>
  givePackage("Icons", {
    Coin: { kind: "picture", frame: [0, 0, 32, 64] },
    Card: component([node("text", "title")], { size: [20, 40] }),
  }),
);

let loader: Loader;
const log: string[] = [];

beforeEach(() => {
  log.length = 0;
  loader = new Loader();
  loader.setSize(100, 100);
  loader.on("loaded", () => log.push(loader.url));
});
afterEach(() => void vi.restoreAllMocks());

const box = () => {
  const content = loader.children[0];
  return content && [content.x, content.y, content.width * content.scaleX, content.height * content.scaleY];
};

it.each<[NodeOptions["loaderFit"], number[], number[]]>([
  ["none", [34, 18, 32, 64], [40, 30, 20, 40]],
  ["contain", [25, 0, 50, 100], [25, 0, 50, 100]],
  ["cover", [0, -50, 100, 200], [0, -50, 100, 200]],
  ["stretch", [0, 0, 100, 100], [0, 0, 100, 100]],
  ["grow", [0, 0, 32, 64], [0, 0, 20, 40]],
])("fits pictures and components: %s", (loaderFit, picture, card) => {
  loader.apply({ loaderFit, icon: "ui://Icons/Coin" });
  expect(box()).toEqual(picture);
  loader.url = "UI://Icons/Card";
  expect([box(), loader.component?.getChild("title")?.name]).toEqual([card, "title"]);
  loader.url = "ui://Icons/None";
  expect([loader.children, log]).toEqual([[], ["ui://Icons/Coin", "UI://Icons/Card"]]);
});

it("is empty again after a texture that was set directly", () => {
  loader.texture = Texture.WHITE;
  loader.url = "";
  expect(loader.children).toEqual([]);
});

describe("an image that still has to come", () => {
  const arrivals = new Map<string, (texture: Texture | null) => void>();
  const image = new Texture({ source: Texture.WHITE.source });

  beforeEach(() => {
    vi.spyOn(resources, "loadWhile").mockImplementation(
      (_, url) =>
        new Promise((resolve, reject) => {
          arrivals.set(url, (texture) => (texture ? resolve(texture as never) : reject(new Error(url))));
        }),
    );
  });

  it("is dropped when it comes too late", async () => {
    loader.url = "a.png";
    loader.url = "b.png";
    arrivals.get("a.png")?.(image);
    await Promise.resolve();
    expect([loader.texture, log]).toEqual([null, []]);
    arrivals.get("b.png")?.(image);
    await Promise.resolve();
    expect([loader.texture, log]).toEqual([image, ["b.png"]]);
    loader.url = "";
    expect(loader.children).toEqual([]);
  });

  it("leaves the place empty when it fails, and is tried again once it shows", async () => {
    const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
    loader.url = "ui://Icons/Coin";
    loader.url = "c.png";
    arrivals.get("c.png")?.(null);
    await Promise.resolve();
    await Promise.resolve();
    expect([loader.children, log, warn.mock.calls.length]).toEqual([[], ["ui://Icons/Coin"], 1]);
    stage.root.addChild(loader);
    arrivals.get("c.png")?.(image);
    await Promise.resolve();
    expect(loader.texture).toBe(image);
    loader.removeFromParent();
  });
});
