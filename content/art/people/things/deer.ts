import { disc, line, oval } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { paint, rim } from "../light";
import { gleam, ink, sharp, solid } from "./solid";

const { gold, cinnabar, clay } = ramps;
const fur: Ramp = ["#ffffff", "#f1eeea", "#c3bcb8", "#756c6a"];
const dark: Ramp = ["#8a7a80", "#5a4650", "#3a2a32", "#1c1218"];

/** Its hoof stands at (x, 180). */
const leg = (x: number, top: number, half: number) =>
  solid(
    [
      sharp(x - half * 1.5, top),
      [x - half, 70],
      [x - half * 0.8, 120],
      sharp(x - half, 172),
      sharp(x + half, 172),
      [x + half * 0.8, 120],
      [x + half, 70],
      sharp(x + half * 1.5, top),
    ],
    fur,
    3,
  ) +
  solid(
    [sharp(x - half, 168), sharp(x + half, 168), sharp(x + half * 1.4, 181), sharp(x - half * 1.4, 181)],
    dark,
    2.4,
  );

const antler = (side: 1 | -1) => {
  const path = `M${side * 9} -104Q${side * 12} -134 ${side * 34} -152Q${side * 42} -172 ${side * 36} -192M${side * 18} -138Q${side * 4} -152 ${side * 6} -172M${side * 34} -152Q${side * 54} -156 ${side * 62} -174`;
  return line(path, clay[3], 11) + line(path, clay[0], 5.6);
};
const ear = (side: 1 | -1) =>
  solid(
    [
      sharp(side * 18, -92),
      [side * 46, -108],
      sharp(side * 62, -98),
      [side * 48, -82],
      sharp(side * 20, -78),
    ],
    fur,
  );
const eye = (x: number) => oval(x, -70, 4.6, 6.4, ink) + disc(x - 1.5, -73, 1.7, "#fff");

/** A white deer that looks at us, 180 above its hooves. */
export const deer = () =>
  leg(44, 40, 9) +
  solid("-12,10 30,0 66,16 74,54 58,84! 10,92 -20,80", fur, 3.2) +
  leg(20, 50, 9) +
  leg(-18, 50, 9.6) +
  solid("-20,-52 18,-52 22,-10 34,40 22,88 0,98 -24,86 -36,40 -26,-6", fur, 3.2) +
  antler(-1) +
  antler(1) +
  ear(-1) +
  ear(1) +
  solid("-24,-88 0,-108 24,-88 22,-62 13,-30 0,-22 -13,-30 -22,-62", fur, 3.2) +
  solid("-8,-36 0,-40 8,-36 0,-28", dark, 1.6) +
  eye(-15) +
  eye(15) +
  line("M-25 2Q-2 16 24 2", cinnabar[1], 8) +
  disc(0, 20, 10, paint(gold), rim(gold, 2.2)) +
  gleam(7, 0.7, [-24, 30], [-26, 56], [-16, 80]);
