import { Texture } from "pixi.js";
import { afterEach, beforeAll, describe, expect, it, vi } from "vitest";
import { stage } from "../stage/Stage";
import { colorsAt, openTestScreen } from "../stage/testScreen";
import { loadFonts } from "./fonts";
import { newTextContext, textWidth, wholePixels } from "./metrics";
import { RichText } from "./RichText";
import { TextField } from "./TextField";
import { TextPage } from "./TextPage";
import { textArt } from "./textArt";

const LONG = "The granary east of the town is finished and yields rice every minute";

beforeAll(openTestScreen);

afterEach(() => {
  vi.restoreAllMocks();
  stage.root.removeChildren();
});

describe("sizes", () => {
  it("are right as soon as a text is set", () => {
    const field = new TextField({ fontSize: 20, fit: "both" });
    expect([field.textWidth, field.textHeight, field.lineCount]).toEqual([0, 0, 0]);
    field.text = "one\ntwo three";
    expect(field.lineCount).toBe(2);
    expect(field.width).toBe(textWidth("two three", { size: 20 }));
    field.fontSize = 40;
    expect(field.width).toBe(textWidth("two three", { size: 40 }));
    expect(field.height).toBe(96);
  });

  it("agree with what the browser draws", () => {
    const context = newTextContext();
    for (const text of ["AVAWA office 1,234", "城東的糧倉", "Łódź ß"]) {
      for (const style of ["", "bold "]) {
        context.font = `${style}23px SimHei, sans-serif`;
        expect(textWidth(text, { size: 23, bold: !!style })).toBeCloseTo(
          context.measureText(text).width,
          -0.3,
        );
      }
    }
  });

  it("don't count markup when measured without a field", () => {
    expect(textWidth("[color=#ff0000]ab[/color]c")).toBe(textWidth("abc"));
  });

  it("fit a text into the width that was measured for it", () => {
    const field = new TextField({ text: LONG });
    field.width = textWidth(LONG);
    expect(field.lineCount).toBe(1);
  });

  it.each([
    { fit: "box", width: 200, height: 50, fits: false },
    { fit: "shrink", width: 200, height: 50, fits: true },
    { fit: "height", width: 200, height: undefined, fits: true },
    { fit: "both", width: undefined, height: undefined, fits: true },
  ] as const)("fit $fit", ({ fit, width, height, fits }) => {
    const field = new TextField({ text: LONG, fit });
    field.width = 200;
    field.height = 50;
    expect(field.width).toBe(width ?? field.textWidth);
    expect(field.height).toBe(height ?? field.textHeight);
    expect(field.textHeight <= field.height).toBe(fits);
    expect(field.lineCount > 1).toBe(fit !== "both");
  });
});

describe("picture", () => {
  it("is drawn once before the next frame, and not again for an equal text", () => {
    const draw = vi.spyOn(TextPage, "take");
    const field = stage.root.addChild(new TextField({ text: "a" }));
    field.text = "b";
    field.color = 0xff0000;
    expect(draw).not.toHaveBeenCalled();
    stage.showFrame(16);
    field.text = "b";
    field.color = "#ff0000";
    stage.showFrame(16);
    expect(draw).toHaveBeenCalledTimes(1);
    expect(field.node.texture.width).toBeGreaterThan(field.width);
  });

  it("sends only what has changed to the graphics memory", () => {
    const at = (x: number) => {
      const field = stage.root.addChild(new TextField({ text: "■", fontSize: 80, color: "#ff0000" }));
      field.setXY(x, 300);
      return field;
    };
    const [still, changing] = [at(100), at(400)];
    const middles = [still, changing].map(({ x, y, width, height }): [number, number] => [
      x + width / 2,
      y + height / 2,
    ]);
    expect(colorsAt(...middles)).toBe("r r");
    const send = vi.spyOn(WebGL2RenderingContext.prototype, "texSubImage2D");
    changing.color = 0x00ff00;
    expect(colorsAt(...middles)).toBe("r g");
    const sizes = send.mock.calls.map(([, , , , width, height]) => width * height);
    expect(sizes).toEqual([expect.any(Number)]);
    expect(sizes[0]).toBeLessThan(50_000);
  });

  it("is given up after long off the stage and drawn again on return", () => {
    const field = stage.root.addChild(new TextField({ text: "a" }));
    stage.showFrame(16);
    const { texture } = field.node;
    field.removeFromParent();
    stage.showFrame(5000);
    expect(field.node.texture === texture).toBe(true);
    for (let i = 0; i < 3; i++) stage.showFrame(10_000);
    expect(field.node.texture).toBe(Texture.EMPTY);
    stage.root.addChild(field);
    stage.showFrame(16);
    expect(field.node.texture).not.toBe(Texture.EMPTY);
  });

  it("is drawn anew for a window that has grown", async () => {
    const { style } = (stage.canvas as HTMLCanvasElement).parentElement as HTMLElement;
    const { resolution } = stage;
    style.width = "50%";
    await expect.poll(() => stage.resolution).toBe(resolution / 2);
    const field = stage.root.addChild(new TextField({ text: "a", fontSize: 100 }));
    stage.showFrame(16);
    const { width } = field.node.texture.frame;
    style.width = "";
    await expect.poll(() => stage.resolution).toBe(resolution);
    stage.showFrame(16);
    expect(field.node.texture.frame.width).toBeGreaterThan(1.5 * width);
  });

  it("is given up with its text or its field", () => {
    const field = stage.root.addChild(new TextField({ text: "a" }));
    stage.showFrame(16);
    const { texture } = field.node;
    field.text = "";
    stage.showFrame(16);
    expect(texture.destroyed).toBe(true);
    field.text = "b";
    field.dispose();
    field.dispose();
    stage.showFrame(16);
  });
});

describe("rich text", () => {
  const at = (field: RichText, x: number, y: number) => {
    stage.touches.begin(1, field.x + x, field.y + y);
    stage.touches.end(1, field.x + x, field.y + y);
  };

  it("raises a link where its words are touched", () => {
    const field = stage.root.addChild(
      new RichText({ text: "see\n[url=event:shop|2]the shop[/url] now", fontSize: 20 }),
    );
    field.setXY(50, 60);
    const links: string[] = [];
    field.on("link", (link) => links.push(link));
    at(field, 30, 35);
    at(field, 30, 10);
    at(field, textWidth("the shop n", { size: 20 }), 35);
    expect(links).toEqual(["shop|2"]);
  });

  it("takes runs, and text again after them", () => {
    const field = new RichText();
    field.runs = [{ text: "[b]" }, { text: "x", size: 48 }];
    // A letter of twice the size takes the room of two.
    expect(field.textWidth).toBe(wholePixels(literalWidth("[b]xx")));
    field.text = "[b]x[/b]";
    expect(field.textWidth).toBe(textWidth("x", { bold: true }));
  });

  it("shows pictures of packages and bitmap fonts by their size", () => {
    const coin = Texture.from(Object.assign(document.createElement("canvas"), { width: 60, height: 40 }));
    const art = ["ui://Bag/Coin", "ui://Bag/Digits:7"];
    vi.spyOn(textArt, "picture").mockImplementation((url) => (art.includes(url) ? coin : null));
    expect(new RichText({ text: "[img]ui://Bag/Coin[/img]" }).textWidth).toBe(60);
    const digits = { font: "ui://Bag/Digits", fontSize: 20 };
    expect(new TextField({ text: "77", ...digits }).textWidth).toBe(2 * 36);
    expect(new TextField({ text: "ab", ...digits }).textWidth).toBe(textWidth("ab", { size: 20 }));
  });
});

it("is measured and written anew when the fonts of the game come", async () => {
  const make = () => new TextField({ text: "Wharf 1,234", fontSize: 60 });
  const [shown, waiting] = [make(), make()];
  stage.root.addChild(shown);
  const before = [shown.width, waiting.width];
  stage.showFrame(16);
  const picture = shown.node.texture;
  await loadFonts("start", "/build/site/resource/font/");
  stage.showFrame(16);
  const width = textWidth("Wharf 1,234", { size: 60 });
  expect(before).not.toContain(width);
  expect([shown.width, waiting.width]).toEqual([width, width]);
  expect(shown.node.texture).not.toBe(picture);
});

/** The width of a text as it is written, with its brackets. */
function literalWidth(text: string): number {
  const context = newTextContext();
  context.font = "24px SimHei, sans-serif";
  return context.measureText(text).width;
}
