import { edge, line, lit, put, shape } from "../../art/draw";
import { type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const { gold, cinnabar } = ramps;

const cord = (d: string) =>
  line(d, cinnabar[3], 10) +
  line(d, cinnabar[1], 6.5) +
  line(d, "#ffb09a", 1.8, 'transform="translate(0 -1.6)"');

/** The red cord that ties two heads, with a lucky knot. */
const tie = make(
  90,
  96,
  cord("M0 34Q22 50 45 44Q68 50 90 34") +
    cord("M45 44C20 20 16 46 34 48C14 52 22 76 45 52C68 76 76 52 56 48C74 46 70 20 45 44") +
    cord("M41 60q-6 14 -3 28M49 60q6 14 3 28") +
    shape("M45 34L56 46L45 58L34 46z", lit(gold[0], gold[1], gold[2]), edge(2)),
);

const sign = (motif: MotifName, material: Material) =>
  make(96, 96, put("scale(.89) translate(4 4)", motifs[motif](ramps[material])));

export default {
  tie,
  signTotal: sign("people", "cinnabar"),
  signRank: sign("medal", "gold"),
  signCross: sign("ship", "cinnabar"),
};
