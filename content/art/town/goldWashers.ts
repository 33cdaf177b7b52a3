// Where captives who gave in wash gold out of the river's sand. By `CFactory.model`: "factory_1_3" is the third level.
import { box, disc, glow, line, lit, oval, shape } from "../draw";
import { colours, ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { cutOut } from "./building";
import { goodsPile, shadow } from "./props";
import { trade } from "./trade";
import { logs, waterWheel } from "./yard";

const { gold, clay, wood, sky, stone } = ramps;
const thin = `stroke="${colours.outline}" stroke-width="1.3" stroke-linejoin="round"`;

/** Water runs down a wooden channel, and what is heavy stays behind its steps. */
const sluice = () =>
  shadow(40, 18) +
  line("M-26 -26V-2M8 -8V14", colours.outline, 6) +
  line("M-26 -26V-2M8 -8V14", wood[1], 3.6) +
  shape("M-44 -38L-30 -46L40 -2L26 8z", lit(clay[0], clay[1], clay[3]), thin) +
  shape(
    "M-38 -38L-30 -42L33 -2L26 3z",
    lit("#c9f0ee", sky[1], sky[2]),
    `stroke="${clay[3]}" stroke-width="1"`,
  ) +
  line("M-24 -30l7 -4M-12 -22l7 -4M0 -14l7 -4M12 -7l7 -4", gold[1], 3.4) +
  shape("M26 8L40 -2L44 10Q38 20 30 18z", lit("#e6fbf8", sky[1]), 'opacity=".85"');

/** Sand that hasn't been washed yet; it glitters. */
const heap = (size: number) =>
  oval(4, 2, 26 * size, 9 * size, "#23301a", 'opacity=".28"') +
  shape(
    `M${-26 * size} 2Q${-12 * size} ${-30 * size} 0 ${-31 * size}Q${14 * size} ${-28 * size} ${26 * size} 2Q0 ${11 * size} ${-26 * size} 2z`,
    lit(gold[0], gold[1], gold[2], clay[3]),
    thin,
  ) +
  [
    [-8, -14],
    [5, -21],
    [11, -7],
    [-2, -3],
  ]
    .map(
      ([x = 0, y = 0]) =>
        disc(x * size, y * size, 5, glow("#fffbe0", "#fff3b000")) + disc(x * size, y * size, 1.5, "#fff"),
    )
    .join("");

/** A tray of gold dust, ready to be carried away. */
const tray = () =>
  shadow(14) +
  box(-16, -10, 32, 11, 3, lit(clay[0], clay[1], clay[3]), thin) +
  oval(0, -11, 15, 5, lit(gold[0], gold[1], gold[2]), thin);

const design = trade({
  sign: "ingots",
  goods: gold,
  cloth: gold,
  tiles: [stone[1], "#7d828a", "#4c515d", "#292c38"],
  frame: wood,
  wall: clay,
  front: ["open", "door", "open"],
  form: "yard",
  things: [
    [1, 1.72, 0.95, waterWheel(), 1.05],
    [1, 2.05, 1.95, sluice(), 1],
    [1, 2.75, 1.2, heap(0.8)],
    [2, 1.7, 2.7, heap(1)],
    [3, 2.72, 2.05, tray()],
    [3, 0.5, 2.75, logs(4), 0.8],
    [4, 2.45, 2.72, goodsPile("cart", clay, 40)],
    [5, 2.8, 1.65, goodsPile("ingots", gold, 26)],
  ],
});

/** Larger than on a map, since the whole screen is about this house. */
const SIZE = 1.9;

export function factory(name: string): Picture | undefined {
  const [, level] = /^factory_\d_(\d)$/.exec(name) ?? [];
  if (!level) return undefined;
  const { width, height, svg } = cutOut(design(Number(level), name));
  const [w, h] = [Math.round(width * SIZE), Math.round(height * SIZE)];
  return {
    width: w,
    height: h,
    svg: svg.replace(`width="${width}" height="${height}"`, `width="${w}" height="${h}"`),
  };
}
