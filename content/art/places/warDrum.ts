// The terrace over the town gate from which players go to war: last light under dark clouds, and a great drum.
import {
  across,
  blur,
  box,
  clipped,
  dice,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  mix,
  oval,
  put,
  round,
  shape,
} from "../draw";
import { ramps } from "../look";
import { motifs } from "../motifs";
import { facade, hills, type Mood } from "../scenes/layers";
import { letter } from "../volume";
import { dust, H, W } from "./common";

const { gold, cinnabar, wood, night, jade, clay } = ramps;

const mood: Mood = { sky: [], sun: "#ffd79a", far: "#6d5a5e", near: "#4f3c40", haze: "#e09a62" };
export const drum = { x: 375, y: 470, r: 232 };
const floor = 876;
/** Where the cloth of a flag hangs from its pole. */
export const flags = [
  [24, 398],
  [626, 398],
] as const;
/** Where the fires burn: the rim of their bowls. */
export const fires = [
  [66, floor + 10],
  [690, floor + 10],
] as const;

/** Clouds lit from below: long, flat above, heavy. */
function clouds(): string {
  const bank = (x: number, y: number, w: number, h: number, top: string, foot: string) =>
    shape(
      `M${x} ${y}q${w * 0.1} ${-h * 0.9} ${w * 0.26} ${-h * 0.5}q${w * 0.08} ${-h * 0.9} ${w * 0.26} ${-h * 0.3}q${w * 0.14} ${-h * 0.6} ${w * 0.26} ${h * 0.1}q${w * 0.14} ${-h * 0.1} ${w * 0.22} ${h * 0.7}q${-w * 0.5} ${h * 0.34} ${-w} 0z`,
      down(top, `${mix(top, foot, 0.4)}@56`, foot),
    ) +
    line(
      `M${x + w * 0.06} ${y + h * 0.04 + 2}q${w * 0.46} ${h * 0.34 - 2} ${w * 0.86} 0`,
      "#ffdca6",
      3,
      'opacity=".5"',
    );
  return [
    bank(-150, 226, 430, 84, "#1f4a58", "#c98a68"),
    bank(400, 206, 480, 92, "#1b4553", "#bd8266"),
    bank(-200, 372, 400, 60, "#4a6c72", "#ffb878"),
    bank(520, 356, 400, 64, "#44666e", "#f8ae72"),
    bank(-90, 560, 300, 40, "#9a6a58", "#ffc27e"),
    bank(560, 545, 320, 42, "#90665a", "#ffbd7a"),
  ].join("");
}

const pole = ([x, top]: readonly [number, number]) =>
  put(
    `translate(${x - 4} ${top})`,
    box(-5, -34, 10, floor + 74 - top, 4, across(wood[0], wood[1], wood[3]), edge(2.2)),
    disc(0, -34, 7, lit(...gold), edge(2)),
    line("M-2 -28q-16 12 -12 40M3 -28q14 14 8 44", cinnabar[1], 4),
  );

export const clothSize = { width: 150, height: 350, x: 12, y: 20 };

/** The cloth of a flag; it sways around its upper left corner. */
export function flagCloth(): string {
  const [w, h] = [108, 312];
  const wave = `M0 0Q${w * 0.3} ${-14} ${w * 0.56} 2T${w} ${-4}Q${w + 10} ${h * 0.3} ${w - 4} ${h * 0.56}T${w + 14} ${h + 12}L${w * 0.74} ${h - 20}L${w * 0.46} ${h + 16}L${w * 0.2} ${h - 12}L2 ${h + 4}Q-5 ${h * 0.5} 0 0z`;
  const fold = (from: number, to: number, colour: string) =>
    shape(
      `M${w * from} -20Q${w * (from - 0.12)} ${h * 0.5} ${w * (from + 0.06)} ${h + 20}H${w * to}Q${w * (to - 0.14)} ${h * 0.5} ${w * to} -20z`,
      colour,
      `opacity=".3" ${blur(5)}`,
    );
  return put(
    `translate(${clothSize.x} ${clothSize.y})`,
    put("translate(7 10)", shape(wave, "#0b1216", `opacity=".4" ${blur(5)}`)),
    shape(wave, lit(cinnabar[1], `${cinnabar[2]}@46`, cinnabar[3]), edge(2.4)),
    clipped(
      "flag",
      shape(wave, "#000"),
      fold(0.24, 0.48, cinnabar[3]),
      fold(0.62, 0.84, cinnabar[0]),
      line(
        `M10 14Q4 ${h * 0.5} 12 ${h - 16}M${w - 12} 10Q${w - 4} ${h * 0.4} ${w - 12} ${h * 0.6}T${w} ${h}`,
        gold[1],
        3,
      ),
    ),
    disc(w * 0.53, h * 0.34, 39, "none", `stroke="${gold[1]}" stroke-width="3"`),
    letter("商", w * 0.53, h * 0.34, 54, gold[0]),
    [0.58, 0.72]
      .map((share) => put(`translate(${w * 0.36} ${h * share}) scale(.36)`, motifs.coin(gold)))
      .join(""),
  );
}

function theDrum(): string {
  const { x, y, r } = drum;
  const studs = Array.from({ length: 36 }, (_, i) => {
    const angle = (i * Math.PI) / 18;
    return disc(
      x + Math.cos(angle) * (r - 12),
      y + Math.sin(angle) * (r - 12),
      6.4,
      round(gold[0], gold[1], gold[3]),
      'stroke="#5c1014" stroke-width="1.6"',
    );
  });
  const leg = (side: number) =>
    put(
      `translate(${x} 0) scale(${side} 1)`,
      shape(
        `M${r * 0.5} ${y + r * 0.72}L${r * 0.94} ${floor + 34}H${r * 0.94 - 34}L${r * 0.3} ${y + r * 0.86}z`,
        lit(cinnabar[1], cinnabar[2], cinnabar[3]),
        edge(2.6),
      ),
      shape(
        `M${r * 0.9} ${y - 60}q34 -34 52 2q-20 -6 -22 18q10 90 -10 190h-40q30 -110 20 -210z`,
        lit(cinnabar[1], cinnabar[2], cinnabar[3]),
        edge(2.6),
      ),
      disc(r * 0.9 + 34, y - 58, 9, lit(...gold), edge(2)),
    );
  return [
    `<g style="mix-blend-mode:screen">${disc(x, y, r + 170, glow("#ffb45ad0", "#f0803a60@60", "#c0501000"))}</g>`,
    disc(x + 18, y + 22, r + 4, "#0b0f12", `opacity=".5" ${blur(10)}`),
    leg(-1),
    leg(1),
    disc(x, y, r, lit("#ff8a60", `${cinnabar[1]}@28`, `${cinnabar[2]}@62`, "#46090e"), edge(3)),
    disc(x, y, r - 24, gold[3]),
    ...studs,
  ].join("");
}

/** The skin that a beat moves. */
export function drumSkin(): string {
  const { r } = drum;
  const swirl =
    "M-30 8c-12 0 -12 -16 0 -16c4 -12 22 -12 26 -2c10 -8 24 -2 22 8c12 0 12 12 2 12M-16 6c-8 -2 -6 -12 2 -10M12 6c8 -2 6 -12 -2 -10";
  return put(
    `translate(${r} ${r})`,
    disc(
      0,
      0,
      r - 26,
      lit("#fffbe6", "#ffeab8@34", "#f3c078@70", "#b5733c"),
      `stroke="${gold[3]}" stroke-width="3"`,
    ),
    disc(0, 0, r - 40, "none", `stroke="${cinnabar[2]}" stroke-width="3" opacity=".55"`),
    disc(0, 0, r - 47, "none", `stroke="${cinnabar[2]}" stroke-width="1.6" opacity=".55"`),
    ...Array.from({ length: 8 }, (_, i) =>
      put(
        `rotate(${i * 45 + 22.5}) translate(0 ${-(r - 78)})`,
        line(swirl, cinnabar[2], 3.4, 'opacity=".5"'),
      ),
    ),
    disc(-60, -80, r * 0.55, glow("#ffffffb0", "#ffffff00")),
    letter("戰", 0, -110, 138, "#bd342a"),
  );
}

/** Battlements against the light. */
function wall(): string {
  const merlon = (x: number) =>
    box(x, floor - 96, 62, 54, 3, lit("#c9a184", "#7c5f58@40", "#4a3a40"), edge(2.2)) +
    box(x - 4, floor - 102, 70, 11, 2, lit("#ffd9a6", "#a07a66", "#5a464a"), edge(2.2)) +
    box(x + 22, floor - 80, 18, 26, 8, "#2c262e");
  const joints = Array.from(
    { length: 8 },
    (_, i) => `M${i * 104 + 30} ${floor - 46}v22M${i * 104 + 80} ${floor - 24}v24`,
  ).join("");
  return (
    box(-4, floor - 46, W + 8, 50, 0, lit("#a9826c", "#6c5452@40", "#43363c"), edge(2.2)) +
    line(`M0 ${floor - 24}H${W}${joints}`, "#3b2e34", 2, 'opacity=".6"') +
    [-20, 84, 610, 714].map(merlon).join("")
  );
}

function ground(): string {
  const roll = dice("war floor");
  const rows = [0, 26, 62, 112, 182, 280, 420, 620, 760];
  const slabs = rows.slice(0, -1).flatMap((y0, r) => {
    const y1 = rows[r + 1] as number;
    const at = (n: number, y: number) => 375 + (n - 7 + (r % 2) * 0.5) * (92 + y * 0.62);
    return Array.from({ length: 14 }, (_, i) =>
      shape(
        `M${at(i, y0)} ${floor + y0}L${at(i + 1, y0)} ${floor + y0}L${at(i + 1, y1)} ${floor + y1}L${at(i, y1)} ${floor + y1}z`,
        ["#8f7269", "#846a64", "#9a7b6e", "#7a625f"][Math.floor(roll() * 4)] as string,
        'stroke="#4c3a3e" stroke-width="2"',
      ),
    );
  });
  const carpet = (grow: number) =>
    `M${225 - grow} ${floor + 6}H${525 + grow}L${705 + grow * 2.4} ${H}H${45 - grow * 2.4}z`;
  return [
    box(0, floor, W, H - floor, 0, "#7a625f"),
    ...slabs,
    shape(carpet(0), "#1a0c10", `opacity=".35" transform="translate(10 8)" ${blur(5)}`),
    shape(carpet(0), lit(gold[1], gold[2], gold[3]), edge(2)),
    shape(carpet(-8), lit("#d2452f", `${cinnabar[2]}@50`, "#701418")),
    shape(carpet(-20), "none", `stroke="${gold[1]}" stroke-width="2.4" opacity=".8"`),
    oval(375, floor + 130, 420, 150, glow("#ffd79a90", "#ffb87000")),
    box(0, floor, W, 60, 0, down("#20141a70", "#20141a00")),
  ].join("");
}

/** An iron bowl on three legs, for a fire; (x, y) is the middle of its rim. */
const bowl = ([x, y]: readonly [number, number]) =>
  put(
    `translate(${x} ${y}) scale(.95)`,
    oval(14, 114, 54, 13, "#140a0e", `opacity=".5" ${blur(4)}`),
    disc(0, -20, 170, glow("#ffb04a90", "#ff8a3a30@46", "#ff8a3a00")),
    line("M-26 26L-40 110M26 26L40 110M0 26V114", "#241a1e", 11),
    line("M-26 26L-40 110M26 26L40 110M0 26V114", "#6d5a5e", 5),
    shape("M-48 2H48Q44 32 0 34Q-44 32 -48 2z", lit("#a58f8a", "#5a484c@40", "#2a2026"), edge(2.4)),
    box(-52, -4, 104, 10, 4, lit(gold[0], gold[1], gold[3]), edge(2.2)),
  );

export function warDrum(): string {
  const { x, y } = drum;
  const rays = Array.from({ length: 18 }, (_, i) =>
    put(
      `translate(${x} ${y}) rotate(${i * 20 + 7})`,
      shape("M-12 -180L-66 -760H66L12 -180z", down("#ffb46000", "#ffb46026@60", "#ffb46054")),
    ),
  );
  return [
    box(
      0,
      0,
      W,
      floor + 4,
      0,
      down("#0c3a4a", "#14586a@16", "#3b8a92@32", "#d98e5a@54", "#ffb35e@74", "#ffe2a4@100"),
    ),
    clouds(),
    `<g style="mix-blend-mode:screen">${rays.join("")}</g>`,
    disc(150, 690, 300, glow("#ffe2a0c0", "#ffc07000")),
    hills(760, 190, "#9d6a5a", "war1"),
    hills(790, 110, "#74504e", "war2"),
    put("translate(40 812) scale(.8)", facade(0, 0, 150, 2, night, mood, 0.4)),
    put("translate(600 812) scale(.8)", facade(0, 0, 170, 3, clay, mood, 0.4)),
    put("translate(490 812) scale(.6)", facade(0, 0, 140, 1, jade, mood, 0.5)),
    box(0, 660, W, 170, 0, down("#f2aa6a00", "#f2aa6a90@60", "#f2aa6a00")),
    wall(),
    ground(),
    ...flags.map(pole),
    theDrum(),
    ...fires.map(bowl),
    `<g style="mix-blend-mode:soft-light">${box(0, 0, W, H, 0, lit("#ffe2b070", "#ffb88018@46", "#2a145058"))}</g>`,
    dust("war", 40, 300, 670, 700, 46),
    box(0, 0, W, 220, 0, down("#08161c90", "#08161c00")),
    box(0, 0, 150, H, 0, across("#0a141850", "#0a141800")),
    box(W - 150, 0, 150, H, 0, across("#0a141800", "#0a141850")),
  ].join("");
}
