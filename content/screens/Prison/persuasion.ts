// Signs of the ways to persuade, and pictures that tell how much a captive is worth.
import { at, blur, box, down, edge, line, lit, shape } from "../../art/draw";
import { quality, ramps } from "../../art/look";
import { drum } from "../../art/motifs/contests";
import { padlock, post, speech } from "../../art/motifs/daily";
import { gift } from "../../art/motifs/offers";
import { wine } from "../../art/motifs/places";
import { make, type Part } from "../../art/parts/Part";
import { type PlateKind, plate } from "../../art/parts/plates";
import { inked } from "../../art/volume";

const { gold } = ramps;

/** By `CPersuade.id`. */
const ways: readonly [kind: PlateKind, sign: () => string][] = [
  ["daily", speech],
  ["offer", gift],
  ["place", wine],
  ["contest", drum],
  ["person", post],
  ["work", padlock],
];

const icon = ([kind, sign]: (typeof ways)[number]) =>
  make(84, 84, at(0, 0, 0.84, plate(kind), inked(at(14, 12, 0.72, sign()))));

/** The frame of a cell, in the colour of its captive's quality; its inside is empty. */
const frame = (level: number) => {
  const [light, main, deep, dark] = quality(level);
  const ring = (inset: number, colour: string, width: number) =>
    box(
      inset,
      inset,
      80 - 2 * inset,
      80 - 2 * inset,
      14 - inset / 2,
      "none",
      `stroke="${colour}" stroke-width="${width}"`,
    );
  return make(80, 80, ring(6, dark, 11) + ring(6, main, 7) + ring(4.4, light, 1.8) + ring(9, deep, 1.6), 22);
};

/** Silk behind a name, in the colour of a quality. */
const silk = (level: number) => {
  const [light, main, deep, dark] = quality(level);
  const cloth = "M8 8H252L240 35L252 62H8z";
  return make(
    260,
    76,
    shape(cloth, "#0d0402", `opacity=".5" transform="translate(0 5)" ${blur(3)}`) +
      shape(cloth, lit(main, deep, dark), edge(2.4)) +
      line("M14 14H240L231 35L240 56H14", gold[1], 1.8) +
      box(12, 12, 190, 3, 1.5, down(light, `${light}00`), 'opacity=".5"'),
    [30, 30, 40, 30],
  );
};

const bars = () => {
  const rod = (x: number) =>
    box(x - 5, 0, 10, 250, 3, lit("#a9b6b2", "#56645f@40", "#1d2624"), `stroke="#141b1a" stroke-width="1.6"`);
  const rail = (y: number) =>
    box(0, y, 216, 13, 2, lit("#8f9c98", "#46534e@45", "#1d2624"), `stroke="#141b1a" stroke-width="1.6"`);
  const rods = [20, 64, 108, 152, 196].map(rod);
  return make(216, 250, [...rods, rail(26), rail(212)].join(""));
};

export const persuasion: Record<string, Part> = {
  ...Object.fromEntries(ways.map((way, i) => [`JY_QX_icon${i + 1}`, icon(way)])),
  JY_jianyu_mukuaihui: frame(0),
  JY_jianyu_mukuailv: frame(2),
  JY_jianyu_mukuailan: frame(3),
  JY_jianyu_mukuaizi: frame(4),
  JY_jianyu_mukuaicheng: frame(5),
  JY_jianyu_mukuaihong: frame(6),
  JY_JB_yanse2: silk(2),
  JY_JB_yanse3: silk(3),
  JY_JB_yanse4: silk(4),
  JY_JB_yanse6: silk(5),
  JY_JB_yanse5: silk(6),
  cellBars: bars(),
};
