import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import type { PictureData } from "../kit/format";
import { Picture } from "../kit/Picture";
import { Shape } from "../kit/Shape";
import { givePackage } from "../kit/testPackage";
import { decodePicture } from "../resources/decodePicture";
import { PictureSource } from "../resources/PictureSource";
import { resources } from "../resources/Resources";
import { stage } from "../stage/Stage";
import { colorsAt, openTestScreen } from "../stage/testScreen";
import { RichText } from "../text/RichText";
import { Bitmap } from "./Bitmap";
import { Display } from "./Display";
import { colorMatrix, type Filter, glow } from "./filters";

/** A picture of one colour with clear corners. */
async function give(color: string, size: number): Promise<string> {
  const canvas = new OffscreenCanvas(size, size);
  const context = canvas.getContext("2d") as OffscreenCanvasRenderingContext2D;
  context.fillStyle = color;
  context.fillRect(0, size / 4, size, size / 2);
  context.fillRect(size / 4, 0, size / 2, size);
  return `${URL.createObjectURL(await canvas.convertToBlob())}#.png`;
}

beforeAll(openTestScreen);
beforeEach(() => stage.root.removeChildren());

/** Loads another picture much later, when memory only has room for those in view. */
async function fillMemory(): Promise<void> {
  const { now } = performance;
  vi.spyOn(performance, "now").mockImplementation(() => now.call(performance) + 10_000);
  vi.spyOn(PictureSource, "mostBytes", "get").mockReturnValue(0);
  stage.showFrame(0);
  await resources.load(await give("#0000ff", 40), "image");
  vi.restoreAllMocks();
}

async function showPlate(): Promise<Bitmap> {
  const plate = stage.root.addChild(new Bitmap(await resources.load(await give("#ff0000", 40), "image")));
  plate.width = plate.height = 100;
  plate.setXY(50, 50);
  return plate;
}

it("cuts to the alpha of a picture that arrives late and has any size", async () => {
  const plate = await showPlate();
  const mask = stage.root.addChild(new Bitmap());
  mask.setXY(60, 60);
  mask.width = mask.height = 40;
  plate.mask = mask;
  const shown = () => colorsAt([62, 62], [80, 80], [98, 80], [120, 100]);
  expect(shown()).toBe("- - - -");
  mask.texture = await resources.load(await give("#000000", 8), "image");
  expect(shown()).toBe("- r r -");
  mask.width = mask.height = 80;
  expect(shown()).toBe("- r r r");
  plate.mask = null;
  expect(colorsAt([80, 80])).toBe("r");
});

it("cuts several things by one shape, also after it has moved", async () => {
  const plates = [await showPlate(), await showPlate()];
  plates[1]?.setXY(200, 50);
  const mask = stage.root.addChild(new Shape({ kind: "rect", fill: "#ffffff" }));
  mask.setSize(300, 40);
  for (const plate of plates) plate.mask = mask;
  const shown = () => colorsAt([100, 80], [250, 80], [100, 120], [250, 120]);
  mask.setXY(0, 60);
  expect(shown()).toBe("r r - -");
  mask.setXY(0, 100);
  expect(shown()).toBe("- - r r");
});

it("cuts to a picture that keeps its borders", async () => {
  await givePackage("Masks", { Frame: { kind: "picture", frame: [0, 0, 64, 64], slice: [8, 8, 8, 8] } });
  const plate = await showPlate();
  const frame = stage.root.addChild(new Picture());
  frame.url = "ui://Masks/Frame";
  frame.setXY(50, 90);
  frame.setSize(200, 20);
  plate.mask = frame;
  expect(colorsAt([100, 70], [100, 100], [100, 130])).toBe("- r -");
});

it.each(["picture", "shape"])("cuts to a %s that moved while what it cuts was hidden", async (kind) => {
  const plate = await showPlate();
  const holder = stage.root.addChild(new Display());
  const mask = kind === "shape" ? new Shape({ kind: "rect", fill: "#ffffff" }) : new Bitmap(plate.texture);
  plate.visible = false;
  holder.addChild(plate).mask = holder.addChild(mask);
  mask.width = mask.height = 100;
  const shown = () => colorsAt([80, 60], [120, 60]);
  expect(shown()).toBe("- -");
  holder.x = 1;
  expect(shown()).toBe("- -");
  plate.visible = true;
  expect(shown()).toBe("r -");
  // Another plate takes the place of the first one in the renderer's buffers.
  holder.removeChild(plate);
  stage.root.addChild(await showPlate());
  expect(shown()).toBe("r r");
  holder.x = 300;
  expect(shown()).toBe("r r");
});

it.each<[string, () => Filter, string]>([
  ["a glow around a picture", () => glow({ color: 0x00ff00, blurX: 10, blurY: 10 }), "g r"],
  [
    "a picture in other colours",
    () => colorMatrix([0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0]),
    "- g",
  ],
])("shows %s", async (_, make, colors) => {
  const plate = await showPlate();
  plate.filters = [make()];
  expect(colorsAt([46, 100], [100, 100])).toBe(colors);
  plate.filters = null;
  expect(colorsAt([46, 100], [100, 100])).toBe("- r");
});

it("draws filters without anything that the graphics chips of cheap phones can't do", async () => {
  const draw = vi.spyOn(WebGL2RenderingContext.prototype, "drawElements");
  const plate = await showPlate();
  const light = glow({ color: 0x00ff00 });
  plate.filters = [light];
  expect(colorsAt([100, 100])).toBe("r");
  expect(draw.mock.calls.map(([, , type]) => type)).not.toContain(WebGL2RenderingContext.UNSIGNED_INT);
  expect(light.glProgram.fragment).not.toContain("highp");
  vi.restoreAllMocks();
});

it("frees pictures that nobody has seen for long, unless they are only covered, and loads them again when they are drawn", async () => {
  const other = stage.root.addChild(new Bitmap(await resources.load(await give("#00ff00", 40), "image")));
  other.x = 100;
  const shown = () => colorsAt([20, 20], [120, 20]);
  expect(shown()).toBe("- g");
  PictureSource.cover(other);
  const url = await give("#ff0000", 40);
  const texture = await resources.load(url, "image");
  const plate = stage.root.addChild(new Bitmap(texture));
  const fill = async () => {
    plate.removeFromParent();
    await fillMemory();
    stage.root.addChild(plate);
  };
  expect(shown()).toBe("r g");
  PictureSource.cover(plate);
  await fill();
  expect(shown()).toBe("r g");

  vi.useFakeTimers();
  PictureSource.uncover();
  vi.runAllTimers();
  vi.useRealTimers();
  (texture.source as PictureSource).blank = new Uint8Array([0, 255, 0, 255]);
  await fill();
  expect([resources.get(url), plate.width, shown()]).toEqual([null, 40, "g g"]);
  await expect.poll(shown).toBe("r g");
});

it("has a picture in the graphics memory before it is first drawn, and again after that was lost", async () => {
  const upload = vi.spyOn(WebGL2RenderingContext.prototype, "texImage2D");
  const plate = await showPlate();
  expect(upload).toHaveBeenCalledOnce();
  stage.showFrame(0);
  expect(upload).toHaveBeenCalledOnce();
  vi.restoreAllMocks();

  const graphics = stage.canvas?.getContext("webgl2")?.getExtension("WEBGL_lose_context");
  graphics?.loseContext();
  const late = stage.root.addChild(new Bitmap(await resources.load(await give("#00ff00", 40), "image")));
  await new Promise((resolve) => setTimeout(resolve, 100));
  graphics?.restoreContext();
  await expect.poll(() => colorsAt([100, 100], [20, 20])).toBe("r g");
  expect([plate.width, late.width]).toEqual([100, 40]);
});

it("shows the same pictures in WebKit", async () => {
  vi.spyOn(navigator, "vendor", "get").mockReturnValue("Apple Computer, Inc.");
  const plate = await showPlate();
  expect([plate.texture?.width, colorsAt([100, 100], [55, 55])]).toEqual([40, "r -"]);
  await expect(decodePicture(new Blob(["no picture"]))).rejects.toThrow("expected a picture");
  vi.restoreAllMocks();
});

it("shows pictures of packages in texts, even if they have given way to others", async () => {
  const picture = (): PictureData => ({ kind: "picture", frame: [0, 0, 40, 40] });
  await givePackage("Coins", { Coin: picture(), Gem: picture() });
  const text = stage.root.addChild(new RichText({ text: "[img]ui://Coins/Coin[/img]" }));
  await expect.poll(() => colorsAt([20, 20])).toBe("r");
  expect(text.textWidth).toBe(40);
  text.text = "";
  await showPlate();
  await fillMemory();
  text.text = "[img]ui://Coins/Gem[/img]";
  expect(colorsAt([20, 20])).toBe("-");
  await expect.poll(() => colorsAt([20, 20])).toBe("r");
});

it("goes on showing a picture whose file is released", async () => {
  const url = await give("#ff0000", 40);
  const plate = stage.root.addChild(new Bitmap(await resources.load(url, "image")));
  expect(colorsAt([20, 20])).toBe("r");
  resources.release(url, true);
  expect([colorsAt([20, 20]), resources.get(url), plate.width]).toEqual(["r", null, 40]);
});
