// What stands along the streets and on the square, one tile wide. The map knows it by names that begin with "P_".
import { disc, lit, oval, put, shape } from "../draw";
import { colours, ramps } from "../look";
import { cutOut, type MapPicture } from "./building";
import { block, floor } from "./iso";
import {
  bamboo,
  blossom,
  boat,
  ginkgo,
  goodsPile,
  pine,
  rock,
  shadow,
  stall,
  stand,
  tree,
  willow,
} from "./props";

const { cinnabar, clay, gold, jade, leaf, night, rose, sky, stone, wood } = ramps;
const thin = `stroke="${colours.outline}" stroke-width="1.3" stroke-linejoin="round"`;

/** A ring of stone under a roof of its own. */
const well = () =>
  shadow(34) +
  shape("M-31 -12V-2Q-30 16 0 17Q30 16 31 -2V-12z", lit(stone[0], stone[1], stone[3]), thin) +
  shape(
    "M-31 2Q-10 13 14 10M-22 -1V9M-6 5V16M12 4V15M25 -2V8",
    "none",
    `stroke="${stone[3]}" stroke-width="1.2"`,
  ) +
  oval(0, -12, 31, 15, lit(stone[0], stone[1]), thin) +
  oval(0, -11, 22, 10, "#1f4a5e", thin) +
  oval(-4, -8, 13, 5, "#5fb0c0") +
  shape("M-27 -12V-72H-22V-12zM22 -12V-72H27V-12z", lit(cinnabar[1], cinnabar[2]), thin) +
  shape("M-24 -55H24V-50H-24z", lit(...wood), thin) +
  shape("M-1 -52V-24H1V-52z", clay[0]) +
  shape("M-7 -30H7L5 -17H-5z", lit(clay[0], clay[1], clay[2]), thin) +
  shape(
    "M-40 -66Q-20 -74 -14 -96H14Q20 -74 40 -66Q20 -58 0 -58Q-20 -58 -40 -66z",
    lit(night[0], night[1], night[2]),
    thin,
  ) +
  shape(
    "M-24 -65Q-10 -74 -8 -95M-9 -60Q-2 -72 -2 -95M9 -60Q4 -72 4 -95M24 -65Q12 -74 9 -95",
    "none",
    `stroke="${night[3]}" stroke-width="1.4"`,
  ) +
  shape("M-17 -98H17V-93H-17z", lit(gold[0], gold[1], gold[2]), thin) +
  disc(0, -101, 4, lit(gold[0], gold[2]), thin);

/** A tree in a bed of stone, for paved places. */
const planted = (plant: string) =>
  block({ x0: 0.14, y0: 0.14, x1: 0.86, y1: 0.86, z: 0, height: 11 }, stone[0], stone[1], stone[2], thin) +
  floor(0.25, 0.25, 0.75, 0.75, 11, leaf[1], thin) +
  stand(0.5, 0.5, 11, plant);

/** A boat on its way down the canal, to the lower left. */
const afloat = (...load: string[]) => stand(0.5, 1, 12, put("scale(-1 1)", boat(), ...load));

const standing: Readonly<Record<string, () => string>> = {
  tree: () => stand(0.5, 0.5, 0, tree(), 1.2),
  blossom: () => stand(0.5, 0.5, 0, blossom(), 1.1),
  ginkgo: () => stand(0.5, 0.5, 0, ginkgo(), 1.1),
  willow: () => stand(0.5, 0.5, 0, willow(), 1.2),
  pine: () => stand(0.5, 0.5, 0, pine(), 1.25),
  bamboo: () => stand(0.5, 0.5, 0, bamboo(), 1.1),
  rock: () => stand(0.5, 0.5, 0, rock("meadow")),
  well: () => stand(0.5, 0.6, 0, well()),
  tea: () => stand(0.5, 0.5, 0, stall(cinnabar, "teapot", jade), 1.15),
  fruit: () => stand(0.5, 0.5, 0, stall(gold, "peach", rose), 1.15),
  silk: () => stand(0.5, 0.5, 0, stall(sky, "silk", rose), 1.15),
  planted: () => planted(blossom()),
  boat: () => afloat(),
  barge: () =>
    afloat(
      put("translate(22 4)", goodsPile("jar", clay, 26)),
      put("translate(36 6)", goodsPile("jar", clay, 26)),
    ),
};

export const wayside = (name: string): MapPicture =>
  cutOut({ size: [1, 1], body: (standing[name] ?? tree)() });
