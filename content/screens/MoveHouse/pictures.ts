import {
  across,
  begonia,
  blur,
  box,
  disc,
  down,
  edge,
  glow,
  line,
  lit,
  oval,
  put,
  shape,
} from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";
import { type PlateKind, plate } from "../../art/parts/plates";
import { inked } from "../../art/volume";

const { gold, cinnabar, jade, wood, sky, plum, clay, silver, paper } = ramps;

/** The colours of the roofs, as they are seen in the harbour. */
const roofs: Record<number, Ramp> = {
  1: sky,
  2: plum,
  3: clay,
  101: cinnabar,
  102: jade,
  103: ["#fff0a8", "#f0c04a", "#c98a24", "#7a4d12"],
};

export const storey = { width: 738, height: 258 } as const;
const EAVE = 50;

/** One floor of a house from outside: its eave, a wall of paper between red posts, a railing. */
function floor(tiles: Ramp, wall: readonly [light: string, deep: string], rim: string) {
  const { width: w, height: h } = storey;
  const count = 30;
  const ribs = Array.from({ length: count + 1 }, (_, i) => {
    const share = i / count;
    return `M${44 + share * (w - 88)} 8L${6 + share * (w - 12)} ${EAVE - 2}`;
  });
  const ends = Array.from({ length: count + 1 }, (_, i) =>
    disc(6 + (i / count) * (w - 12), EAVE + 1, 6.5, lit(gold[0], gold[1], gold[2]), edge(1.4)),
  );
  const post = (x: number) =>
    box(x, EAVE, 24, h - EAVE - 6, 3, across(cinnabar[0], `${cinnabar[1]}@35`, cinnabar[2]), edge(1.8)) +
    box(x - 3, h - 26, 30, 20, 3, lit(...gold), edge(1.6));
  return make(
    w,
    h,
    [
      box(26, EAVE - 4, w - 52, h - EAVE - 2, 2, lit(wall[0], wall[1]), `stroke="${rim}" stroke-width="2"`),
      box(26, EAVE, w - 52, 40, 0, down("#3a1c1290", "#3a1c1200")),
      box(26, h - 18, w - 52, 12, 0, down(wood[0], wood[1], wood[2]), edge(1.4)),
      line(`M30 ${h - 16}H${w - 30}`, gold[1], 1.6),
      post(20),
      post(w - 44),
      shape(`M44 6H${w - 44}L${w - 2} ${EAVE}H2z`, lit(tiles[0], `${tiles[1]}@30`, tiles[2]), edge(2.2)),
      line(ribs.join(""), tiles[3], 2, 'opacity=".55"'),
      line(ribs.join(""), tiles[0], 1.2, 'opacity=".5" transform="translate(-3 0)"'),
      ...ends,
      box(36, 1, w - 72, 9, 4.5, lit(gold[0], gold[1], gold[2]), edge(1.6)),
    ].join(""),
  );
}

const others = [paper[0], "#f0d9a8"] as const;
const mine = ["#f4fbe8", "#c4e2b2"] as const;

const sign = (kind: PlateKind, name: MotifName, ramp: Ramp) =>
  make(100, 100, plate(kind) + inked(put("translate(12 10) scale(.72)", motifs[name](ramp))));

/** Floats over the player's own house, and leads to a higher one. */
const swords = make(
  130,
  130,
  disc(65, 62, 62, glow("#fff0b0e0", "#ffb14a80@50", "#ffb03a00")) +
    put(
      "translate(21 16) scale(.88)",
      plate("contest"),
      inked(put("translate(14 10) scale(.7)", motifs.swords(silver))),
    ),
);

/** The flag at houses that the player has left behind. */
const flagPassed = make(
  60,
  84,
  oval(20, 78, 14, 4, "#0d0402", 'opacity=".4"') +
    line("M16 78V6", wood[3], 7) +
    line("M16 78V6", wood[0], 3.6) +
    shape("M18 10Q34 2 54 12L46 26L54 40Q34 32 18 42z", lit(gold[0], gold[1], gold[2]), edge(2.4)) +
    disc(16, 5, 5, lit(...gold), edge(2)),
);

/** The rim of the window out of which somebody looks. */
const windowRim = make(
  160,
  150,
  shape(begonia(3, 3, 154, 144, 16), "none", `stroke="${wood[3]}" stroke-width="9"`) +
    shape(begonia(3, 3, 154, 144, 16), "none", `stroke="${gold[1]}" stroke-width="5"`) +
    shape(begonia(8, 8, 144, 134, 13), "none", `stroke="${wood[2]}" stroke-width="2"`),
);

/** A stamp that tells a state, such as "已入住". */
const stamp = (words: string, ramp: Ramp) =>
  make(
    150,
    64,
    put(
      "translate(75 32) rotate(-5)",
      box(-66, -24, 132, 48, 9, "none", `stroke="${ramp[2]}" stroke-width="4"`),
      `<text y="11" font-size="32" font-weight="900" text-anchor="middle" font-family="Noto Serif TC" fill="${ramp[2]}">${words}</text>`,
    ),
  );

const plateOf = make(
  702,
  92,
  box(4, 10, 694, 78, 14, "#0d0402", `opacity=".5" ${blur(4)}`) +
    shape(
      begonia(4, 4, 694, 78, 14),
      lit(gold[0], gold[1], gold[2]),
      `stroke="${gold[3]}" stroke-width="1.4"`,
    ) +
    shape(begonia(8, 8, 686, 70, 12), down("#24505c", "#12333e", "#0c2430")),
  [40, 40, 40, 40],
);

export default {
  ...Object.fromEntries(
    Object.entries(roofs).map(([house, tiles]) => [
      `G_liebiao_diban_diren_${house}`,
      floor(tiles, others, wood[1]),
    ]),
  ),
  G_liebiao_diban_ziji_1: floor(sky, mine, jade[2]),
  G_liebiao_diban_ziji_2: floor(gold, mine, jade[2]),
  signReport: sign("daily", "scroll", sky),
  signMine: sign("place", "house", cinnabar),
  signShop: sign("offer", "shop", cinnabar),
  swords,
  flagPassed,
  windowRim,
  stampHome: stamp("已入住", jade),
  stampWorshipped: stamp("已膜拜", gold),
  housePlate: plateOf,
};
