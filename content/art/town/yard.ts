// Tools and works that tell from afar what a yard makes. Drawn around their foot, as all props.
import { at, box, clipped, disc, down, glow, line, lit, oval, put, round, shape } from "../draw";
import { colours, type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { shadow } from "./props";

const { gold, wood, cinnabar, leaf, stone, clay, paper, silver, sky } = ramps;
const thin = `stroke="${colours.outline}" stroke-width="1.3" stroke-linejoin="round"`;

export const waterWheel = () => {
  const spokes = Array.from({ length: 8 }, (_, i) =>
    put(`rotate(${i * 45})`, line("M0 0V-33", wood[1], 3), box(-6, -40, 12, 8, 1, clay[1], thin)),
  ).join("");
  return (
    shape("M-58 -4L0 34L64 -8L58 -18L0 22L-50 -14z", down("#9fdbe0", sky[2]), thin) +
    line("M-34 0q6 -4 12 2M-6 18q6 -5 12 0M28 8q6 -5 12 -2", "#fff", 1.8) +
    put(
      "matrix(.8 .6 0 1 0 -30)",
      disc(0, 0, 33, "none", `stroke="${colours.outline}" stroke-width="9"`),
      disc(0, 0, 33, "none", `stroke="${clay[1]}" stroke-width="6"`),
      disc(0, 0, 20, "none", `stroke="${clay[2]}" stroke-width="3.5"`),
      spokes,
      disc(0, 0, 6, lit(...gold), thin),
    )
  );
};

export const logs = (count = 5) => {
  const log = (x: number, y: number) =>
    shape(
      `M${x - 7} ${y - 6}L${x + 25} ${y - 30}Q${x + 36} ${y - 26} ${x + 34} ${y - 16}L${x + 4} ${y + 7}z`,
      down(clay[1], clay[2], clay[3]),
      thin,
    ) +
    disc(x, y, 8, lit(paper[0], clay[0]), thin) +
    disc(x, y, 4.5, "none", `stroke="${clay[2]}" stroke-width="1"`) +
    disc(x, y, 1.8, clay[2]);
  const places = [
    [-16, -6],
    [1, 4],
    [18, 14],
    [-7, -19],
    [10, -9],
    [2, -32],
  ] as const;
  return (
    shadow(34) +
    places
      .slice(0, count)
      .map(([x, y]) => log(x, y))
      .join("")
  );
};

export const stump = () =>
  shadow(11) +
  shape("M-9 -10V0Q0 6 9 0V-10z", lit(clay[1], clay[3]), thin) +
  oval(0, -10, 9, 5, paper[1], thin) +
  line("M0 -12L14 -30", wood[1], 3) +
  shape("M10 -34L22 -28L18 -20L7 -25z", lit(...silver), thin);

export const target = () =>
  shadow(12) +
  line("M-9 0L0 -30L9 0", wood[1], 3.5) +
  [13, 9.5, 6, 2.6].map((r, i) => disc(0, -26, r, i % 2 ? paper[0] : cinnabar[1], thin)).join("") +
  line("M1 -27L16 -36", wood[2], 2) +
  shape("M14 -39L21 -38L17 -33z", leaf[1], thin);

export const tent = (cloth: Ramp) =>
  shadow(36) +
  shape("M-36 -4V-26L0 -10L36 -26V-4L0 16z", lit(paper[0], paper[2], paper[3]), thin) +
  shape("M-42 -24Q-12 -36 0 -66Q12 -36 42 -24L0 0z", lit(cloth[0], `${cloth[1]}@40`, cloth[2]), thin) +
  line("M0 -64Q-4 -32 -20 -12M0 -64Q4 -32 20 -12M0 -64V-1", cloth[3], 1.2, 'opacity=".6"') +
  shape("M-25 -18L-12 -12V9L-25 2z", wood[3], thin) +
  line("M0 -64V-78", wood[1], 2.5) +
  shape("M0 -78L14 -74L0 -69z", cinnabar[1], thin);

const smoke = (x: number, y: number) =>
  [
    [0, 0, 7],
    [5, -13, 10],
    [-1, -29, 13],
    [8, -47, 15],
  ]
    .map(([dx = 0, dy = 0, r = 0], i) => disc(x + dx, y + dy, r, "#f4efe6", `opacity="${0.7 - i * 0.15}"`))
    .join("");

export const kiln = () => {
  const dome = "M-42 4Q-48 -62 0 -66Q48 -62 42 4Q0 26 -42 4z";
  const courses = [-50, -36, -22, -8, 6].map((y) => `M-50 ${y}Q0 ${y + 22} 50 ${y}`).join("");
  return (
    shadow(46) +
    smoke(0, -90) +
    box(-9, -86, 18, 26, 2, lit(clay[1], clay[3]), thin) +
    shape(dome, round(clay[0], `${clay[1]}@40`, clay[3]), thin) +
    clipped(
      "kiln",
      shape(dome, "#000"),
      line(courses, clay[3], 1.4, 'opacity=".7"'),
      line(
        "M-30 -50V20M-14 -60V30M14 -60V30M30 -50V20",
        clay[3],
        1,
        'opacity=".45" stroke-dasharray="12 14"',
      ),
    ) +
    shape(
      "M-32 6V-14Q-22 -32 -8 -10V16z",
      down("#fff0a0", "#ffa02e", "#c2381c"),
      `stroke="${clay[3]}" stroke-width="4"`,
    )
  );
};

export const weapons = () =>
  shadow(20) +
  line("M-22 -22L20 2M-22 -8L20 16", wood[3], 6) +
  line("M-22 -22L20 2M-22 -8L20 16", clay[1], 3.2) +
  line("M-22 0V-28M20 24V-6", wood[1], 4.5) +
  [-14, -5, 4, 13]
    .map((x, i) => {
      const y = x * 0.57;
      const tip =
        i % 2
          ? `M${x - 3} ${y - 46}L${x} ${y - 58}L${x + 3} ${y - 46}z`
          : `M${x} ${y - 42}Q${x + 10} ${y - 50} ${x + 3} ${y - 60}Q${x - 2} ${y - 50} ${x} ${y - 42}z`;
      return (
        line(`M${x} ${y + 2}V${y - 44}`, wood[2], 2.4) +
        shape(tip, lit(...silver), thin) +
        shape(`M${x - 2.5} ${y - 43}h5l-2.5 7z`, cinnabar[1])
      );
    })
    .join("");

export const post = () =>
  shadow(8) +
  box(-3.5, -42, 7, 42, 3, lit(clay[0], clay[2]), thin) +
  line("M-11 -34L11 -26M-11 -20L11 -26", clay[1], 4.5) +
  disc(0, -42, 5, clay[0], thin);

/** Dyed lengths of cloth on a drying frame. */
export const cloths = (...dyes: Ramp[]) =>
  shadow(30) +
  dyes
    .map((dye, i) => {
      const [x, y] = [-30 + i * 16, -66 + i * 12];
      return shape(
        `M${x} ${y}L${x + 14} ${y + 10.5}V${y + 62}Q${x + 8} ${y + 54} ${x} ${y + 52}z`,
        lit(dye[0], `${dye[1]}@40`, dye[2]),
        thin,
      );
    })
    .join("") +
  line(`M-36 -72L${dyes.length * 16 - 26} ${-64 + dyes.length * 12}`, colours.outline, 5) +
  line(`M-36 -72L${dyes.length * 16 - 26} ${-64 + dyes.length * 12}`, clay[1], 2.8) +
  line(
    `M-34 -70V-12M${dyes.length * 16 - 28} ${-66 + dyes.length * 12}V${-10 + dyes.length * 12}`,
    wood[1],
    4,
  );

export const forge = () =>
  shadow(20) +
  disc(0, -24, 34, glow("#ffb43ca0", "#ff8a2a00")) +
  shape("M-18 -4V-20L0 -30L18 -20V-4L0 6z", lit(stone[1], stone[3]), thin) +
  at(-12, -50, 0.24, motifs.fire(cinnabar)) +
  shape("M24 2V-6H16V-13H42Q38 -6 34 -6V2L38 8H20z", lit(silver[1], silver[2], silver[3]), thin);

/** A hedge of tea along the slope. */
export const teaRow = () =>
  shadow(40, 20) +
  shape(
    "M-44 -22Q-46 -38 -32 -38Q-8 -30 34 2Q48 14 40 24Q28 28 14 18z",
    lit(leaf[1], `${leaf[2]}@50`, leaf[3]),
    thin,
  ) +
  Array.from({ length: 11 }, (_, i) =>
    disc(-33 + i * 7, -32 + i * 4.8, 4.4, leaf[i % 2 ? 0 : 1], 'opacity=".8"'),
  ).join("");
