import { Container, Graphics, NineSliceSprite, Sprite, Texture } from "pixi.js";
import type { NodeData, NodeType } from "../src/platform/kit/format";
import { createObject, itemTexture } from "../src/platform/kit/Packages";
import { component, givePackage, node } from "../src/platform/kit/testPackage";
import { stage } from "../src/platform/stage/Stage";
import type { Bench } from "./measure";

const PLATE = "ui://Bench/Plate";
const ROWS = 20;

/** Each row has five children: a frame, an icon, a text, a button and a shape. */
const children = Array.from({ length: ROWS }, (_, row): NodeData[] => {
  const y = row * 60;
  return [
    node("picture", `frame${row}`, {
      source: "ui://Bench/Frame",
      box: [0, y, 700, 60],
      follow: [0, 0, 1, 0],
    }),
    node("loader", `icon${row}`, { box: [10, y, 50, 50], options: { icon: PLATE } }),
    node("text", `name${row}`, { box: [70, y, 300, 50], options: { text: `糧倉 ${row}`, fontSize: 24 } }),
    node("component", `btn${row}`, { source: "ui://Bench/Button", box: [500, y, 100, 50] }),
    node("shape", `line${row}`, {
      box: [0, y, 700, 2],
      options: { shape: { kind: "rect", fill: "#664422" } },
    }),
  ];
}).flat();

async function setUp(): Promise<void> {
  await givePackage("Bench", {
    Plate: { kind: "picture", frame: [0, 0, 32, 32] },
    Frame: { kind: "picture", frame: [0, 0, 64, 64], slice: [8, 8, 8, 8] },
    Button: component([node("picture", "back", { source: PLATE })], { as: "button" }),
    Screen: component(children, { size: [700, ROWS * 60], controllers: [{ name: "c1", pages: ["a", "b"] }] }),
  });
}

/** What the bare renderer shows for each type of node; types that aren't listed become sprites. */
const bare: Partial<Record<NodeType, (texture: Texture) => Container>> = {
  picture: (texture) => new NineSliceSprite({ texture, width: 700, height: 60 }),
  component: (texture) => new Container({ children: [new Sprite(texture)] }),
  shape: () => new Graphics().rect(0, 0, 700, 2).fill(0x664422),
};

export const benches: Bench[] = [
  {
    name: "opening a screen of 100 children, against the bare renderer's",
    setUp,
    ours() {
      const screen = createObject("ui://Bench/Screen");
      if (!screen) throw new Error("the screen isn't there");
      stage.root.addChild(screen);
      screen.dispose();
    },
    base() {
      const screen = new Container();
      const texture = itemTexture(PLATE) ?? Texture.EMPTY;
      for (const { type, name, box } of children) {
        const child = bare[type]?.(texture) ?? new Sprite(texture);
        child.label = name ?? "";
        child.position.set(box[0], box[1]);
        screen.addChild(child);
      }
      stage.root.node.addChild(screen);
      screen.destroy({ children: true });
    },
  },
];
