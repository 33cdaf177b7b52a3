import { box, disc, line, lit, put, shape } from "../draw";
import { brush, points, smooth } from "../people/curves";
import { inside } from "../people/light";
import type { Beast, Bird } from "./Pet";

/** The middle of the face lies beside that of the head: it looks a little aside. */
export const FACE = -13;

const almond = smooth(points("-24,3 -16,-16 6,-24 27,-13! 24,10 6,23 -14,20"));
/** The farther eye is narrower. */
const eyes = [
  [-46, 0.94, -1],
  [49, 1.04, 1],
] as const;

const placed = (draw: (side: 1 | -1) => string) =>
  eyes
    .map(([x, wide, side]) => put(`translate(${FACE + x} 3) scale(${side * wide * 1.17} 1.17)`, draw(side)))
    .join("");

/** Large, with an iris that fills them; lids end thick outside. */
export const openEyes = ({ iris, mark }: Beast | Bird, sharp = false): string =>
  placed(
    (side) =>
      shape(almond, "#ffffff") +
      inside(
        almond,
        disc(2, 0, 21.5, lit(iris[2], `${iris[1]}@45`, iris[0])),
        disc(2, 0, 11, "#12101d"),
        box(-30, -26, 62, 15, 0, mark, 'opacity=".28"'),
      ) +
      put(`translate(${side < 0 ? 11 : -5} -8)`, disc(0, 0, 6.5, "#fff")) +
      disc(side < 0 ? -6 : 9, 9, 3.2, "#fff", 'opacity=".85"') +
      shape(
        sharp
          ? brush(points("-23,-3 -14,-18 6,-25 33,-17"), 9, 0.1, 0.6)
          : brush(points("-25,0 -15,-18 6,-25 29,-11"), 7, 0.2, 0.6),
        mark,
      ) +
      line("M-14 21Q4 27 20 17", mark, 2.6, 'opacity=".6"'),
  );

export const closedEyes = ({ coat, mark }: Beast | Bird): string =>
  placed(
    () =>
      shape(almond, coat[1], `stroke="${coat[1]}" stroke-width="8"`) +
      shape(brush(points("-25,6 -12,17 8,18 29,2"), 8, 0.2, 0.5), mark),
  );
