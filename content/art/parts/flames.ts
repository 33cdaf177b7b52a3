import { down, edge, put, shape } from "../draw";
import { make, type Part, type PartTable } from "./Part";

/** A flame has three shapes. */
const tongues = [
  [
    "M-32 0Q-40 -46 -8 -72Q-12 -46 6 -42Q0 -76 24 -100Q22 -64 36 -46Q46 -24 32 0z",
    "M-18 0Q-22 -30 0 -44Q2 -26 14 -24Q26 -14 18 0z",
  ],
  [
    "M-32 0Q-46 -34 -24 -64Q-20 -44 -6 -48Q-14 -82 8 -108Q8 -74 26 -62Q48 -32 32 0z",
    "M-18 0Q-26 -22 -8 -38Q-4 -24 6 -30Q26 -18 18 0z",
  ],
  [
    "M-32 0Q-42 -40 -18 -58Q-10 -92 10 -96Q2 -70 18 -56Q34 -70 34 -84Q50 -36 32 0z",
    "M-18 0Q-22 -26 -4 -40Q0 -26 10 -34Q26 -20 18 0z",
  ],
] as const;
const flame = ([outer, inner]: readonly [string, string]): Part =>
  make(
    120,
    120,
    put(
      "translate(58 114)",
      shape(outer, down("#ffd25a", "#ff8a2c", "#d8402c"), edge(2)),
      shape(inner, down("#fffbe0", "#ffdf7a")),
    ),
  );

export const flames: PartTable = Object.fromEntries(
  tongues.map((shapes, i) => [`flame${i}`, () => flame(shapes)]),
);
