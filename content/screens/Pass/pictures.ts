import { blur, box, disc, down, edge, lit, put } from "../../art/draw";
import { colours, type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";

const { gold, wood, cinnabar } = ramps;

const sign = (name: MotifName, material: Material, size = 84) =>
  make(size, size, put(`scale(${size / 108}) translate(4 4)`, motifs[name](ramps[material])));

/** Stands where a section of the chapter ends. */
const post = (isPassed: boolean) =>
  make(
    44,
    44,
    disc(22, 23, 17, colours.shade, `opacity=".4" ${blur(2)}`) +
      disc(22, 21, 17, lit(...gold), edge(2)) +
      disc(
        22,
        21,
        12,
        isPassed ? lit(cinnabar[0], cinnabar[1], cinnabar[2]) : lit(wood[1], wood[2], wood[3]),
        edge(1.6),
      ) +
      box(18, 17, 8, 8, 1, isPassed ? gold[0] : wood[0]),
  );

/** Makes what lies on the sky and on the road readable. */
const dusk = (height: number, ...stops: string[]) =>
  make(40, height, box(0, 0, 40, height, 0, down(...stops)));

export default {
  signEvent: sign("scroll", "paper"),
  signCart: sign("cart", "cinnabar"),
  signRun: sign("abacus", "gold"),
  signMap: sign("flag", "jade"),
  GQ_box: sign("chest", "gold", 150),
  G_LS_wenhao: sign("scroll", "paper", 150),
  "G_RJ-jilu": sign("scroll", "paper", 84),
  GQ_type_1: sign("chest", "gold", 72),
  GQ_type_2: sign("scroll", "paper", 72),
  GQ_type_3: sign("flag", "cinnabar", 72),
  post: post(false),
  postOn: post(true),
  dusk: dusk(150, "#1a0a06c8", "#1a0a0680@60", "#1a0a0600"),
  shade: dusk(240, "#1a0a0600", "#1a0a0690"),
};
