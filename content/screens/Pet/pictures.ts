import { begonia, box, down, lit, put, shape } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { part } from "../../art/parts";
import { make } from "../../art/parts/Part";
import { inked } from "../../art/volume";

/** The lower half of an opened row: a sunken field in the same paper. */
const drawer = make(
  160,
  96,
  shape(begonia(3, 3, 154, 88, 9), down("#ead3a2", "#f3e2bb"), 'stroke="#c8995a" stroke-width="2"') +
    box(8, 6, 144, 7, 3, down("#8a5a2a60", "#8a5a2a00")),
  [28, 28, 28, 28],
);

const sign = (motif: MotifName, material: Material) =>
  make(96, 96, put("scale(.889) translate(4 4)", motifs[motif](ramps[material])));

/** A paw in the quality's own gold or wood. */
const paw = make(
  64,
  64,
  inked(
    ["M32 30Q50 32 48 48Q42 58 32 54Q22 58 16 48Q14 32 32 30z"]
      .concat(
        [
          [13, 27, 6.5],
          [25, 15, 7],
          [40, 15, 7],
          [52, 27, 6.5],
        ].map(
          ([x = 0, y = 0, r = 0]) =>
            `M${x - r} ${y}A${r} ${r * 1.3} 0 1 0 ${x + r} ${y}A${r} ${r * 1.3} 0 1 0 ${x - r} ${y}z`,
        ),
      )
      .map((d) => shape(d, lit(...ramps.gold)))
      .join(""),
  ),
);

const levels = [1, 2, 3, 4, 5, 6];

export default {
  drawer,
  paw,
  signAtlas: sign("books", "sky"),
  signKing: sign("crown", "gold"),
  signAwake: sign("lotus", "rose"),
  signDetail: sign("scroll", "sky"),
  signHalo: sign("fire", "cinnabar"),
  signRank: sign("trophy", "gold"),
  ...Object.fromEntries(levels.map((level) => [`pennant${level}`, part(`pennant${level}`) ?? drawer])),
};
