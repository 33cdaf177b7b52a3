import { begonia, blur, box, clipped, disc, edge, glow, line, lit, oval, put, shape } from "../../art/draw";
import { type Ramp, ramps } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { make, type Part } from "../../art/parts/Part";
import { type PlateKind, plate } from "../../art/parts/plates";
import { fact, joinArrow, seatBack, table } from "../../art/parts/seats";
import { inked, letter } from "../../art/volume";
import kinds from "../../tables/CBanquet.json";

const { gold, cinnabar, jade, plum, sky, clay } = ramps;

// --- seats ---

const buns =
  box(-24, -18, 48, 18, 4, lit("#f4cf8a", "#c08a44", "#7a4f20"), edge(2)) +
  line("M-23 -9H23", "#7a4f20", 2) +
  oval(0, -18, 24, 7, "#fff2cf", edge(2)) +
  [-11, 1, 12].map((x) => disc(x, -23, 8, lit("#fff", "#ffeccf", "#e0bd94"), edge(1.8))).join("") +
  line("M-6 -36q-4 -6 0 -11M8 -36q-4 -6 0 -11", "#fff", 3, 'opacity=".5"');
const cup =
  shape("M-10 -14H10Q9 0 0 0Q-9 0 -10 -14z", lit("#fff", "#cfe0e4", "#8fa6ae"), edge(2)) +
  oval(0, -14, 10, 3, "#e8b04a", edge(1.5));
const bottle =
  shape(
    "M-9 -34H9L7 -26Q18 -18 15 -2Q0 4 -15 -2Q-18 -18 -7 -26z",
    lit("#fff", "#d3e6ee@40", "#7fa6b8"),
    edge(2),
  ) +
  line("M-13 -12Q0 -6 13 -12", "#2f74a6", 3) +
  disc(0, -38, 4, cinnabar[1], edge(1.6));
const fish =
  oval(0, -3, 30, 7, "#8fa6ae", edge(2)) +
  oval(0, -5, 30, 7, lit("#fff", "#d9e6ea"), edge(1.8)) +
  shape(
    "M-22 -6Q-8 -20 10 -12L24 -18L21 -2L8 -6Q-10 2 -22 -6z",
    lit("#ffb070", "#d8622e", "#8f2f18"),
    edge(2),
  ) +
  disc(-14, -9, 1.6, "#2b120e");

/** Dishes on a table, with room for a face between them. */
const dishes = make(
  236,
  66,
  put("translate(36 56)", buns) +
    put("translate(92 56)", cup) +
    put("translate(208 57)", bottle) +
    put("translate(160 57)", fish),
);

// --- what is celebrated ---

/** A silk banner on a rod. Where no person is shown on it, it has a picture of its own. */
function banner([bright, deep, dark]: readonly [string, string, string], word = "", motif?: string): Part {
  const [w, h] = [184, 262];
  const cloth = "M14 12H170V236L92 258L14 236z";
  return make(
    w,
    h,
    put("translate(6 8)", shape(cloth, "#0d0402", `opacity=".5" ${blur(5)}`)) +
      shape(cloth, lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}" stroke-width="1.5"`) +
      shape("M19 12H165V232L92 252L19 232z", lit(bright, `${deep}@45`, dark)) +
      shape("M24 14H160V228L92 247L24 228z", "none", `stroke="${gold[1]}" stroke-width="1.5" opacity=".8"`) +
      box(3, 3, w - 6, 14, 6, lit(gold[0], gold[1], gold[3]), edge(2)) +
      disc(7, 10, 8, lit(gold[0], gold[2]), edge(2)) +
      disc(w - 7, 10, 8, lit(gold[0], gold[2]), edge(2)) +
      (motif
        ? disc(92, 92, 62, glow("#ffe9a090", "#ffe9a000")) + put("translate(37 36) scale(1.1)", inked(motif))
        : "") +
      letter(word, 92, 186, 44, gold[0]),
  );
}

const red = ["#e8583e", "#b32a22", "#6a1216"] as const;
const banners = {
  S_SY_timing1: banner(red),
  S_SY_timing2: banner(["#4aa07c", "#1f6a54", "#0e3a30"], "喬遷", motifs.house(cinnabar)),
  S_SY_timing3: banner(["#5b8fd0", "#2c4f8f", "#152a55"]),
  S_SY_timing4: banner(["#b56ac0", "#743a86", "#3c1a4a"]),
  S_SY_timing5: banner(red, "暢飲", motifs.jar(jade)),
};

// --- kinds ---

/** The name of a kind of feast in large letters, at the left of its picture. */
const nameOf = (name: string) =>
  make(
    44 * name.length + 16,
    60,
    `<text x="8" y="46" font-family="Noto Serif TC" font-weight="900" font-size="44" fill="#fff1b8" stroke="#3a0f0a" stroke-width="8" stroke-linejoin="round" paint-order="stroke">${name}</text>`,
  );
const names = kinds.map(({ id, keyId }) => [`S_SY_mingcheng${id}`, nameOf(keyId)]);

/** The ground of a row: a piece of the night over the yard. */
const nights: readonly (readonly [string, string, string])[] = [
  ["#8f2f2a", "#5a1a22", "#2c0d18"],
  ["#5a3a86", "#3a2260", "#1c1036"],
  ["#2a6a68", "#174548", "#0b262c"],
  ["#2f4f94", "#1c3068", "#0e1a3e"],
];
const ground = ([bright, deep, dark]: readonly [string, string, string], moon: number) => {
  const [w, h] = [606, 148];
  return make(
    w,
    h,
    box(4, 8, w - 8, h - 10, 14, "#0d0402", 'opacity=".45"') +
      shape(begonia(3, 3, w - 6, h - 12, 13), lit(gold[0], gold[1], gold[2]), `stroke="${gold[3]}"`) +
      shape(begonia(7, 7, w - 14, h - 20, 11), lit(bright, `${deep}@45`, dark)) +
      clipped(
        `ground${moon}`,
        `<path d="${begonia(7, 7, w - 14, h - 20, 11)}"/>`,
        disc(moon, 46, 96, glow("#ffe9b060", "#ffe9b000")),
        disc(moon, 44, 27, lit("#fffbe8", "#fff0c4", "#f7d492")),
        shape(
          `M0 ${h}V118Q60 116 84 92H190Q214 116 262 118H390Q430 114 450 98H540Q566 116 ${w} 118V${h}z`,
          dark,
          'opacity=".55"',
        ),
      ),
  );
};
const grounds = nights.flatMap((colours, i) => {
  const drawn = ground(colours, 380 + i * 8);
  return [
    [`S_DT_fuyan${i + 1}`, drawn],
    [`S_DT1_jilu${i + 1}`, drawn],
  ];
});

const stamp = (words: string, ramp: Ramp) =>
  make(
    150,
    64,
    put(
      "translate(75 32) rotate(-5)",
      box(-66, -24, 132, 48, 9, "#fff6dce0", `stroke="${ramp[2]}" stroke-width="4"`),
      letter(words, 0, 0, 32, ramp[2]),
    ),
  );

const sign = (kind: PlateKind, name: MotifName, ramp: Ramp) =>
  make(100, 100, plate(kind) + inked(put("translate(12 10) scale(.72)", motifs[name](ramp))));

const cheer = (name: MotifName, ramp: Ramp) =>
  make(160, 160, put("translate(10 10) scale(1.4)", inked(motifs[name](ramp))));

export default {
  cheer_jar: cheer("jar", jade),
  cheer_letter: cheer("letter", cinnabar),
  cheer_lantern: cheer("lantern", cinnabar),
  seatBack,
  seatTable: make(236, 84, table(cinnabar)),
  seatTableMine: make(236, 84, table(jade)),
  seatTableEmpty: make(236, 84, table()),
  hostTable: make(300, 100, put("scale(1.27 1.16)", table(["#fff6cf", "#e8a53a", "#b4661c", "#6a3408"]))),
  dishes,
  joinArrow,
  fact,
  ...banners,
  ...Object.fromEntries(names),
  ...Object.fromEntries(grounds),
  stampAttended: stamp("已赴宴", cinnabar),
  signRecord: sign("daily", "book", sky),
  signShop: sign("offer", "shop", clay),
  serverMark: make(
    76,
    34,
    box(2, 2, 72, 30, 15, lit(plum[1], plum[2], plum[3]), `stroke="${gold[1]}" stroke-width="2"`) +
      letter("跨服", 38, 17, 20, "#fff1cf"),
  ),
};
