import { Container, Sprite, Texture } from "pixi.js";
import { writeActs } from "../content/art/figures/writeActs";
import { AvatarUnitDisplay } from "../src/engine/avatar/AvatarUnitDisplay";
import { Engine } from "../src/engine/Engine";
import { Display } from "../src/platform/display/Display";
import { resources } from "../src/platform/resources/Resources";
import { stage } from "../src/platform/stage/Stage";
import type { Bench } from "./measure";

const FIGURES = 50;
const FRAME_MS = 1000 / 60;
const WALK_FRAME = 6;

let figures: AvatarUnitDisplay[] = [];
const crowd = new Display();
const sprites: Sprite[] = [];
const plain = new Container();
const textures = Array.from({ length: 8 }, () => new Texture({ source: Texture.WHITE.source }));
let count = 0;

/** The clock that the figures read runs with the frames drawn, however fast they come. */
function setClock(): void {
  let now = performance.now();
  stage.on("frame", (ms) => {
    now += ms;
  });
  performance.now = () => now;
}
