// The hall of weddings in the evening: silk parted over warm light, two candles, two families on one ribbon.
import { across, blur, box, dice, disc, down, edge, glow, line, lit, oval, put, round, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { change, describe, type Sketch } from "../people/cast/describe";
import { players } from "../people/cast/players";
import { figure, measure } from "../people/figure";
import { dust, W } from "./common";

const { gold, cinnabar } = ramps;
const silk: Ramp = ["#ff8a6a", "#c92c32", "#86142a", "#3f0816"];
const floorY = 574;

const festive = { robe: "cinnabar", trim: "gold", under: "paper", weave: "cloud" } as const;
const groom = change(players.man, {
  ...festive,
  headdress: "shellCap",
  band: "gold",
  jewel: "cinnabar",
  belt: "gold",
  looks: "right",
  lead: "offered",
  near: "belt",
  face: { mouth: "smile" },
});
const bride = change(players.woman, {
  ...festive,
  headdress: "tallCrown",
  band: "gold",
  jewel: "gold",
  belt: "gold",
  under: "cinnabar",
  weave: "blossom",
  looks: "left",
  lead: "offered",
  near: "belt",
  face: { eyes: "down", mouth: "smile", blush: 0.9 },
});

/** Half of the curtain; mirrored in its points, so that the light stays. */
const curtain = (s: 1 | -1) => {
  const X = (x: number) => (s < 0 ? x : W - x);
  const p = (x: number, y: number) => `${X(x)} ${y}`;
  const rim = `C${p(236, 180)} ${p(170, 300)} ${p(64, 404)}`;
  const upper = `M${p(-10, 60)}L${p(262, 60)}${rim}L${p(-10, 426)}z`;
  const fall = `C${p(82, 480)} ${p(128, 580)} ${p(134, 720)}`;
  const lower = `M${p(-10, 404)}L${p(62, 402)}${fall}L${p(-10, 720)}z`;
  const fold = (t: number) =>
    `M${p(262 * t, 60)}C${p(236 * t + 4, 190)} ${p(170 * t + 4, 310)} ${p(64 * t, 412)}`;
  const drop = (t: number) => `M${p(62 * t, 420)}C${p(82 * t, 490)} ${p(128 * t, 580)} ${p(134 * t, 720)}`;
  const [folds, drops] = [[0.78, 0.55, 0.33, 0.12].map(fold).join(""), [0.7, 0.4, 0.12].map(drop).join("")];
  const trim = (d: string, w: number) =>
    line(d, gold[3], w + 4.5) + line(d, gold[1], w) + line(d, gold[0], 1.6, 'transform="translate(-1 -1)"');
  return (
    put("translate(12 16)", shape(upper, "#2a0610", `opacity=".5" ${blur(8)}`)) +
    shape(lower, lit(silk[1], silk[2], silk[3]), edge(2.6)) +
    line(drops, silk[3], 10, 'opacity=".45"') +
    line(drops, silk[0], 3, 'opacity=".45" transform="translate(-7 0)"') +
    trim(`M${p(62, 404)}${fall}`, 5) +
    shape(upper, lit(silk[0], `${silk[1]}@34`, silk[2]), edge(2.6)) +
    line(folds, silk[3], 11, 'opacity=".42"') +
    line(folds, "#ffc0a0", 3.4, 'opacity=".5" transform="translate(-8 -2)"') +
    trim(`M${p(262, 60)}${rim}`, 6.5) +
    trim(`M${p(-6, 420)}Q${p(30, 428)} ${p(68, 402)}`, 12) +
    line(`M${p(54, 412)}v78M${p(62, 408)}v66`, gold[3], 8) +
    line(`M${p(54, 412)}v78M${p(62, 408)}v66`, gold[1], 4.5)
  );
};

/** A wedding candle with a golden dragon's coil. */
const candle = (x: number, y: number, h: number) =>
  disc(x, y - h - 24, 120, glow("#ffd27ab0", "#ffb04a40@45", "#ff9a3a00")) +
  oval(x + 10, y + 4, 44, 9, "#2a0610", `opacity=".5" ${blur(4)}`) +
  shape(
    `M${x - 34} ${y}Q${x} ${y + 12} ${x + 34} ${y}L${x + 22} ${y - 14}H${x + 8}V${y - 40}H${x + 28}L${x + 34} ${y - 54}H${x - 34}L${x - 28} ${y - 40}H${x - 8}V${y - 14}H${x - 22}z`,
    lit(gold[0], gold[1], gold[3]),
    edge(2.4),
  ) +
  box(x - 17, y - h, 34, h - 54, 5, across("#ff8a6a", "#d8342c@36", "#8a1620"), edge(2.4)) +
  line(
    `M${x - 15} ${y - 76}q30 -8 30 -26M${x - 15} ${y - 118}q30 -8 30 -26M${x - 15} ${y - 160}q30 -8 30 -26`,
    gold[1],
    6,
  ) +
  oval(x, y - h + 1, 17, 5, "#ffd0a0", edge(1.6)) +
  shape(
    `M${x} ${y - h - 46}C${x + 15} ${y - h - 22} ${x + 11} ${y - h - 4} ${x} ${y - h - 2}C${x - 11} ${y - h - 4} ${x - 14} ${y - h - 20} ${x} ${y - h - 46}z`,
    round("#fffff0", "#ffe07a", "#ff9a3a"),
  );

/** A ball of silk with petals, in the middle of the ribbon. */
const bouquet = (x: number, y: number, r: number) =>
  disc(x + 5, y + 7, r, "#2a0610", `opacity=".4" ${blur(4)}`) +
  [
    [10, 0.98],
    [8, 0.66],
    [5, 0.34],
  ]
    .map(([n, k], row) =>
      Array.from({ length: n as number }, (_, i) => {
        const a = (i / (n as number)) * Math.PI * 2 + row * 0.4;
        return disc(
          x + Math.cos(a) * r * (k as number) * 0.72,
          y + Math.sin(a) * r * (k as number) * 0.72,
          r * 0.36,
          round("#ffb09a", "#dc3a34", "#981a26"),
          `stroke="${silk[3]}" stroke-width="1.6"`,
        );
      }).join(""),
    )
    .join("") +
  disc(x, y, r * 0.2, gold[1], edge(1.4));

const ribbon = (d: string) =>
  line(d, silk[3], 19) +
  line(d, silk[1], 14) +
  line(d, "#ffb09a", 3.4, 'opacity=".8" transform="translate(0 -4)"');

const joy = (x: number, y: number, size: number) =>
  disc(x, y, size * 0.78, lit(gold[0], gold[1], gold[3]), edge(2.4)) +
  disc(x, y, size * 0.7, lit("#e8503c", cinnabar[2], cinnabar[3])) +
  disc(x, y, size * 0.64, "none", `stroke="${gold[1]}" stroke-width="1.8"`) +
  `<text x="${x}" y="${y + size * 0.33}" font-size="${size * 0.92}" font-weight="900" font-family="Noto Serif TC" text-anchor="middle" fill="${down("#fff6c8", gold[1], gold[2])}" stroke="${cinnabar[3]}" stroke-width="5" paint-order="stroke">囍</text>`;

export const wedding = () => {
  const lattice = Array.from({ length: 17 * 11 }, (_, i) => {
    const [x, y] = [55 + (i % 17) * 40, 100 + Math.floor(i / 17) * 46];
    return `M${x - 16} ${y}h32M${x} ${y - 18}v36M${x - 9} ${y - 9}h18v18h-18z`;
  }).join("");
  const roll = dice("wedding");
  const rice = Array.from({ length: 46 }, () => {
    const [x, y, s] = [110 + roll() * 530, 110 + roll() * 470, 0.5 + roll() * 0.9];
    if (Math.abs(x - 376) < 150 && y > 110 && y < 340) return "";
    const c = ["#ffe08a", "#ff9a86", "#fff3f0"][Math.floor(roll() * 3)] as string;
    return put(
      `translate(${x} ${y}) rotate(${roll() * 360}) scale(${s})`,
      shape("M0 -8C7 -5 7 4 0 8C-6 4 -7 -4 0 -8z", c),
    );
  }).join("");
  const couple = (x: number, s: number, sketch: Sketch) => {
    const person = describe(sketch, "merchant", 5);
    const soles = measure(person).soles * s;
    return put(
      `translate(${x} ${622 - soles}) scale(${s})`,
      `<g filter="url(#ink-2.2)">${figure(person)}</g>`,
    );
  };
  const s = 0.72;
  const pool = (x: number) => oval(x + 8, 624, 66, 10, "#2a0610", `opacity=".5" ${blur(3)}`);
  return (
    box(0, 0, W, 1624, 0, down("#2a0a18", "#4a1020@40", "#1a070c")) +
    box(20, 60, 710, floorY - 50, 0, down("#b9522a", "#eb9a46@26", "#ffdc96@66", "#fff0c8")) +
    line(lattice, "#b5541e", 3, 'opacity=".3"') +
    disc(375, 340, 320, glow("#fffbe4ff", "#ffe9aaa0@48", "#ffd07a00")) +
    box(0, floorY, W, 820, 0, down("#b5482e", "#7a1f24@10", "#2a0a12@30")) +
    shape(
      `M230 ${floorY}H520L660 760H90z`,
      down("#f0664a", cinnabar[2]),
      `stroke="${gold[1]}" stroke-width="3"`,
    ) +
    oval(375, 624, 236, 38, lit("#ffe9b4", gold[1], gold[2]), edge(2.2)) +
    oval(375, 620, 220, 32, lit("#e8604a", cinnabar[2], cinnabar[3])) +
    oval(375, 620, 202, 27, "none", `stroke="${gold[1]}" stroke-width="2"`) +
    candle(158, 604, 214) +
    candle(598, 604, 214) +
    joy(375, 178, 84) +
    `<g style="mix-blend-mode:screen">${shape("M230 120H470L640 640H150z", lit("#fff0c050", "#fff0c000"), blur(16))}</g>` +
    pool(282) +
    pool(474) +
    couple(280, s, groom) +
    couple(476, s, bride) +
    put(
      "translate(4 -122)",
      ribbon("M352 404Q364 430 376 430Q392 430 402 404") +
        bouquet(377, 436, 34) +
        line("M369 458q-10 30 -4 58M383 458q12 28 6 62", silk[3], 12) +
        line("M369 458q-10 30 -4 58M383 458q12 28 6 62", silk[1], 8),
    ) +
    curtain(-1) +
    curtain(1) +
    rice +
    dust("wedding", 120, 130, 500, 460, 30)
  );
};
