// A piece of the town after nightfall: all in blue, but for where lamps reach.
import { blur, box, dice, disc, down, glow, line, lit, oval, put } from "../draw";
import { atHour, lamplight, lightsOf, nightfall } from "../hour";
import { ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { cut } from "../pictures/sheet";
import type { Thing } from "../town/courts";
import type { Structure } from "../town/Design";
import { project } from "../town/iso";
import { stand } from "../town/props";
import { dust } from "./common";

const { gold } = ramps;

/** What of the town the picture shows: its first tile lies at `left` and `top`. */
export interface View {
  readonly width: number;
  readonly height: number;
  readonly left: number;
  readonly top: number;
  readonly scale: number;
}

interface Night extends View {
  readonly drawn: string;
  /** Their places in tiles, and how far they reach. */
  readonly lamps: readonly (readonly [x: number, y: number, reach: number])[];
  /** Drawn over the town after nightfall; it shines by itself. */
  readonly over?: string;
}

/** The whole picture in pixels of the town. */
const frameOf = ({ width, height, left, top, scale }: View) =>
  [-left / scale, -top / scale, width / scale, height / scale] as const;

export const set = (depth: number, { body }: Structure, x: number, y: number): Thing => ({
  depth,
  body: put(`translate(${project(x, y).join(" ")})`, body),
});

export const prop = (x: number, y: number, body: string, scale = 1): Thing => ({
  depth: x + y,
  body: stand(x, y, 0, body, scale),
});

export const standing = (things: Thing[]): string =>
  things
    .sort((a, b) => a.depth - b.depth)
    .map(({ body }) => body)
    .join("");

export function lawn(view: View, seed: string): string {
  const roll = dice(seed);
  const [left, top, w, h] = frameOf(view);
  const tufts = Array.from({ length: 170 }, () => {
    const [x, y] = [left + roll() * w, top + roll() * h];
    return `M${x - 5} ${y - 8}L${x} ${y}L${x + 1} ${y - 11}M${x} ${y}L${x + 7} ${y - 7}`;
  });
  return (
    box(left, top, w, h, 0, down("#8fb859", "#84ad4f", "#6d9745")) +
    line(tufts.join(""), "#4f7d35", 2, 'opacity=".55"')
  );
}

/** A veil over things that must not draw the eye away from the rest. */
export const veil = (view: View): string => box(...frameOf(view), 0, "#1c3a6e", 'opacity=".42"');

/** A cord of lanterns that sags between two points. */
export function cord(x0: number, y0: number, x1: number, y1: number): string {
  const SAG = 46;
  const hung = [0.125, 0.375, 0.625, 0.875].map((at) => {
    const [x, y] = [x0 + (x1 - x0) * at, y0 + (y1 - y0) * at + Math.sin(Math.PI * at) * SAG];
    return (
      disc(x, y + 11, 34, glow("#ffb14a80", "#ff9a3a00")) +
      oval(
        x,
        y + 11,
        9,
        9.5,
        lit("#fff0b4", "#ff9d4a@35", "#d8402c"),
        'stroke="#5c1014" stroke-width="1.2"',
      ) +
      box(x - 4, y, 8, 3, 1, gold[1]) +
      box(x - 4, y + 19, 8, 3, 1, gold[1])
    );
  });
  const middle = `${(x0 + x1) / 2} ${(y0 + y1) / 2 + SAG * 2}`;
  return line(`M${x0} ${y0}Q${middle} ${x1} ${y1}`, "#2a1a20", 2) + hung.join("");
}

export function byLamplight({ drawn, lamps, over = "", ...view }: Night): Picture {
  const { width, height, left, top, scale } = view;
  const town = (...body: string[]) => put(`translate(${left} ${top}) scale(${scale})`, ...body);
  const reach = lamps.map(([x, y, r]) => {
    const [px, py] = project(x, y);
    return oval(px, py - 30, r, r * 0.78, glow("#ffffff", "#ffffffc0@35", "#ffffff40@70", "#ffffff00"));
  });
  const shine = lit("#ffe0b0b0", "#ffb09020@45", "#1a1a5ab0");
  return cut(
    width,
    height,
    [
      town(atHour(drawn, nightfall)),
      `<mask id="lamps">${town(box(...frameOf(view), 0, "#000"), ...reach)}</mask>`,
      `<g mask="url(#lamps)">${town(atHour(drawn, lamplight))}</g>`,
      `<g style="mix-blend-mode:screen" opacity=".85" ${blur(9)}>${town(lightsOf(drawn))}</g>`,
      town(over),
      `<g style="mix-blend-mode:soft-light">${box(0, 0, width, height, 0, shine)}</g>`,
      dust("night", width * 0.14, 400, width * 0.72, 760, Math.round(width / 23)),
      box(0, 0, width, 380, 0, down("#101436", "#141a44b0@50", "#141a4400")),
      box(0, 1180, width, height - 1180, 0, down("#0c0f2c00", "#0c0f2cc0@60", "#0c0f2c")),
    ].join(""),
    1,
    300,
  );
}
