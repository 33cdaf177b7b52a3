import { Sprite, Texture } from "pixi.js";
import { type DrawnAct, writeActs } from "../content/art/figures/writeActs";
import { AvatarRender } from "../src/engine/avatar/AvatarRender";
import { AvatarUnitDisplay } from "../src/engine/avatar/AvatarUnitDisplay";
import { Engine } from "../src/engine/Engine";
import { Tolvex } from "../src/engine/schedule/Tolvex";
import { Display } from "../src/platform/display/Display";
import { resources } from "../src/platform/resources/Resources";
import { stage } from "../src/platform/stage/Stage";
import type { Bench } from "./measure";

const FIGURES = 50;
const FRAME_MS = 1000 / 60;
/** How many frames each picture of the walk shows. */
const STEP = 6;
const walk: DrawnAct = { frames: 8, dirs: 8, replay: -1, speed: 70, size: [64, 96], foot: [32, 90] };

const [shadows, people, bare] = [new Display(), new Display(), new Display()];
const figures: AvatarUnitDisplay[] = [];
const sprites: Sprite[] = [];
const pictures: Texture[] = [];
let sheet: Texture;
let frames = 0;

async function setUp(): Promise<void> {
  if (!stage.canvas) await stage.open(document.querySelector("#player") ?? document.body);
  stage.pause();
  const canvas = new OffscreenCanvas(512, 96);
  canvas.getContext("2d")?.fillRect(0, 0, 512, 96);
  sheet = Texture.from(canvas.transferToImageBitmap());
  const load = resources.load;
  resources.load = (async (url: string) =>
    url.includes(".ma") ? writeActs("mid_bench", { walk }) : sheet) as typeof load;
  Tolvex.getTimer = () => frames * FRAME_MS;

  Engine.initEngine(stage);
  AvatarUnitDisplay.shoawdLayer = shadows;
  for (const layer of [shadows, people]) stage.root.addChild(layer);
  for (let i = 0; i < FIGURES; i++) {
    const figure = people.addChild(new AvatarUnitDisplay());
    figure.loadAvatarParts("mid", "bench", true);
    figure.alwayInterStage = false;
    figure.isShowShoawd = true;
    figure.setXY((i % 10) * 70, Math.floor(i / 10) * 200);
    figure.dir = i % 8;
    figure.play("walk");
    figures.push(figure);
  }
  for (let i = 0; i < 60; i++) {
    await new Promise((resolve) => setTimeout(resolve, 5));
    ours();
  }
  resources.load = load;

  // One sprite for each figure and one for its shadow.
  pictures.push(...Array.from({ length: 8 }, () => new Texture({ source: sheet.source })));
  for (let i = 0; i < FIGURES * 2; i++) {
    const sprite = new Sprite(pictures[0]);
    sprite.position.set((i % 10) * 70, Math.floor(i / 10) * 100);
    sprites.push(sprite);
    bare.node.addChild(sprite);
  }

  // Nothing is really drawn, for both sides would mostly wait for the graphics card.
  for (const call of ["clear", "bufferSubData", "drawElements"] as const) {
    WebGL2RenderingContext.prototype[call] = () => {};
  }
}

let resting: Parameters<typeof AvatarRender.unitQueue.add>[0][] = [];

/** Puts either our figures or the bare sprites on the stage. */
function show(walkers: boolean): void {
  if (walkers === (bare.parent === null)) return;
  if (walkers) {
    bare.removeFromParent();
    for (const unit of resting) AvatarRender.unitQueue.add(unit);
    for (const layer of [shadows, people]) stage.root.addChild(layer);
  } else {
    resting = [...AvatarRender.unitQueue];
    AvatarRender.unitQueue.clear();
    for (const layer of [shadows, people]) layer.removeFromParent();
    stage.root.addChild(bare);
  }
}

function ours(): void {
  show(true);
  frames++;
  for (const figure of figures) figure.x = (figure.x + 1) % 700;
  stage.showFrame(FRAME_MS);
}

function base(): void {
  show(false);
  frames++;
  const picture = pictures[Math.floor(frames / STEP) % pictures.length] as Texture;
  for (const [i, sprite] of sprites.entries()) {
    sprite.x = (sprite.x + 1) % 700;
    if (i % 2) sprite.texture = picture;
  }
  stage.showFrame(FRAME_MS);
}

export const benches: Bench[] = [
  { name: "a frame with 50 people who walk, against bare sprites", aim: 1.5, setUp, ours, base },
];
