import { Texture } from "pixi.js";
import { afterEach, expect, it, vi } from "vitest";
import type { Bitmap } from "../../platform/display/Bitmap";
import type { PictureData } from "../../platform/kit/format";
import { bindClass, createObject } from "../../platform/kit/Packages";
import { component, givePackage, node } from "../../platform/kit/testPackage";
import { resources } from "../../platform/resources/Resources";
import { stage } from "../../platform/stage/Stage";
import { textWidth } from "../../platform/text/metrics";
import { CommonRichText } from "./CommonRichText";
import { EmojiPlugin } from "./EmojiPlugin";
import type { EmojiSheetFile } from "./EmojiSpriteSheet";
import { RichTextField } from "./RichTextField";

afterEach(() => {
  vi.restoreAllMocks();
  stage.root.removeChildren();
});

const faces = new EmojiPlugin(
  { value: [1, 2].map((key) => ({ key, res: Texture.WHITE })), offx: 3, offy: -2 },
  2,
);

function field(width = 500): RichTextField {
  const text = stage.root.addChild(new RichTextField(faces));
  text.fontSize = 20;
  text.width = width;
  return text;
}

const places = (text: RichTextField) => {
  stage.showFrame(16);
  return text.children.map(({ x, y }) => [Math.ceil(x), Math.round(y)]);
};

it("keeps room for the emoji it knows", () => {
  const text = field();
  text.text = "a[1]b[3][2][1]";
  expect([text.text, text.emojis]).toEqual([
    "a　　b[3]　　　　",
    [
      { key: 1, index: 1 },
      { key: 2, index: 7 },
      { key: 1, index: 9 },
    ],
  ]);
  text.textFlow = [{ text: "x[1]", color: 0xff0000 }, { text: "[2]" }];
  expect(text.emojis.map(({ index }) => index)).toEqual([1, 3]);
});

it("puts each emoji where its room is, also on later lines and after changes", () => {
  const text = field(100);
  text.text = "[1] aaa bbb[2]\n[1]";
  const reach = (words: string) => 3 + textWidth(words, { size: text.fontSize });
  expect(places(text)).toEqual([
    [3, -2],
    [reach("bbb"), 22],
    [3, 46],
  ]);
  text.fontSize = 10;
  expect(places(text)).toEqual([
    [3, -2],
    [reach("　　 aaa bbb"), -2],
    [3, 10],
  ]);
  text.text = "a";
  expect(places(text)).toEqual([]);
});

it("shows moving emoji when their sheet has come", async () => {
  await givePackage("Emoji", { text: component([node("shape", "bg", { box: [0, 0, 205, 40] })]) });
  bindClass("Emoji/text", CommonRichText);
  const frame = (x: number): PictureData => ({ kind: "picture", frame: [x, 0, 4, 4] });
  const sheet: EmojiSheetFile = {
    picture: "faces.png",
    frames: { "1_02": frame(4), "1_10": frame(8), "1_01": frame(0), "11_01": frame(12) },
  };
  let come = () => {};
  const picture = new Promise((resolve) => {
    come = () => resolve(Texture.WHITE);
  });
  vi.spyOn(resources, "load").mockImplementation(
    async (key) => (key === "emoji_json" ? sheet : picture) as never,
  );

  const text = stage.root.addChild(createObject("Emoji/text") as CommonRichText);
  text.htmlText("<font color='#ff0000'>a</font>[1]");
  stage.showFrame(16);
  const [face] = text.richTextField.children as readonly Bitmap[];
  expect([text.richTextField.width, text.richTextField.text, face?.texture]).toEqual([200, "a　　", null]);
  come();
  await expect.poll(() => face?.texture).not.toBeNull();
  const seen = Array.from({ length: 4 }, () => {
    const x = face?.texture?.frame.x;
    stage.showFrame(170);
    return x;
  });
  expect([seen, face?.scaleX]).toEqual([[0, 4, 8, 0], 0.85]);
});
