// Things that stand about in the town. Each is drawn around its foot at (0, 0), in pixels of the map.
import { at, box, dice, disc, down, line, lit, oval, put, round, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { project } from "./iso";

const { gold, wood, cinnabar, leaf, stone, clay, paper, rose, jade, sky } = ramps;
const thin = `stroke="${colours.outline}" stroke-width="1.3" stroke-linejoin="round"`;
const hair = `stroke="${colours.outline}" stroke-width=".9"`;

/** Stands a prop on the map, in tiles. */
export const stand = (x: number, y: number, z: number, prop: string, scale = 1) => {
  const [px, py] = project(x, y, z);
  return put(`translate(${px} ${py}) scale(${scale})`, prop);
};

export const shadow = (rx: number, ry = rx * 0.6) => oval(rx * 0.35, 1, rx, ry, "#23301a", 'opacity=".28"');

const motif = (name: MotifName, ramp: Ramp, x: number, y: number, size: number) =>
  at(x - size / 2, y - size / 2, size / 100, motifs[name](ramp));

export const lantern = (ramp: Ramp = cinnabar) =>
  line("M0 -2V3", colours.outline, 1.5) +
  oval(0, 10, 7, 7.5, round("#fff0b0", `${ramp[0]}@35`, ramp[1]), thin) +
  line("M0 3V17M-3.4 4Q-6 10 -3.4 16.4M3.4 4Q6 10 3.4 16.4", ramp[2], 0.8) +
  box(-3.5, 1.5, 7, 2.6, 1, gold[1], hair) +
  box(-3.5, 16, 7, 2.6, 1, gold[1], hair) +
  line("M-1.5 19V24M1.5 19V24", gold[2], 1.2);

export const lampPost = () =>
  shadow(8) +
  box(-2, -46, 4, 46, 1, lit(...wood), thin) +
  line("M0 -43H12", colours.outline, 4) +
  line("M0 -43H12", wood[1], 2) +
  put("translate(12 -42)", lantern());

/** A shop's cloth sign on a pole: what is sold here stands on it. */
export const banner = (name: MotifName, cloth: Ramp, goods: Ramp) =>
  shadow(7) +
  box(-2, -84, 4, 84, 1, lit(...wood), thin) +
  disc(0, -86, 3.5, gold[1], thin) +
  line("M0 -78H26", colours.outline, 4.5) +
  line("M0 -78H26", wood[0], 2) +
  shape("M2 -75H27V-36L14.5 -28L2 -36z", lit(cloth[0], `${cloth[1]}@30`, cloth[2]), thin) +
  shape("M4.5 -72.5H24.5V-37.5L14.5 -31L4.5 -37.5z", "none", `stroke="${gold[1]}" stroke-width="1"`) +
  disc(14.5, -55, 10, paper[0], hair) +
  motif(name, goods, 14.5, -55, 17);

/** A round sign over a door. */
export const shield = (name: MotifName, cloth: Ramp, goods: Ramp, size = 30) =>
  disc(0, 0, size * 0.62, lit(...gold), thin) +
  disc(0, 0, size * 0.52, lit(cloth[1], cloth[2], cloth[3]), hair) +
  motif(name, goods, 0, 0, size * 0.76);

export const pot = (flower: Ramp) =>
  shadow(7) +
  shape("M-7 -9H7L5 0H-5z", lit(sky[0], sky[2]), thin) +
  [
    [-5, -14, 6],
    [5, -14, 6],
    [0, -19, 7],
  ]
    .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, round(leaf[0], leaf[1], leaf[2]), hair))
    .join("") +
  [
    [-6, -17],
    [3, -22],
    [6, -14],
    [-1, -14],
  ]
    .map(([x = 0, y = 0]) => disc(x, y, 2.4, flower[1], `stroke="${flower[3]}" stroke-width=".7"`))
    .join("");

/** Leaves in clumps: dark ones behind and below, lit ones in front. */
function crown(
  clumps: readonly (readonly [x: number, y: number, r: number])[],
  ramp: Ramp,
  seed: string,
): string {
  const roll = dice(seed);
  const rim = clumps.map(([x, y, r]) => disc(x, y, r + 1.6, colours.outline)).join("");
  const dark = clumps.map(([x, y, r]) => disc(x, y, r, round(ramp[1], `${ramp[2]}@60`, ramp[3]))).join("");
  const light = clumps
    .flatMap(([x, y, r]) =>
      Array.from({ length: 5 }, () => {
        const [angle, far] = [Math.PI * (0.9 + roll() * 0.9), r * (0.25 + roll() * 0.55)];
        return disc(
          x + Math.cos(angle) * far,
          y + Math.sin(angle) * far,
          r * (0.12 + roll() * 0.14),
          ramp[0],
          'opacity=".55"',
        );
      }),
    )
    .join("");
  return rim + dark + light;
}

const trunk = (height: number, width: number) =>
  shape(
    `M${-width} 0Q${-width * 0.4} ${-height * 0.4} ${-width * 0.6} ${-height}H${width * 0.6}Q${width * 0.4} ${-height * 0.4} ${width} 0z`,
    lit(clay[1], clay[2], clay[3]),
    thin,
  );

export const tree = (ramp: Ramp = leaf, seed = "tree") =>
  shadow(24) +
  trunk(30, 5) +
  crown(
    [
      [-15, -36, 13],
      [14, -35, 14],
      [-9, -52, 14],
      [10, -54, 13],
      [0, -42, 17],
    ],
    ramp,
    seed,
  );

/** An old pine: flat clouds of needles on a leaning trunk. */
export const pine = () => {
  const cushion = (x: number, y: number, w: number) =>
    shape(
      `M${x - w} ${y}Q${x - w * 0.9} ${y - w * 0.5} ${x - w * 0.4} ${y - w * 0.42}Q${x} ${y - w * 0.85} ${x + w * 0.4} ${y - w * 0.42}Q${x + w * 0.95} ${y - w * 0.5} ${x + w} ${y}Q${x} ${y + w * 0.35} ${x - w} ${y}z`,
      lit(jade[1], `${jade[2]}@55`, jade[3]),
      thin,
    ) +
    line(
      `M${x - w * 0.6} ${y - w * 0.12}q${w * 0.2} ${-w * 0.2} ${w * 0.4} 0M${x} ${y - w * 0.3}q${w * 0.2} ${-w * 0.2} ${w * 0.4} 0`,
      leaf[0],
      1.5,
      'opacity=".6"',
    );
  return (
    shadow(20) +
    shape(
      "M-5 0Q-1 -16 -7 -28Q-11 -40 3 -56L7 -54Q-2 -40 1 -28Q8 -14 6 0z",
      lit(clay[1], clay[2], clay[3]),
      thin,
    ) +
    line("M-3 -28L15 -37M-3 -24L-16 -30", clay[3], 3.5) +
    cushion(17, -36, 15) +
    cushion(-17, -30, 14) +
    cushion(4, -54, 17)
  );
};

export const willow = () =>
  shadow(26) +
  trunk(40, 5) +
  crown(
    [
      [-12, -52, 14],
      [12, -52, 14],
      [0, -60, 15],
    ],
    leaf,
    "willow",
  ) +
  [-24, -17, -9, 0, 9, 17, 24]
    .map((x, i) => {
      const d = `M${x * 0.8} ${-56 + Math.abs(x) * 0.2}Q${x * 1.2} -40 ${x * 1.15} ${-16 - (i % 3) * 6}`;
      return line(d, leaf[3], 5) + line(d, leaf[1], 3) + line(d, leaf[0], 1.2, 'stroke-dasharray="3 3"');
    })
    .join("");

export const bamboo = () =>
  shadow(16) +
  [-8, 0, 8]
    .map((x, i) => {
      const h = 58 + ((i * 17) % 21);
      return (
        line(`M${x} 0Q${x + 1} ${-h / 2} ${x + 4} ${-h}`, colours.outline, 5) +
        line(`M${x} 0Q${x + 1} ${-h / 2} ${x + 4} ${-h}`, leaf[1], 3) +
        [0.45, 0.65, 0.85, 1]
          .map((t) =>
            shape(
              `M${x + 3 * t} ${-h * t}q9 -7 16 1q-9 3 -16 -1q-9 -7 -16 1q9 3 16 -1`,
              leaf[2],
              `stroke="${leaf[3]}" stroke-width=".8"`,
            ),
          )
          .join("")
      );
    })
    .join("");

export const rock = (seed = "rock", scale = 1) => {
  const roll = dice(seed);
  const top = 16 + roll() * 14;
  return put(
    `scale(${scale})`,
    shadow(18),
    shape(
      `M-18 0L-15 ${-top * 0.6}L-5 ${-top}L7 ${-top * 0.8}L18 ${-top * 0.35}L19 0Q0 7 -18 0z`,
      lit(stone[0], stone[1], stone[2]),
      thin,
    ),
    shape(
      `M-5 ${-top}L0 ${-top * 0.4}L-4 3Q10 5 19 0L18 ${-top * 0.35}L7 ${-top * 0.8}z`,
      stone[3],
      'opacity=".32"',
    ),
    shape(`M-15 -2q5 -6 10 -1q6 -5 9 2q-9 3 -19 -1z`, leaf[1], 'opacity=".9"'),
  );
};

export const crate = (ramp: Ramp = clay) =>
  shadow(13) +
  shape("M0 -24L14 -17L0 -9L-14 -17z", ramp[0], thin) +
  shape("M-14 -17L0 -9V2L-14 -6z", ramp[1], thin) +
  shape("M14 -17L0 -9V2L14 -6z", ramp[2], thin) +
  line("M-7 -13V-2M7 -13V-2", ramp[3], 1.2);

export const goodsPile = (name: MotifName, ramp: Ramp, size = 26) =>
  shadow(size * 0.45) + motif(name, ramp, 0, -size * 0.44, size);

export const stall = (ramp: Ramp, name: MotifName, goods: Ramp) =>
  shadow(30) +
  [
    [-24, -4],
    [24, -4],
    [0, 12],
  ]
    .map(([x = 0, y = 0]) => box(x - 1.5, y - 50, 3, 50, 0, wood[1], hair))
    .join("") +
  shape("M-26 -22L0 -8L26 -22V-8L0 8L-26 -8z", lit(...clay), thin) +
  motif(name, goods, -11, -25, 17) +
  motif(name, goods, 11, -25, 17) +
  motif(name, goods, 0, -19, 17) +
  shape("M-32 -46L0 -66L32 -46L0 -28z", lit(ramp[0], ramp[1], ramp[2]), thin) +
  shape(
    "M-32 -46L0 -28V-20L-8 -26L-16 -29L-24 -34L-32 -38zM32 -46L0 -28V-20L8 -26L16 -29L24 -34L32 -38z",
    ramp[2],
    thin,
  ) +
  shape("M-16 -56L16 -37L24 -41.5L-8 -61z", paper[0], 'opacity=".85"');

export const lion = () =>
  shadow(13) +
  shape("M-12 -2V-11L0 -17L12 -11V-2L0 5z", lit(stone[1], stone[2], stone[3]), thin) +
  line("M-12 -8L0 -2L12 -8", stone[0], 1.4, 'opacity=".7"') +
  shape("M-7 -8Q-10 -20 -3 -26H7Q13 -18 10 -8L3 -3z", lit(stone[0], stone[1], stone[3]), thin) +
  shape("M-7 -8V-17M-1 -5V-15", "none", `stroke="${stone[3]}" stroke-width="1.6"`) +
  [
    [-9, -27],
    [-8, -35],
    [-2, -40],
    [6, -39],
    [11, -33],
    [10, -25],
    [3, -22],
    [-4, -22],
  ]
    .map(([x = 0, y = 0]) => disc(x, y, 4.2, stone[2], hair))
    .join("") +
  disc(0, -31, 8, round(stone[0], stone[1], stone[2]), hair) +
  line("M-5 -35L-2 -34M2 -34L5 -35M-4 -27Q0 -23 4 -27", colours.ink, 1.4) +
  disc(-3, -32.5, 1, colours.ink) +
  disc(3, -32.5, 1, colours.ink) +
  oval(0, -29.5, 2, 1.4, stone[3]);

export const boat = () =>
  shape("M-46 -12Q-20 4 12 10Q36 12 50 2Q42 22 10 22Q-30 18 -46 -12z", lit(...clay), thin) +
  shape("M-46 -12Q-20 -14 14 -4Q38 0 50 2Q36 12 12 10Q-20 4 -46 -12z", down(wood[2], wood[1]), thin) +
  shape("M-22 -6Q-16 -30 4 -24Q20 -20 20 4Q0 4 -22 -6z", lit(paper[1], clay[0], clay[1]), thin) +
  line("M-15 -7Q-10 -26 6 -20M-4 -4Q2 -22 15 -12", clay[3], 1.1);

export const blossom = () => tree([rose[0], rose[1], rose[2], "#8f3b55"], "blossom");

export const ginkgo = () => tree(["#fff0a0", "#f0bf3f", "#bf8320", "#7a4d12"], "ginkgo");
