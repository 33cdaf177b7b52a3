// Where people sit together: at feasts, and where business is done.
import { blur, box, disc, down, edge, glow, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { make } from "./Part";

const { gold, wood } = ramps;

/** A round-backed chair, which forms a ring around the person who sits in it. */
export const seatBack = make(
  150,
  132,
  disc(80, 72, 58, "#1a050a", `opacity=".5" ${blur(5)}`) +
    disc(75, 66, 60, lit(wood[0], `${wood[1]}@40`, wood[3]), edge(2.4)) +
    disc(75, 66, 54, "none", `stroke="${gold[1]}" stroke-width="2.6"`) +
    disc(75, 66, 51, lit("#c8543c", "#8f2420@50", "#4d0f14"), `stroke="${wood[3]}" stroke-width="2"`) +
    disc(66, 52, 40, glow("#ffb98a70", "#ffb98a00")) +
    disc(75, 6, 7, lit(...gold), edge(2)),
);

const scallops = (each: string) => Array.from({ length: 10 }, () => each).join("");

const cover = (cloth: Ramp, drop: number) =>
  shape(
    `M8 24H228V${24 + drop}${scallops("q-11 11 -22 0")}z`,
    lit(cloth[1], `${cloth[2]}@55`, cloth[3]),
    edge(2.2),
  ) +
  line(`M10 ${21 + drop}${scallops("q10.8 11 21.6 0")}`, gold[1], 2.4, 'opacity=".9"') +
  box(9, 26, 218, 8, 0, down("#1a050a70", "#1a050a00"));

const legs =
  shape("M22 24H38L34 76H22zM214 24H198L202 76H214z", lit(wood[0], wood[2]), edge(2.2)) +
  shape("M36 26H200Q196 44 170 42H66Q40 44 36 26z", lit(wood[1], wood[2]), edge(2));

/** A table, 236 wide. Its cloth hangs down by `drop` and carries a name; the table of a free seat is bare. */
export const table = (cloth?: Ramp, drop = 44) =>
  oval(128, cloth ? 33 + drop : 77, 108, 7, "#1a050a", `opacity=".5" ${blur(3)}`) +
  (cloth ? cover(cloth, drop) : legs) +
  shape("M4 18L20 3H216L232 18z", lit("#e6a267", "#b26a3c"), edge(2.2)) +
  box(3, 17, 230, 11, 3, lit(wood[0], wood[1], wood[2]), edge(2.2)) +
  box(7, 19, 222, 2.4, 1, "#ffdca8", 'opacity=".8"');

/** The arrow over a free seat that the player can take. */
export const joinArrow = make(
  110,
  110,
  disc(55, 55, 54, glow("#ffe9a0d0", "#ffc04a60@55", "#ffb03a00")) +
    put("translate(0 5)", shape("M40 12H70V48H90L55 88L20 48H40z", gold[3], edge(3))) +
    shape("M40 12H70V48H90L55 88L20 48H40z", lit("#fffbe0", gold[1], gold[2]), edge(3)) +
    line("M46 18V54H32", "#fff", 3, 'opacity=".8"'),
);

/** A short fact on a dark plate. */
export const fact = make(
  120,
  48,
  box(2, 4, 116, 42, 21, "#0d0402", 'opacity=".4"') +
    box(2, 2, 116, 42, 21, lit(gold[1], gold[2], gold[3])) +
    box(4.5, 4.5, 111, 37, 18.5, down("#2a0f0a", "#4a2016")),
  [30, 22, 30, 22],
);
