import { disc, edge, glow, lit, oval, put } from "../draw";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import type { Picture } from "./Picture";
import { sheet } from "./sheet";

const { clay, silver, jade, sky, plum, gold, cinnabar } = ramps;
/** Metal and stone rise with the level, the first one first. */
const metals: readonly Ramp[] = [clay, clay, silver, silver, jade, sky, plum, plum, gold, cinnabar];
/** The level from which on a medal has petals. */
const FINE = 7;
const SIZE = 108;

/** The medal of a VIP level, such as "vip_7". */
export function medal(name: string): Picture | undefined {
  const level = Number(/^vip_(\d+)$/.exec(name)?.[1]);
  if (!level) return undefined;
  const metal = metals[Math.min(level, metals.length) - 1] ?? gold;
  const petals = Array.from({ length: level < FINE ? 0 : 8 }, (_, i) =>
    put(
      `rotate(${i * 45} 54 54)`,
      oval(54, 12, 13, 9, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.4"`),
    ),
  );
  return sheet(
    SIZE,
    SIZE,
    [
      ...petals,
      disc(54, 54, 42, lit(gold[0], gold[1], gold[3]), `stroke="${gold[3]}" stroke-width="1.8"`),
      disc(54, 54, 36, lit(metal[1], metal[2], metal[3]), edge(1.4)),
      disc(44, 42, 26, glow(`${metal[0]}c0`, `${metal[0]}00`)),
      put("translate(28 24) scale(.52)", motifs.crown(metal === gold ? cinnabar : gold)),
    ].join(""),
    1.4,
  );
}
