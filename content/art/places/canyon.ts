// A canyon in the yellow sand, in the heat of the day: what was a town lies under the dunes.
import { boulder, carving, crack, sandstone, stoneEdge, stoneLine } from "../boulders";
import { box, dice, disc, down, glow, line, lit, mix, oval, put, shape } from "../draw";
import type { Ramp } from "../look";
import { points } from "../people/curves";
import { form } from "../people/light";
import { dust, H, W } from "./common";
import { stoneGate } from "./stoneGate";

const red: Ramp = ["#ffd9a8", "#e09a5e", "#a85a3a", "#5c2a24"];
const floor = 770;

/** Flat mountains, the nearer the redder. */
const mesa = (x: number, top: number, half: number, share: number) => {
  const colour = mix("#f7c98e", "#cf7a4e", share);
  const steps = [0, 1, 2].map((i) => {
    const y = top + 40 + i * 46;
    return `M${x - half + 8} ${y}H${x + half - 10}`;
  });
  return (
    shape(
      `M${x - half - 40} ${floor}L${x - half} ${top + 30}L${x - half + 16} ${top}H${x + half - 20}L${x + half} ${top + 40}L${x + half + 50} ${floor}z`,
      down(mix(colour, "#ffffff", 0.25), colour, "#fbe0a8"),
    ) + line(steps.join(""), mix(colour, "#7a3a2a", 0.3), 5, 'opacity=".35"')
  );
};

function dunes(): string {
  const roll = dice("dunes");
  const ripples = Array.from({ length: 26 }, () => {
    const [x, y] = [roll() * W, floor + 40 + roll() ** 1.3 * 330];
    const size = 0.7 + (y - floor) / 220;
    return `M${x} ${y}q${20 * size} ${-9 * size} ${40 * size} 0t${40 * size} 0`;
  });
  return [
    shape(
      `M0 ${floor - 10}Q150 ${floor - 60} 330 ${floor - 26}T${W} ${floor - 40}V${H}H0z`,
      down("#ffeeb8", "#f7cf82@10", "#d99a52@28", "#8a5030@54", "#3a2018"),
    ),
    shape(
      `M0 ${floor + 70}Q190 ${floor + 10} 420 ${floor + 74}T${W} ${floor + 50}V${floor + 300}H0z`,
      down("#fff3c4a0", "#f3c47400"),
    ),
    line(ripples.join(""), "#b8743e", 3, 'opacity=".5"'),
  ].join("");
}

/** The upper half of a jar that somebody lost on the way. */
const jar = (x: number, y: number, scale: number, turn: number) =>
  put(
    `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    form(
      7,
      shape(
        "M-46 30Q-52 -20 -18 -34V-56H18V-34Q52 -20 46 30z",
        lit("#ff9d78", "#c65a3e@45", "#7a2a22"),
        stoneEdge(3.4),
      ) +
        shape("M-26 -66H26V-52H-26z", lit("#ffc9a0", "#c65a3e"), stoneEdge()) +
        line("M-44 0Q0 14 44 0", "#ffe0a0", 5),
    ),
    oval(0, 36, 62, 14, "#f0c070"),
  );

/** Old poplars stand in the sand for a thousand years, and turn gold in one night. */
export const poplar = (x: number, y: number, scale: number) => {
  const stem = "M0 0C8 -40 -10 -70 2 -120M-2 -56C-20 -74 -34 -80 -44 -104M0 -76C18 -92 30 -96 38 -118";
  const crowns = [
    [-48, -118, 34],
    [42, -130, 36],
    [-2, -150, 44],
  ].map(([cx = 0, cy = 0, r = 0]) =>
    form(
      6,
      shape(
        `M${cx - r} ${cy + r * 0.5}C${cx - r * 1.3} ${cy - r * 0.3} ${cx - r * 0.6} ${cy - r} ${cx - r * 0.1} ${cy - r * 0.8}C${cx + r * 0.5} ${cy - r * 1.2} ${cx + r * 1.3} ${cy - r * 0.3} ${cx + r} ${cy + r * 0.4}Q${cx + r * 0.5} ${cy + r} ${cx} ${cy + r * 0.6}Q${cx - r * 0.5} ${cy + r} ${cx - r} ${cy + r * 0.5}z`,
        lit("#fff0a0", "#ffc23a@45", "#d8781c"),
        stoneEdge(),
      ),
    ),
  );
  return put(
    `translate(${x} ${y}) scale(${scale})`,
    oval(14, 2, 50, 9, "#7a4a2a", 'opacity=".4"'),
    line(stem, stoneLine, 17),
    line(stem, "#9a6a44", 10),
    line(stem, "#d8a878", 3, 'transform="translate(-3 0)"'),
    ...crowns,
  );
};

export const canyon = (): string =>
  [
    box(0, 0, W, H, 0, down("#c8643a", "#f0a35c@14", "#ffd98a@30", "#fff3c4@45", "#fff3c4")),
    disc(390, 420, 360, glow("#fffdf0", "#fff3c0e0@42", "#ffe09a70@70", "#ffe09a00")),
    disc(390, 420, 226, lit("#fffef4", "#fff6c8@50", "#ffe08a")),
    mesa(210, 560, 96, 0.1),
    mesa(560, 520, 120, 0.35),
    mesa(120, 470, 90, 0.7),
    mesa(690, 440, 80, 0.8),
    dunes(),
    stoneGate([sandstone, red]),
    carving(60, 560, 0.9, 80),
    carving(700, 520, 0.9, 96),
    crack(points("80,700 96,740 78,770 92,812"), 7),
    boulder(points("580,800 640,776 700,800 712,852 588,856"), red, { size: 10 }),
    jar(150, 850, 1, -16),
    poplar(640, 800, 0.8),
    poplar(104, 976, 1.1),
    `<g style="mix-blend-mode:soft-light">${box(0, 0, W, H, 0, lit("#fff6c0a0", "#ffffff10@45", "#5a1a3ab0"))}</g>`,
    box(0, 0, W, 190, 0, down("#4a1a14b0", "#4a1a1400")),
    box(0, 960, W, H - 960, 0, down("#3a1c1400", "#3a1c14c0@40", "#2a140e")),
    dust("canyon", 0, 200, W, 800, 40),
  ].join("");
