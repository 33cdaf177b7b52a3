import { disc, down, line, lit, oval, put, round, shape } from "../../art/draw";
import { colours, type Ramp, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { minersHammer } from "../../art/motifs/treasures";
import { make } from "../../art/parts/Part";
import { inked } from "../../art/volume";

const { skin, clay, night, jade, paper, gold, leaf, plum, cinnabar, silver, rose, sky } = ramps;
const edge = `stroke="${colours.outline}" stroke-width="2.5" stroke-linejoin="round"`;

/** A worker from the shoulders up, in a straw hat. */
const worker = (x: number, y: number, size: number, jacket: readonly string[]) =>
  put(
    `translate(${x} ${y}) scale(${size})`,
    shape("M-19 34C-19 16-9 11 0 11S19 16 19 34z", down(jacket[1] ?? "", jacket[2] ?? ""), edge),
    line("M-5 12L0 20L5 12", paper[0], 3),
    disc(0, 0, 12, round(skin[0], skin[1], skin[2]), edge),
    oval(-4.5, 1, 1.6, 2.4, colours.outline) + oval(4.5, 1, 1.6, 2.4, colours.outline),
    line("M-3 6.5Q0 9 3 6.5", colours.outline, 1.8),
    shape("M-22 -4Q-8 -9 0 -21Q8 -9 22 -4Q0 2-22 -4z", down(gold[0], gold[1], gold[2]), edge),
    line("M-10 -7Q0 -4 10 -7", gold[3], 1.6),
  );

/** The trade of a building, on a round shield. */
const trade = (motif: MotifName, ground: Ramp, ramp: Ramp) =>
  make(
    84,
    84,
    disc(42, 46, 38, "#0d0402", 'opacity=".5"') +
      disc(42, 42, 39, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.3"`) +
      disc(42, 42, 34, lit(ground[1], ground[2], ground[3])) +
      put("translate(14 13) scale(.55)", `<g filter="url(#ink-3-2b120e)">${motifs[motif](ramp)}</g>`),
  );

export default {
  signMine: make(76, 76, put("translate(3 3) scale(.7)", inked(minersHammer()))),
  // By the type of the building: scholars, farmers, craftsmen, merchants, fighters, gardens.
  LD_tubiao1: trade("book", night, sky),
  LD_tubiao2: trade("wheat", leaf, gold),
  LD_tubiao3: trade("hammer", clay, silver),
  LD_tubiao4: trade("abacus", plum, gold),
  LD_tubiao5: trade("sword", cinnabar, silver),
  LD_tubiao10: trade("lotus", jade, rose),
  /** New workers. */
  LD_DJ_qunzhong: make(
    84,
    64,
    worker(20, 28, 0.9, night) + worker(64, 28, 0.9, jade) + worker(42, 32, 1, clay),
  ),
};
