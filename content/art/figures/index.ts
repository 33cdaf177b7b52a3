// The files behind everything that moves in the scene: act data, and one sheet for each act and direction.
import type { Recipe } from "../../Recipe";
import { drawing, put } from "../draw";
import { bodyPart } from "./bodies";
import type { DrawnPart } from "./DrawnPart";
import { effect } from "./effects";
import { gridOf, writeActs } from "./writeActs";

const kinds: Record<string, (id: string) => DrawnPart> = {
  mid: bodyPart,
  eid: effect,
};

const path = /^resource\/zh_CN\/parts\/(?:outputs\/([^/]+)\.ma|\w+\/([^/]+)\/(\w+)_(\d)\.png)$/;

/** The file for a path such as "resource/zh_CN/parts/mids/mid_lady/walk_3.png". */
export function figureFile(url: string): Recipe | undefined {
  const [, described, drawn, act = "", dir = ""] = path.exec(url) ?? [];
  const name = described ?? drawn ?? "";
  const [, kind = "", id = ""] = /^([a-z]+)_(.+)$/.exec(name) ?? [];
  const part = kinds[kind]?.(id);
  if (!part) return undefined;
  if (described)
    return { key: `${name} ${JSON.stringify(part.acts)}`, make: () => writeActs(name, part.acts) };
  const sheet = drawSheet(part, act, Number(dir));
  return sheet ? { svg: sheet } : undefined;
}

function drawSheet(part: DrawnPart, act: string, dir: number): string | undefined {
  const plan = part.acts[act];
  if (!plan || dir >= plan.dirs) return undefined;
  const [width, height] = plan.size;
  const [x, y] = plan.foot;
  const { columns, rows } = gridOf(plan);
  const frames = Array.from({ length: plan.frames }, (_, i) => {
    const [left, top] = [(i % columns) * width, Math.floor(i / columns) * height];
    // A nested SVG cuts off what would reach into the next frame.
    return `<svg x="${left}" y="${top}" width="${width}" height="${height}">${put(`translate(${x} ${y})`, part.draw(act, dir, i))}</svg>`;
  });
  return drawing(width * columns, height * rows, frames.join(""));
}
