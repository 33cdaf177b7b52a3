// Where a guild builds its hall: scaffolding before the rising sun, and all that is needed lies about.
import { box, dice, disc, down, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { facade, moods } from "../scenes/layers";
import { wall } from "../town/courts";
import { rows } from "../town/Design";
import { terrace } from "../town/ground";
import { house } from "../town/house";
import { block, onLeft, onRight } from "../town/iso";
import { castShadow, paving } from "../town/paving";
import { crate, pine, stand } from "../town/props";
import { logs } from "../town/yard";
import { dust, W } from "./common";

const { gold, cinnabar, wood, jade, paper, clay, stone } = ramps;
const thin = 'stroke="#3a1c12" stroke-width="1.3" stroke-linejoin="round"';
const cane: Ramp = ["#f4e3a0", "#cfae5a", "#94763a", "#5a4420"];

export const height = 820;
/** Where the upper corner of the ground lies. */
const [LEFT, TOP] = [366, 488];
const SCALE = 0.84;
const ground = { x0: 0.5, y0: 0.5, x1: 3.4, y1: 4.5 };

const pole = (x: number, y0: number, y1: number) =>
  line(`M${x} ${y0}V${y1}`, "#4a2c14", 6.5) + line(`M${x - 0.6} ${y0}V${y1}`, cane[1], 3.6);
const rail = (x0: number, x1: number, y: number) =>
  line(`M${x0} ${y}H${x1}`, "#4a2c14", 6) + line(`M${x0} ${y - 0.6}H${x1}`, cane[0], 3);
const planks = (x0: number, x1: number, y: number) =>
  box(x0, y - 4, x1 - x0, 8, 2, lit(clay[0], clay[1], clay[2]), thin);

/** Canes and planks before a wall. */
const scaffold = (length: number, top: number) => {
  const posts = Array.from({ length: Math.round(length / 50) + 1 }, (_, i) => i * 50);
  const floors = [64, 128].filter((y) => y < top);
  return [
    ...posts.map((x) => pole(x, 4, -top)),
    line(`M0 -4L50 -64M${length} -64L${length - 50} -128`, cane[2], 3.4),
    ...floors.flatMap((y) => [planks(-8, length + 8, -y), rail(-10, length + 10, -y - 24)]),
  ].join("");
};

const hall = () =>
  terrace({ x0: 0, y0: 0, x1: 4, y1: 5 }, 12) +
  house({
    ground,
    z: 12,
    wall: paper,
    frame: cinnabar,
    tiles: jade,
    ridge: gold,
    eaves: 0.3,
    storeys: [
      { left: ["window", "gate", "gate", "window"], right: rows(["window"], 3), height: 74 },
      { left: rows(["window"], 4), right: rows(["window"], 3), height: 52 },
    ],
  }) +
  onLeft(3.78, 0.5, 12, scaffold(200, 168)) +
  onRight(4.88, 3.4, 12, scaffold(150, 168));

const bricks = (columns: number, courses: number) =>
  Array.from({ length: courses * columns }, (_, i) => {
    const [z, x] = [Math.floor(i / columns) * 11, (columns - 1 - (i % columns)) * 0.32];
    return block({ x0: -x, y0: 0, x1: 0.3 - x, y1: 0.62, z, height: 10 }, clay[0], clay[1], clay[2], thin);
  }).join("");

/** Lifts beams on a rope. */
const crane = () => {
  const beam = "M-14 -224L96 -262";
  return (
    oval(16, 2, 46, 15, "#5a3a2a", 'opacity=".35"') +
    line("M-30 0L-4 -220M26 6L0 -220M-20 -70L18 -66M-12 -140L10 -137", "#4a2c14", 10) +
    line("M-30 0L-4 -220M26 6L0 -220M-20 -70L18 -66M-12 -140L10 -137", wood[0], 5.6) +
    line(beam, "#4a2c14", 11) +
    line(beam, clay[0], 6.6) +
    line("M94 -261V-150M94 -186L66 -150M94 -186L122 -150", "#5a4020", 2.6) +
    box(54, -152, 82, 15, 3, lit(clay[0], clay[1], clay[2]), thin) +
    disc(94, -261, 8, lit(...stone), thin)
  );
};

function behind(): string {
  const roll = dice("site");
  const far = (base: number, colour: string, step: number) => {
    const tops = Array.from(
      { length: Math.ceil(W / step) + 1 },
      (_, i) => `L${i * step} ${base - roll() * 74}`,
    );
    return shape(`M-20 ${base + 300}${tops.join("")}L${W + 20} ${base + 300}z`, colour);
  };
  const houses = [
    [20, 660, jade],
    [150, 592, clay],
    [604, 600, clay],
    [738, 670, jade],
  ] as const;
  return (
    box(0, 0, W, height, 0, down("#55679e", "#b78ca8@24", "#f7b58e@42", "#ffe0a4@58")) +
    disc(214, 410, 340, glow("#fff2c0d0", "#ffd48a50@50", "#ffd48a00")) +
    disc(214, 410, 124, lit("#fffdf0", "#ffe9a8@50", "#ffc878")) +
    [
      [130, 176, 92],
      [598, 140, 110],
      [660, 254, 70],
    ]
      .map(([x = 0, y = 0, r = 0]) => oval(x, y, r, 11, "#ffe4cc", 'opacity=".75"'))
      .join("") +
    far(520, "#d99a8e", 110) +
    far(560, "#c0848a", 70) +
    houses
      .map(([x, y, tiles]) =>
        put(`translate(${x} ${y}) scale(.92)`, facade(0, 0, 190, 3, tiles, moods.dusk, 0.4)),
      )
      .join("")
  );
}

/** The yard, and what stands in it. */
const [FROM, TO] = [-1.6, 13];
const yard = () => [
  paving(
    { x0: FROM, y0: FROM, x1: TO, y1: TO },
    { tones: ["#f0cf9c", "#e8c28c", "#f6d9aa", "#dfb680"], joint: "#b9875a", size: 1 },
    "site",
  ),
  ...[wall({ along: "x", at: FROM, from: FROM, to: TO }), wall({ along: "y", at: FROM, from: FROM, to: TO })]
    .flat()
    .sort((a, b) => a.depth - b.depth)
    .map(({ body }) => body),
  castShadow({ x0: 0, y0: 0, x1: 4, y1: 5 }, 190),
  stand(-0.9, 4.4, 0, pine(), 1.2),
  stand(4.6, -0.9, 0, pine(), 1.1),
  hall(),
  stand(0, 6.6, 0, crane(), 0.96),
  stand(2, 7.4, 0, logs(5), 1.5),
  stand(3.6, 7, 0, bricks(4, 3), 1.1),
  stand(6, 0.4, 0, bricks(5, 4), 1.2),
  stand(7.4, -0.6, 0, logs(3), 1.3),
  stand(7.2, 2.6, 0, crate(), 1.3),
];

export const buildingSite = (): string =>
  behind() +
  put(`translate(${LEFT} ${TOP}) scale(${SCALE})`, ...yard()) +
  `<g style="mix-blend-mode:soft-light">${box(0, 0, W, height, 0, lit("#ffe6b0c0", "#ffd0a020@50", "#40205090"))}</g>` +
  dust("site", 90, 220, 570, 420, 34) +
  box(0, 660, W, 160, 0, down("#4a201800", "#4a2018b0"));
