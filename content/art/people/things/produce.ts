// What grows, and what runs and flies.
import { disc, line, oval, put, round } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { open, type Point } from "../curves";
import { rim } from "../light";
import { ink, pole, sharp, solid } from "./solid";

const { gold, silver, cinnabar, wood, paper, clay, leaf, rose } = ramps;
const fur: Ramp = ["#ffffff", "#f1eeea", "#c3bcb8", "#756c6a"];

export const basket = () =>
  line("M-52 -6Q-46 -84 0 -86Q46 -84 52 -6", wood[3], 10) +
  line("M-52 -6Q-46 -84 0 -86Q46 -84 52 -6", clay[1], 5.5) +
  [-40, -22, -4, 14, 32, -30, 6, 24, -12]
    .map((x, i) =>
      solid(
        [
          sharp(x, 4),
          [x - 12, -12 - (i % 3) * 5],
          sharp(x + 4 - (i % 2) * 8, -30 - (i % 3) * 6),
          [x + 12, -10],
        ],
        leaf,
        2.2,
      ),
    )
    .join("") +
  solid("-58,-2! 0,8 58,-2! 54,34 40,58! 0,64 -40,58! -54,34", clay, 3) +
  [14, 28, 42]
    .map((y) => line(`M${-54 + y * 0.2} ${y}Q0 ${y + 10} ${54 - y * 0.2} ${y}`, clay[3], 2.2, 'opacity=".6"'))
    .join("") +
  [-40, -24, -8, 8, 24, 40].map((x) => line(`M${x} 6L${x * 0.8} 60`, clay[3], 2, 'opacity=".5"')).join("") +
  line("M-58 -1Q0 9 58 -1", clay[0], 4);

export const sprig = () =>
  line("M0 14Q2 -10 -2 -34", leaf[3], 3.4) +
  [
    [0, -34, 0],
    [-2, -20, -60],
    [1, -22, 55],
    [0, -6, -70],
    [1, -4, 70],
  ]
    .map(([x, y, r]) =>
      put(`translate(${x} ${y}) rotate(${r})`, solid("0,0! -8,-12 0,-28! 8,-12", leaf, 2.2)),
    )
    .join("");

export const rice = () =>
  [-30, -17, -5, 7, 19, 32]
    .map((a, i) => {
      const len = 92 - Math.abs(a) * 0.4;
      const stem: Point[] = [
        [0, 34],
        [a * 0.25, -10],
        [a * 0.9, -len * 0.62],
        [a * 1.9, -len * 0.86],
        [a * 2.7, -len * 0.7],
      ];
      const ear = [0, 1, 2, 3, 4, 5, 6, 7]
        .map((k) => {
          const t = k / 7;
          const x = a * (0.9 + 1.8 * t);
          const y = -len * (0.62 + 0.26 * Math.sin(t * Math.PI * 0.72)) + t * t * 16;
          return put(
            `translate(${x + (k % 2 ? 3.4 : -3.4)} ${y}) rotate(${a * 2 + (k % 2 ? 28 : -28)})`,
            oval(0, 0, 3, 6.4, round("#fff2b8", "#eabb4c", "#b67a1e"), `stroke="#7a4e14" stroke-width="1.5"`),
          );
        })
        .join("");
      return (
        line(open(stem), "#7a5a1e", 4) +
        line(open(stem), "#d8b65a", 1.8) +
        (i % 2
          ? solid([sharp(0, 16), [a * 0.5, -20], sharp(a * 1.5, -len * 0.5), [a * 0.9, -18]], leaf, 2)
          : "") +
        ear
      );
    })
    .join("") + line("M-9 22Q0 28 9 22", cinnabar[1], 6);

export const haws = () =>
  pole(92, 30, 4.5, clay) +
  [-84, -62, -40, -18]
    .map(
      (y) =>
        disc(0, y, 12.5, round("#ffb09a", "#d8342c", "#8e1420"), rim(cinnabar, 2.4)) +
        disc(-4, y - 5, 3, "#fff", 'opacity=".9"'),
    )
    .join("");

export const falcon = () => {
  const b: Ramp = ["#d9c3a4", "#8d6a4c", "#573c2c", "#2c1c16"];
  return (
    solid("-6,6! -20,44 -30,72! -14,64! -6,74! 4,40 8,8!", b, 2.8) +
    solid("-2,8! -26,-8 -30,-44 -14,-74 4,-92 22,-92 30,-78 26,-58 26,-24 14,6", b, 3) +
    solid("8,-2 -2,-30 10,-56 24,-50 25,-20 16,2", paper, 2) +
    [-44, -34, -24, -14].map((y, i) => line(`M${8 + i} ${y}q5 4 11 0`, b[2], 2.2)).join("") +
    solid("2,-62! -20,-50 -36,-10 -34,34! -14,16 2,-20", ["#b99a78", "#6b4c38", "#412a20", "#241612"], 2.8) +
    line("M-8 -48Q-24 -20 -28 20M0 -44Q-12 -14 -18 14", b[0], 2, 'opacity=".5"') +
    solid("26,-84! 38,-82 40,-68! 32,-72 26,-72!", gold, 2.2) +
    disc(20, -80, 4.6, gold[1], `stroke="${ink}" stroke-width="2"`) +
    disc(20.5, -80, 2.2, ink) +
    line("M13 -87L26 -85", b[3], 3) +
    line("M4 4L2 14M12 4L12 14", gold[2], 5)
  );
};

export const goose = () =>
  solid("64,-8! 40,32 -8,42 -44,26 -54,-8 -34,-34 6,-30 34,-20", fur, 3) +
  solid("-34,-6 -52,-40 -56,-84 -44,-112 -24,-112 -20,-92 -32,-78 -30,-44 -12,-18", fur, 3) +
  solid("-50,-108! -84,-98! -76,-90! -48,-92!", ["#ffd98a", "#f29a32", "#b8601b", "#5e2a10"], 2.4) +
  disc(-40, -103, 4, ink) +
  solid("-18,-14 22,-24 66,-10! 34,14 0,18", silver, 2.8) +
  line("M4 -6L40 -6M0 4L32 4", silver[3], 2.6, 'opacity=".5"') +
  line("M-34 -28Q-28 -18 -20 -20", cinnabar[1], 7);

/** A root like a little man. */
export const ginseng = () =>
  [-24, -8, 10, 26]
    .map((turn) => put(`translate(0 -66) rotate(${turn})`, solid("0,0! -13,-24 0,-52! 13,-24", leaf, 2.2)))
    .join("") +
  [-8, 0, 8, 0]
    .map((x, i) =>
      disc(x, -116 + (i > 2 ? 9 : 0), 7, round("#ffb09a", "#d8342c", "#8e1420"), rim(cinnabar, 1.6)),
    )
    .join("") +
  solid(
    "-7,-68! 7,-68! 16,-44 38,-36 62,-52! 44,-20 22,-10 24,16 40,46 44,78! 22,52 2,26 -16,52 -40,74! -32,40 -22,12 -24,-12 -44,-14 -64,-34! -36,-38 -16,-46",
    ["#fff3cf", "#ecc98c", "#b98a4c", "#694520"],
    3,
  ) +
  line("M-14 -30h14M2 -20h14M-12 -4h12M0 8h12", "#8a6030", 2.4) +
  disc(-5, -54, 2.4, ink) +
  disc(6, -54, 2.4, ink);

/** A peony in its pot. */
export const pottedPeony = () =>
  line("M0 6Q-4 -30 0 -60M0 -10Q-24 -30 -32 -40M0 -16Q22 -34 34 -34", leaf[3], 6) +
  [
    [-38, -30, -70],
    [38, -26, 70],
    [-22, -8, -50],
    [24, -6, 50],
  ]
    .map(([x, y, turn]) =>
      put(`translate(${x} ${y}) rotate(${turn})`, solid("0,10! -12,-8 0,-28! 12,-8", leaf, 2.2)),
    )
    .join("") +
  (
    [
      [0, -78, 30],
      [-36, -50, 17],
      [38, -48, 18],
    ] as const
  )
    .map(
      ([x, y, r]) =>
        [0, 60, 120, 180, 240, 300]
          .map((turn) =>
            put(
              `translate(${x} ${y}) rotate(${turn})`,
              oval(0, -r * 0.56, r * 0.46, r * 0.52, round(rose[0], rose[1], rose[2]), rim(rose, 2)),
            ),
          )
          .join("") +
        disc(x, y, r * 0.44, round("#fff", rose[0], rose[1]), rim(rose, 1.6)) +
        disc(x, y, r * 0.16, gold[1]),
    )
    .join("") +
  solid("-34,2! 0,8 34,2! 24,44! 0,49 -24,44!", ["#d3ecf7", "#5b86b8", "#345a8c", "#172e52"], 3) +
  line("M-33 5Q0 13 33 5", paper[0], 4);

/** A shepherd's or a sage's staff, grown crooked. */
export const crook = () =>
  line("M2 366Q8 180 0 0Q-6 -90 4 -128Q16 -168 -14 -168Q-34 -164 -26 -144", wood[3], 15) +
  line("M2 366Q8 180 0 0Q-6 -90 4 -128Q16 -168 -14 -168Q-34 -164 -26 -144", clay[1], 9) +
  line("M0 330Q4 180 -3 0Q-8 -90 2 -126", clay[0], 2.6) +
  put("translate(4 -112) rotate(50)", solid("0,0! -8,-13 0,-30! 8,-13", leaf, 2)) +
  line("M-4 -86Q-22 -70 -18 -50", cinnabar[1], 4);
