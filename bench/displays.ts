import { Container, Sprite, Texture } from "pixi.js";
import { Bitmap } from "../src/platform/display/Bitmap";
import { stage } from "../src/platform/stage/Stage";
import { newTextContext } from "../src/platform/text/metrics";
import { TextField } from "../src/platform/text/TextField";
import type { Bench } from "./measure";

const COUNT = 300;
const texture = Texture.WHITE;

const bitmaps = Array.from({ length: COUNT }, () => new Bitmap(texture));
const sprites = Array.from({ length: COUNT }, () => new Sprite(texture));
const ours = stage.root;
const bare = new Container({ children: sprites });

let step = 0;
const placeOf = (index: number): [number, number] => [(index * 37 + step) % 750, (index * 91 + step) % 1334];

const fields = Array.from({ length: 200 }, () => new TextField());
const context = newTextContext();
context.font = "24px SimHei";

export const benches: Bench[] = [
  {
    name: "a frame of 300 moving pictures, against bare sprites",
    aim: 1.3,
    async setUp() {
      if (!stage.canvas) await stage.open(document.getElementById("player") as HTMLElement);
      stage.pause();
      for (const bitmap of bitmaps) ours.addChild(bitmap);
    },
    ours() {
      step++;
      for (const [i, bitmap] of bitmaps.entries()) [bitmap.x, bitmap.y] = placeOf(i);
      stage.draw(ours.node);
    },
    base() {
      step++;
      for (const [i, sprite] of sprites.entries()) [sprite.x, sprite.y] = placeOf(i);
      stage.draw(bare);
    },
  },
  {
    name: "200 new texts with their sizes, against measuring them",
    ours() {
      step++;
      for (const [i, field] of fields.entries()) {
        field.text = `銀兩 ${i + step}`;
        field.width;
      }
    },
    base() {
      step++;
      for (let i = 0; i < fields.length; i++) context.measureText(`銀兩 ${i + step}`);
    },
  },
];
