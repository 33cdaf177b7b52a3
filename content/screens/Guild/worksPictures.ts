import { begonia, disc, edge, lit, put, shape } from "../../art/draw";
import { quality, ramps } from "../../art/look";
import { motifs } from "../../art/motifs";
import { make, type Part } from "../../art/parts/Part";
import { letter } from "../../art/volume";

const { gold, clay } = ramps;

/** What a job is called, in gold. */
const jobName = (words: string) =>
  make(
    260,
    72,
    letter(
      words,
      130,
      35,
      48,
      lit("#ffffff", gold[0], gold[1]),
      'letter-spacing="6" stroke="#4a1410" stroke-width="9" stroke-linejoin="round" paint-order="stroke"',
    ),
  );

/** A cloth in the colour of a job's quality. */
function cloth(level: number): Part {
  const ramp = quality(level);
  return make(
    380,
    92,
    shape("M2 20H70V88H2L22 54zM378 20H310V88H378L358 54z", lit(ramp[2], ramp[3]), edge(2)) +
      shape(begonia(42, 4, 296, 76, 12), lit(ramp[1], `${ramp[2]}@55`, ramp[3]), edge(2.4)) +
      shape(begonia(49, 11, 282, 62, 10), "none", `stroke="${gold[1]}" stroke-width="2"`),
  );
}

/** A strike of the hammer that is still free, or done. */
const strike = (isFree: boolean) =>
  make(
    34,
    34,
    disc(
      17,
      17,
      15,
      isFree ? lit(gold[0], gold[1], gold[2]) : "#e2c591",
      `stroke="${isFree ? gold[3] : "#b08450"}" stroke-width="2"`,
    ) + put(`translate(5 5) scale(.24)`, `<g opacity="${isFree ? 1 : 0.3}">${motifs.hammer(clay)}</g>`),
  );

export const worksPictures = {
  strike: strike(true),
  strikeDone: strike(false),
  G_gonghui_chengjie_guchengfang: jobName("固城防"),
  G_gonghui_chengjie_baike: jobName("編百科"),
  G_gonghui_chengjie_houji: jobName("助農事"),
  G_gonghui_chengjie_junbei: jobName("整軍備"),
  G_gonghui_chengjie_xiujiangtang: jobName("修講堂"),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((level) => [`pinzhi_${level}`, cloth(level)])),
};
