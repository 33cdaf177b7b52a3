// The hand that points at what is to be tapped next.
import { line, lit, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { type Point, smooth } from "../people/curves";
import { form, paint, rim } from "../people/light";

const { gold, jade, paper } = ramps;
const skin: Ramp = ["#fff6ea", "#fde0c6", "#efb898", "#9c5a41"];
const indigo: Ramp = ["#9db4d0", "#4a6690", "#2e4367", "#18253d"];

/** A trailing "!" marks a corner. */
const outline = (text: string): Point[] =>
  text.split(" ").map((point) => {
    const [x = 0, y = 0] = point.replace("!", "").split(",").map(Number);
    return point.endsWith("!") ? [x, y, 1] : [x, y];
  });
const part = (text: string, ramp: Ramp, width = 3) =>
  shape(smooth(outline(text)), paint(ramp), rim(ramp, width));

const curled = (x: number, y: number, w: number, h: number) =>
  part(
    `${x},${y + 10} ${x + w / 2},${y} ${x + w},${y + 10} ${x + w},${y + h - 8} ${x + w / 2},${y + h} ${x},${y + h - 8}`,
    skin,
    2.8,
  );

const sleeve =
  part("-16,142! 60,142! 72,176 78,214! 24,222 -30,214! -24,176", indigo) +
  part("-18,140! 20,146 62,140! 65,156! 20,162 -21,156!", gold, 2.6) +
  part("-12,132! 20,138 56,132! 58,141! 20,147 -14,141!", paper, 2.4);

const bangle = (
  [
    [jade[3], 10],
    [jade[1], 6],
  ] as const
)
  .map(([colour, width]) => line("M-16 126Q20 136 58 126", colour, width))
  .join("");

/** Upright, the fingertip on (0, 0); 110 wide, 220 high. */
const upright =
  form(10, sleeve) +
  form(9, part("-12,12 0,-2 12,12 13,62 30,66 62,74 66,104 56,136! -12,136! -20,108 -14,74", skin)) +
  form(6, curled(13, 56, 19, 42) + curled(31, 61, 18, 40) + curled(48, 68, 17, 36)) +
  form(6, part("-16,84 -6,78 12,88 34,92 42,100 36,109 12,109 -6,116 -16,106", skin, 2.8)) +
  shape(
    smooth(outline("-6,12 0,3 6,12 5,20 -5,20")),
    lit("#ffffff", "#ffd0c8", "#ee9a90"),
    'stroke="#a9694f" stroke-width="1.4"',
  ) +
  form(4, `<g fill="none">${bangle}${line("M-12 125Q10 132 30 131", jade[0], 2)}</g>`);

/** The hand as it reaches in from the lower right. */
export const hand = put("rotate(-50) scale(.84)", upright);
