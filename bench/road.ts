import { Container, Sprite, Texture } from "pixi.js";
import { PassBgComp } from "../src/game/chapters/road/PassBgComp";
import { Bitmap } from "../src/platform/display/Bitmap";
import type { Display } from "../src/platform/display/Display";
import { Ground } from "../src/platform/display/Ground";
import { resources } from "../src/platform/resources/Resources";
import { stage } from "../src/platform/stage/Stage";
import type { Bench } from "./measure";

const FRAME_MS = 1000 / 60;
/** The sizes of the real pictures, by a part of their names. */
const sizes = {
  img_bg: [8, 8],
  glow: [300, 130],
  clound: [390, 128],
  bg: [750, 700],
  road: [1024, 1024],
  build: [1024, 1024],
};

function picture(url: string): Texture {
  const kind = Object.keys(sizes).find((name) => url.includes(`pass_${name}_`)) as keyof typeof sizes;
  const [width = 1, height = 1] = sizes[kind];
  const area = new OffscreenCanvas(width, height);
  area.getContext("2d")?.fillRect(0, 0, width, height);
  return Texture.from(area.transferToImageBitmap());
}

/** Copies the pictures as sprites that lie still, in the same places; the road becomes one sprite, too. */
function copyOf(display: Display): Container {
  let copy = new Container();
  if (display instanceof Bitmap && display.texture) {
    copy = new Sprite(display.texture);
    copy.setSize(display.width, display.height);
  } else if (display instanceof Ground) {
    copy = new Sprite(picture("pass_road_1"));
    copy.setSize(750, 757);
    copy.y = 577;
  } else copy.scale.set(display.scaleX, display.scaleY);
  copy.position.set(display.x, display.y + copy.y);
  copy.tint = display.tint;
  copy.alpha = display.alpha;
  for (const child of display.children) copy.addChild(copyOf(child));
  return copy;
}

let bare: Container;
const pixel = new Uint8Array(4);
/** Reads a pixel, which makes the page wait until the frame is drawn. */
function finish(): void {
  const gl = stage.canvas?.getContext("webgl2");
  gl?.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
}

export const benches: Bench[] = [
  {
    name: "a frame of the running road, against its pictures lying still",
    aim: 1.5,
    async setUp() {
      if (!stage.canvas) await stage.open(document.querySelector("#player") ?? document.body);
      stage.pause();
      resources.load = (async (url: string) => picture(url)) as typeof resources.load;
      resources.loadWhile = (async (_: unknown, url: string) => picture(url)) as typeof resources.loadWhile;
      const road = new PassBgComp(stage.root, 1);
      road.addEvent();
      road.moveMax();
      for (let i = 0; i < 30; i++) {
        await new Promise((resolve) => setTimeout(resolve, 5));
        stage.showFrame(FRAME_MS);
      }
      bare = copyOf(stage.root);
    },
    ours() {
      stage.showFrame(FRAME_MS);
      finish();
    },
    base() {
      stage.draw(bare);
      finish();
    },
  },
];
