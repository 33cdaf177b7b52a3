// A street to look at: fifty people who walk to and fro with their shadows, and every effect asked for.
import { AvatarUnitDisplay } from "../../src/engine/avatar/AvatarUnitDisplay";
import { Effect } from "../../src/engine/avatar/Effect";
import { Engine } from "../../src/engine/Engine";
import { Display } from "../../src/platform/display/Display";
import { stage } from "../../src/platform/stage/Stage";

const SPEED = 60;
const HALF_TURN = 4;
const steps = [
  [0, -1],
  [0.8, -0.6],
  [1, 0],
  [0.8, 0.6],
  [0, 1],
  [-0.8, 0.6],
  [-1, 0],
  [-0.8, -0.6],
] as const;

export interface StreetOptions {
  bodies: readonly string[];
  effects: string[];
  act?: string;
  count?: number;
}

async function open({ bodies, effects, act = "walk", count = 50 }: StreetOptions): Promise<void> {
  await stage.open(document.body);
  Engine.initEngine(stage);
  stage.root.surface.rect(0, 0, stage.width, stage.height).fill(0x9db98a);
  const [shadows, people] = [new Display(), new Display()];
  stage.root.addChild(shadows);
  stage.root.addChild(people);
  AvatarUnitDisplay.shoawdLayer = shadows;

  const figures = Array.from({ length: bodies.length ? count : 0 }, (_, i) => {
    const figure = people.addChild(new AvatarUnitDisplay());
    figure.loadAvatarParts("mid", bodies[i % bodies.length] ?? "", true);
    figure.setXY(60 + (i % 7) * 105, 140 + Math.floor(i / 7) * 150);
    figure.isShowShoawd = true;
    figure.dir = i % 8;
    figure.play(act);
    return figure;
  });
  effects.forEach((id, i) => {
    const effect = stage.root.addChild(new Effect());
    effect.setXY(100 + (i % 4) * 185, 120 + Math.floor(i / 4) * 185);
    effect.loadEffect(id);
  });
  if (act !== "walk") return;
  stage.on("frame", (ms) => {
    for (const figure of figures) {
      const [x, y] = steps[figure.dir] ?? [0, 0];
      figure.setXY(figure.x + (x * SPEED * ms) / 1000, figure.y + (y * SPEED * ms) / 1000);
      const out = figure.x < 30 || figure.x > 720 || figure.y < 100 || figure.y > stage.height - 20;
      if (out) figure.dir = (figure.dir + HALF_TURN) % 8;
    }
  });
}

Object.assign(globalThis, { open });
