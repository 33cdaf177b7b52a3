// The short clips of screens: a sheet of frames and its description for each.
import type { SheetDescription } from "../../../src/platform/display/ClipFactory";
import type { Recipe } from "../../Recipe";
import { drawing, put } from "../draw";
import { act } from "../figures/effects/plan";
import { gridOf } from "../figures/writeActs";
import { type Clip, clips } from "./clips";

function framesOf({ size, ms }: Clip) {
  const plan = act(size, ms, 1);
  const { columns, rows } = gridOf(plan);
  const [width, height] = size;
  const corners = Array.from(
    { length: plan.frames },
    (_, i) => [(i % columns) * width, Math.floor(i / columns) * height] as const,
  );
  return { corners, rate: 1000 / plan.speed, width: columns * width, height: rows * height };
}

function sheet(clip: Clip): string {
  const { corners, width, height } = framesOf(clip);
  const [w, h] = clip.size;
  const [x, y] = clip.middle ?? [w / 2, h / 2];
  const frames = corners.map(
    ([left, top], i) =>
      // A drawing of its own cuts off what would reach into the next frame.
      `<svg x="${left}" y="${top}" width="${w}" height="${h}">${put(`translate(${x} ${y})`, clip.draw(i / corners.length))}</svg>`,
  );
  return drawing(width, height, frames.join(""));
}

function description(name: string, clip: Clip): SheetDescription {
  const { corners, rate } = framesOf(clip);
  const { size, scale = 100 } = clip;
  const [x, y] = clip.middle ?? [size[0] / 2, size[1] / 2];
  const drawn = (value: number) => (value * scale) / 100;
  const [width, height] = [drawn(size[0]), drawn(size[1])];
  const [atX, atY] = clip.corner ?? [-x, -y];
  const at: [number, number] = [drawn(atX), drawn(atY)];
  const frames = corners.map(([left, top]) => ({
    box: [drawn(left), drawn(top), width, height] as [number, number, number, number],
    at,
  }));
  return { clips: { [name]: { frameRate: rate, frames } }, scale: clip.scale };
}

/** The file for a path such as "resource/assets/effect/finger.png". */
export function clipFile(path: string): Recipe | undefined {
  const [, name = "", extension] = /^resource\/assets\/effect\/(\w+)\.(png|json)$/.exec(path) ?? [];
  const clip = clips[name];
  if (!clip) return undefined;
  return extension === "png"
    ? { svg: sheet(clip), scale: (clip.scale ?? 100) / 100 }
    : { text: JSON.stringify(description(name, clip)) };
}
