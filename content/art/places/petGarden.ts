// Where pets live: a garden on the hill. Its tree is the calm large shape behind them, in each season of its own colour.
import { blur, box, dice, disc, down, edge, glow, line, lit, mix, oval, put, shape } from "../draw";
import { ramps } from "../look";
import { facade, hills } from "../scenes/layers";
import { dust, W } from "./common";

const { jade, stone, leaf } = ramps;
const [cx, cy, r] = [375, 440, 248];
/** Sky above what is drawn around the tree, for high screens. */
const SKY = 290;
const GROUND = 870;
export const gardenHeight = SKY + GROUND;

interface Season {
  /** The outline of one leaf around (0, 0), from its stalk at the lower end. */
  leafShape: string;
  /** From where the light falls to the shade. */
  leaves: readonly [string, string, string, string, string, string];
  sky: readonly string[];
  light: string;
  hills: readonly [far: string, near: string];
  haze: string;
  grass: readonly [rim: string, light: string, main: string, deep: string];
}

export const seasons = {
  spring: {
    leafShape:
      "M0 -11A5 5 0 0 1 8 -6A5 5 0 0 1 9 5A5 5 0 0 1 0 10A5 5 0 0 1 -9 5A5 5 0 0 1 -8 -6A5 5 0 0 1 0 -11z",
    leaves: ["#fff3f2", "#ffdfe2", "#ffc3cc", "#f6a0b4", "#dd7a9a", "#b4567c"],
    sky: ["#6fb4cf", "#a8d8dc@34", "#e3efdc@58", "#fff0d8@80"],
    light: "#fffbe0",
    hills: ["#a9cdd6", "#8fbfa8"],
    haze: "#fff4e0",
    grass: ["#f6f8b0", "#c3dc7a", "#86b458", "#3f7a44"],
  },
  summer: {
    leafShape: "M0 -13Q9 -4 0 13Q-9 -4 0 -13z",
    leaves: ["#e8f59a", "#c0e06a", "#8fc552", "#5fa346", "#3c7f42", "#285c3c"],
    sky: ["#3f93b8", "#7fc4d6@34", "#cdeadf@58", "#f8f6d4@80"],
    light: "#fffbe0",
    hills: ["#8fc1cc", "#78ab92"],
    haze: "#f4f8dc",
    grass: ["#f1f3a4", "#b4d468", "#74aa4c", "#2f6a3e"],
  },
  autumn: {
    leafShape: "M0 12L-2 5L-9 8L-7 3L-13 0L-7 -2L-9 -9L-3 -5L0 -13L3 -5L9 -9L7 -2L13 0L7 3L9 8L2 5z",
    leaves: ["#ffb45c", "#ff8a4a", "#ee5f3a", "#d8432f", "#b52c2c", "#8f2030"],
    sky: ["#3f8aa6", "#7db9c2@34", "#cfe3cf@56", "#fff0c4@78"],
    light: "#fff0b8",
    hills: ["#8fb9c4", "#7fa79a"],
    haze: "#fff3cf",
    grass: ["#f1f3a4", "#b9c96a", "#7fa04e", "#24402e"],
  },
  /** The last leaves, by moonlight. */
  winter: {
    leafShape: "M0 12Q-2 2 -13 -4Q-8 -12 0 -8Q8 -12 13 -4Q2 2 0 12z",
    leaves: ["#fff0a8", "#ffdc72", "#f6bf48", "#dd9a34", "#b4722c", "#7e4c2c"],
    sky: ["#101f44", "#223f70@34", "#4a6c9a@58", "#a3b2c4@80"],
    light: "#dfeaff",
    hills: ["#3f5f8a", "#34527a"],
    haze: "#a9bcd4",
    grass: ["#dfe8f2", "#8fa6b4", "#54707e", "#22384a"],
  },
} satisfies Record<string, Season>;

/** Leaves only at the rim of the crown, so that it stays calm inside. */
function crown({ leafShape, leaves }: Season): string {
  const roll = dice("crown");
  const lightAt = (x: number, y: number) =>
    Math.max(0, Math.min(1, (x - cx + (y - cy) * 1.2) / (2.5 * r) + 0.5));
  const ring = (count: number, from: number, to: number, size: number) =>
    Array.from({ length: count }, () => {
      const angle = roll() * 2 * Math.PI;
      const bump = 1 + 0.05 * Math.sin(angle * 5 + 1) + 0.035 * Math.sin(angle * 9);
      const away = r * bump * (from + roll() * (to - from));
      const [x, y] = [cx + Math.cos(angle) * away * 1.06, cy + Math.sin(angle) * away * 0.96];
      const shade = Math.floor(lightAt(x, y) * 4.4 + roll() * 1.8 - 0.5);
      const colour = leaves[Math.max(0, Math.min(5, shade))] ?? "";
      return fallen(leafShape, x, y, size * (0.8 + roll() * 0.5), roll() * 360, colour);
    }).join("");
  const [first, second, , fourth, fifth, last] = leaves;
  return (
    disc(cx + 14, cy + 20, r + 20, "#3a2a3a", `opacity=".25" ${blur(16)}`) +
    ring(300, 0.86, 1.14, 1.5) +
    `<g ${blur(5)}>${disc(cx, cy, r * 0.95, lit(first, `${mix(second, fourth, 0.5)}@42`, `${fifth}@76`, last))}</g>` +
    `<g opacity=".5">${ring(150, 0.5, 0.9, 1.25)}</g>` +
    disc(cx - 16, cy + 4, r * 0.8, glow(`${mix(first, "#fff2c8", 0.5)}9a`, `${second}50@55`, `${second}00`)) +
    ring(330, 0.84, 1.12, 1.35)
  );
}

const fallen = (leafShape: string, x: number, y: number, size: number, turn: number, colour: string) =>
  put(
    `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${turn.toFixed(0)}) scale(${size.toFixed(2)})`,
    shape(leafShape, colour),
  );

const boughs = () => {
  const d =
    "M560 760C548 690 566 640 540 580C520 530 470 500 452 430M540 580C566 530 610 510 622 460M548 640C510 610 470 606 430 570";
  return (
    line(d, "#2f1822", 30) +
    line(d, lit("#a98a86", "#6c4a4c", "#4a2c34"), 23) +
    line(d, "#d8bcae", 4, 'opacity=".5" transform="translate(-6 -4)"')
  );
};

/** Water that falls in threads from the rocks at the left. */
function waterfall(): string {
  const roll = dice("fall");
  const thread = () => {
    const x = 34 + roll() * 32;
    const colour = roll() < 0.5 ? "#8fc4d6" : "#ffffff";
    return line(
      `M${x} ${352 + roll() * 60}V${726 - roll() * 40}`,
      colour,
      1.6 + roll() * 2.4,
      'opacity=".8"',
    );
  };
  return (
    shape(
      "M-10 760V330Q30 300 62 326L78 420L104 470L112 600L150 700V780z",
      lit("#9fb0ae", "#6d8486@45", "#486068"),
      'stroke="#35505a" stroke-width="2"',
    ) +
    shape("M-10 330Q30 300 62 326L70 372Q30 350 -10 366z", lit(leaf[0], leaf[1], leaf[2])) +
    box(30, 352, 40, 374, 8, down("#f2fbff", "#cfeaf2", "#ffffff")) +
    Array.from({ length: 9 }, thread).join("") +
    oval(50, 726, 52, 14, "#ffffff", `opacity=".75" ${blur(5)}`)
  );
}

const rock = (x: number, y: number, w: number, h: number) =>
  put(
    `translate(${x} ${y}) scale(${w / 100} ${h / 100})`,
    shape(
      "M-50 0L-42 -55L-18 -100L16 -92L40 -50L50 0z",
      lit("#d6dcd8", "#93a09e@42", "#5d6c70"),
      'stroke="#33414a" stroke-width="1.6" stroke-linejoin="round"',
    ),
    line("M-18 -100L-6 -50L-14 -4M16 -92L20 -40", "#33414a", 1.4, 'opacity=".45"'),
    shape("M-18 -100L16 -92L5 -80L-22 -78z", leaf[1], 'opacity=".75"'),
  );

const tuft = (x: number, y: number, size: number) =>
  put(
    `translate(${x} ${y}) scale(${size})`,
    shape(
      "M-16 0Q-20 -14 -24 -18Q-12 -14 -9 -4Q-10 -22 -4 -30Q0 -18 0 -4Q6 -20 14 -24Q10 -10 9 -2Q16 -10 24 -12Q18 -4 16 0z",
      lit(leaf[0], leaf[1], leaf[2]),
      `stroke="${leaf[3]}" stroke-width="1.6"`,
    ),
  );

/** The flat stone on which a pet shows itself. */
const stage = (x: number, y: number) =>
  oval(x + 14, y + 30, 262, 40, "#14201a", `opacity=".45" ${blur(9)}`) +
  shape(
    `M${x - 246} ${y}Q${x - 250} ${y + 34} ${x - 190} ${y + 44}Q${x} ${y + 62} ${x + 196} ${y + 42}Q${x + 250} ${y + 34} ${x + 246} ${y}z`,
    down("#8a8f8c", "#4f5a5e"),
    edge(2.4),
  ) +
  oval(x, y, 246, 38, lit("#fff6e0", "#d9d2c0@45", "#9fa09a"), edge(2.4)) +
  oval(x - 6, y - 3, 212, 29, "none", 'stroke="#8a8678" stroke-width="2" opacity=".55"');

const lamp = () =>
  put(
    "translate(690 752) scale(.94)",
    shape("M-14 6L-10 -40H10L14 6z", lit(stone[0], stone[1], stone[2]), edge(2.2)),
    shape("M-30 -40H30L22 -52H-22z", lit(stone[0], stone[1], stone[2]), edge(2.2)),
    box(-19, -84, 38, 32, 3, lit("#fff0b0", "#ffb85a", "#d8702c"), edge(2.2)),
    line("M-19 -84V-52M-6 -84V-52M7 -84V-52M19 -84V-52", "#5d5a58", 4),
    shape(
      "M-42 -82Q-20 -92 -8 -112H8Q20 -92 42 -82L36 -76H-36z",
      lit(stone[0], stone[1], stone[2]),
      edge(2.2),
    ),
    disc(0, -116, 7, lit(stone[0], stone[2]), edge(2)),
    disc(0, -68, 60, glow("#ffd98a90", "#ffb05a00")),
  );

/** Leaves in the air around the crown. */
const flying = [
  [150, 300, 1.7, 20],
  [112, 520, 1.4, 80],
  [640, 300, 1.5, 140],
  [612, 700, 1.9, 200],
  [182, 690, 1.3, 250],
  [668, 560, 1.2, 300],
  [250, 190, 1.1, 30],
  [530, 176, 1.3, 100],
] as const;

export function petGarden(name: keyof typeof seasons): string {
  const season: Season = seasons[name];
  const { leafShape, leaves, sky, light, haze, grass } = season;
  const mood = {
    sky: [],
    sun: light,
    far: season.hills[0],
    near: season.hills[1],
    haze,
    night: name === "winter",
  };
  const roll = dice("fallen");
  const onGround = Array.from({ length: 44 }, () =>
    fallen(
      leafShape,
      roll() * W,
      770 + roll() * 90,
      0.8 + roll() * 0.7,
      roll() * 360,
      leaves[1 + Math.floor(roll() * 4)] ?? "",
    ),
  );
  const inTheAir = flying.map(
    ([x, y, size, turn], i) =>
      fallen(leafShape, x + 4, y + 8, size, turn, "#3a1c2a30") +
      fallen(leafShape, x, y, size, turn, leaves[i % 4] ?? ""),
  );
  return put(
    `translate(0 ${SKY})`,
    box(0, -SKY, W, gardenHeight, 0, down(...sky)),
    disc(120, 150, 320, glow(`${light}f0`, `${light}70@42`, `${light}00`)),
    mood.night ? disc(120, 120, 46, lit("#ffffff", "#e4ecf8")) : "",
    hills(430, 190, season.hills[0], "maple-a"),
    hills(560, 150, season.hills[1], "maple-b"),
    put("translate(662 560) scale(.62)", facade(0, 0, 170, 2, jade, mood, 0.46)),
    waterfall(),
    box(0, 500, W, 220, 0, down(`${haze}00`, `${haze}b0@70`, `${haze}00`)),
    boughs(),
    crown(season),
    shape(
      `M-10 742Q140 706 300 722T760 712V${GROUND}H-10z`,
      down(grass[1], `${grass[2]}@30`, `${grass[3]}@90`),
    ),
    line("M-10 742Q140 706 300 722T760 712", grass[0], 4, 'opacity=".8"'),
    oval(375, 760, 330, 50, glow(`${light}a0`, `${light}00`)),
    rock(40, 800, 150, 80),
    rock(706, 796, 170, 104),
    tuft(96, 806, 1.2),
    tuft(628, 792, 1.1),
    tuft(150, 760, 0.8),
    tuft(590, 752, 0.8),
    tuft(690, 848, 1.4),
    tuft(30, 852, 1.4),
    stage(375, 806),
    ...onGround,
    lamp(),
    `<g style="mix-blend-mode:screen">${shape("M60 90L230 60L620 860H170z", lit(`${light}48`, `${light}00`), blur(18))}</g>`,
    ...inTheAir,
    dust("maple", 110, 180, 540, 600, 46),
  );
}
