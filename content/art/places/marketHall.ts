// The market hall at noon: through its gate one sees the ships, and light falls in from the upper left.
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
  oval,
  put,
  shape,
} from "../draw";
import { type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { type Calling, change, describe, type Sketch } from "../people/cast/describe";
import { heroes } from "../people/cast/heroes";
import { neighbours } from "../people/cast/neighbours";
import { figure } from "../people/figure";
import { letter } from "../volume";
import { dust, H, W } from "./common";

const { gold, cinnabar, wood, jade, clay, stone, plum } = ramps;

/** Where wall and floor meet. */
const FLOOR = 470;
const arch = "M150 480V300A225 225 0 0 1 600 300V480z";

/** A banner with what is sold below it. */
const banner = (x: number, y: number, ware: string, ramp: Ramp) =>
  put(
    `translate(${x} ${y})`,
    put("translate(8 8)", shape("M-26 0H26V104L0 120L-26 104z", "#1a0a08", `opacity=".35" ${blur(4)}`)),
    shape("M-26 0H26V104L0 120L-26 104z", lit(ramp[1], ramp[2], ramp[3]), edge(2.2)),
    shape("M-21 6H21V101L0 113L-21 101z", "none", `stroke="${gold[1]}" stroke-width="1.4" opacity=".8"`),
    box(-32, -7, 64, 10, 4, lit(gold[0], gold[1], gold[3]), edge(2)),
    disc(0, 48, 19, ramp[3], 'opacity=".5"'),
    letter(ware, 0, 48, 34, "#fff1c4"),
  );

const sail = (x: number, high: number, colour: string) =>
  line(`M${x} 330V${330 - high}`, "#8a6a5a", 4) +
  shape(
    `M${x + 3} ${336 - high}Q${x + 46} ${350 - high * 0.8} ${x + 40} 306L${x + 3} 312z`,
    colour,
    'opacity=".85"',
  ) +
  line(
    `M${x + 4} ${330 - high * 0.7}L${x + 42} ${336 - high * 0.6}M${x + 4} ${330 - high * 0.4}L${x + 44} ${332 - high * 0.32}`,
    "#b0604a",
    1.6,
    'opacity=".6"',
  );

function harbour(): string {
  const roll = dice("market harbour");
  const glitter = Array.from({ length: 16 }, () =>
    line(`M${150 + roll() * 430} ${328 + roll() * 40}h${14 + roll() * 26}`, "#fff", 2, 'opacity=".7"'),
  );
  return (
    box(140, 60, 470, 430, 0, down("#8fd0e6", "#d4efe6@45", "#fff6d8@80")) +
    disc(246, 128, 26, "#fffdf0") +
    oval(500, 122, 60, 9, "#fff", 'opacity=".85"') +
    oval(452, 131, 40, 7, "#fff", 'opacity=".85"') +
    put(
      "translate(0 -104)",
      shape("M140 290Q210 220 270 262Q330 214 400 268Q480 226 620 290V340H140z", "#a9cfd2"),
      box(140, 322, 470, 60, 0, down("#7fc4cc", "#c4e9dc")),
      ...glitter,
      sail(212, 120, "#f7d9a8"),
      sail(322, 150, "#f4b99a"),
      sail(446, 130, "#fbe3b8"),
      sail(520, 96, "#f4b99a"),
      shape("M190 326H290L276 344H204zM300 326H410L394 346H316zM426 326H560L546 344H440z", "#a0705a"),
      box(140, 372, 470, 220, 0, down("#f3d9a2", "#e2b878")),
    )
  );
}

/** Flagstones run to the gate. */
const flagstones = () => {
  const rows = [0, 26, 60, 104, 160, 230, 320, 430, 570, 740, 940].map((d) => FLOOR + d);
  const x = (column: number, y: number) => (375 + column * (y - 250) * 0.4).toFixed(0);
  const joints = rows.map((y, i) => {
    const next = rows[i + 1] ?? H + 30;
    const columns = Array.from({ length: 15 }, (_, j) => j - 7 + (i % 2) / 2);
    return `M0 ${y}H750${columns.map((c) => `M${x(c, y)} ${y}L${x(c, next)} ${next}`).join("")}`;
  });
  return line(joints.join(""), "#7a4630", 2.4, 'opacity=".45"');
};

const pillar = (x: number) =>
  box(x - 17, 90, 34, 400, 0, across("#c8543c", `${cinnabar[2]}@50`, cinnabar[3]), edge(2.4)) +
  box(x - 21, 128, 42, 20, 2, lit(...gold), edge(2)) +
  box(x - 25, 462, 50, 26, 4, lit(...stone), edge(2.2));

const panelling = Array.from({ length: 16 }, (_, i) =>
  line(`M${i * 50} 90V480`, "#3a1c18", 2, 'opacity=".35"'),
).join("");

export const marketHall = () =>
  box(0, 0, W, 500, 0, lit("#8c5636", "#5d3222@55", "#3a1c18")) +
  panelling +
  disc(375, 300, 330, glow("#fff0c0c0", "#ffd27a50@60", "#ffd27a00")) +
  clipped("marketGate", `<path d="${arch}"/>`, harbour()) +
  shape(arch, "none", `stroke="${wood[3]}" stroke-width="22"`) +
  shape(arch, "none", `stroke="${wood[1]}" stroke-width="16"`) +
  shape(arch, "none", `stroke="${gold[1]}" stroke-width="3"`) +
  box(0, FLOOR, W, H - FLOOR, 0, down("#f0c88c", "#c98a58@30", "#7a4630")) +
  flagstones() +
  oval(360, 560, 330, 160, glow("#fff3c8c0", "#fff3c800")) +
  pillar(96) +
  pillar(654) +
  banner(38, 134, "茶", jade) +
  banner(712, 134, "絲", plum) +
  dust("market", 20, 120, 710, 960, 60) +
  box(0, 1050, W, H - 1050, 0, down("#2a0f0a00", "#2a0f0a90@50", "#2a0f0ab0"));

/** Two beams through windows that one doesn't see. */
export const marketLight = () =>
  ["M-60 96L190 96L640 1240L260 1240z", "M250 96L330 96L800 1000L640 1120z"]
    .map((beam) => shape(beam, down("#fff3c84c", "#fff3c81c@34", "#fff3c800@80"), blur(14)))
    .join("");

// --- who walks by, between the booths and us ---

export const passerSize = { width: 300, height: 420 } as const;

/** The passers. Each is drawn from the pit of the neck, which lies at this height. */
const passers: readonly (readonly [Sketch, Calling, scale: number, y: number])[] = [
  [change(heroes.farmer.田守義 as Sketch, { looks: "right" }), "farmer", 0.66, 250],
  [change(heroes.fighter.霍驚鴻 as Sketch, { looks: "left" }), "fighter", 0.62, 298],
  [change(heroes.farmer.桑小滿 as Sketch, { looks: "left" }), "farmer", 0.64, 250],
  [change(neighbours.小六子 as Sketch, { looks: "right" }), "merchant", 0.66, 264],
];

export const marketPasser = (index: number) => {
  const [sketch, calling, scale, y] = passers[index % passers.length] as (typeof passers)[number];
  return put(`translate(150 ${y}) scale(${scale})`, figure(describe(sketch, calling, 3)));
};

const wares: readonly (readonly [MotifName, Ramp, x: number, y: number, scale: number])[] = [
  ["crate", clay, 18, 62, 0.92],
  ["jar", jade, 90, 50, 0.86],
  ["rice", gold, 30, 24, 0.62],
];

/** Wares that were just unloaded. */
export const marketWares = () =>
  oval(92, 152, 88, 16, "#2a0f0a", `opacity=".45" ${blur(4)}`) +
  wares
    .map(([name, ramp, x, y, scale]) => put(`translate(${x} ${y}) scale(${scale})`, motifs[name](ramp)))
    .join("");
