import { disc, edge, lit, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { flag } from "../../art/motifs/contests";
import { child, lady } from "../../art/motifs/folk";
import { ingots } from "../../art/motifs/money";
import { bank, map, wine } from "../../art/motifs/places";
import { make } from "../../art/parts/Part";
import { inked } from "../../art/volume";

const { gold, leaf } = ramps;

/** What each race is about, by its type. */
const subjects = { 16: map, 17: ingots, 18: wine, 19: child, 20: lady, 21: bank, 22: flag };

const medal = (body: string) =>
  make(
    124,
    124,
    disc(62, 66, 55, "#0d0402", 'opacity=".35"') +
      disc(62, 61, 55, lit(gold[0], gold[1], gold[3]), edge(2)) +
      disc(62, 61, 48, lit("#fffdf0", "#fbe8bd@50", "#e9c27c")) +
      put("translate(21 18) scale(.84)", inked(body)),
  );

const sign = (body: string) => make(64, 64, put("translate(3 3) scale(.58)", inked(body)));

/** Around the heads of the first three, with laurels of bamboo. */
const ring = (metal: Ramp) =>
  make(
    152,
    152,
    [-1, 1]
      .flatMap((side) =>
        [0, 1, 2, 3, 4].map((i) =>
          put(
            `translate(76 76) rotate(${side * (62 + i * 24)}) translate(0 -66)`,
            shape("M0 -9Q13 -6 10 9Q-4 12 -7 2Q-8 -6 0 -9z", lit(leaf[0], leaf[1], leaf[2]), edge(1.6)),
          ),
        ),
      )
      .join("") +
      disc(76, 76, 66, "none", 'stroke="#3a1c12" stroke-width="12"') +
      disc(76, 76, 66, "none", `stroke="${metal[2]}" stroke-width="9"`) +
      disc(75, 75, 66.5, "none", `stroke="${metal[1]}" stroke-width="6"`) +
      disc(75, 75, 67.5, "none", `stroke="${metal[0]}" stroke-width="1.8"`),
  );

export default {
  ring1: ring(gold),
  ring2: ring(ramps.silver),
  ring3: ring(ramps.clay),
  ...Object.fromEntries(
    Object.entries(subjects).flatMap(([type, draw]) => [
      [`CB_MB_chongbanghuodong_${type}`, medal(draw())],
      [`CB_BT_hd_${type}`, sign(draw())],
    ]),
  ),
};
