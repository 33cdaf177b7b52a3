import { blur, box, disc, down, edge, line, lit, oval, put } from "../../art/draw";
import { colours, type Material, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make } from "../../art/parts/Part";
import { bar, body } from "../../art/volume";

const { gold, wood, cinnabar } = ramps;

const sign = (name: MotifName, material: Material, size = 84) =>
  make(size, size, put(`scale(${size / 108}) translate(4 4)`, motifs[name](ramps[material])));

/** The post at the end of a section of the chapter. */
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

/** A board on a post that points to one side; words lie on it. */
function signpost(side: "left" | "right") {
  const [w, h] = [212, 130];
  return make(
    w,
    h,
    put(
      side === "left" ? "" : `translate(${w} 0) scale(-1 1)`,
      oval(132, 122, 30, 6, "#1c3a14", `opacity=".5" ${blur(3)}`),
      bar(122, 3, 19, 118, wood, 3, 0.6),
      body("M5 42L34 8H206V76H34z", ["#ffe2b0", "#e0a765", "#a8672f", "#4d2417"], 0.8),
      line("M44 26Q110 20 196 28M42 58Q120 66 198 56", wood[3], 1.6, 'opacity=".35"'),
      ...[44, 196].map((x) => disc(x, 16, 3.6, lit(...gold), edge(1.4))),
    ),
  );
}

/** A shade that makes texts readable on the sky and on the road. */
const dusk = (height: number, ...stops: string[]) =>
  make(40, height, box(0, 0, 40, height, 0, down(...stops)));

export default {
  signpostLeft: signpost("left"),
  signpostRight: signpost("right"),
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
