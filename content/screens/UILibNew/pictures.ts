import { blur, disc, lit, put } from "../../art/draw";
import { type Material, quality, ramps, texts } from "../../art/look";
import { type MotifName, motifs } from "../../art/motifs";
import { type Part, part, partNames } from "../../art/parts";
import { chatBubbles } from "../../art/parts/bubbles";
import { make } from "../../art/parts/Part";
import { crest } from "./crests";
import { defeatPicture } from "./defeatPicture";
import { emojis } from "./emojis";

type Pictures = Record<string, string | Part>;

/** The common parts; every package takes them from here. */
const common: Pictures = Object.fromEntries(partNames().map((name) => [name, name]));

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);
const numbered = (name: string, numbers: number[], picture: (n: number) => string | Part): Pictures =>
  Object.fromEntries(numbers.map((n) => [`${name}${n}`, picture(n)]));

const sign = (name: MotifName, material: Material, size = 52) =>
  make(size, size, put(`scale(${size / 108}) translate(4 4)`, motifs[name](ramps[material])));

/** A sign on a coloured seal. */
function seal(name: MotifName, material: Material, size = 52): Part {
  const c = size / 2;
  const plate = disc(c, c, c - 2, lit(...ramps.gold)) + disc(c, c, c - 5, lit(...ramps[material]));
  return make(
    size,
    size,
    plate +
      put(`translate(${size * 0.19} ${size * 0.19}) scale(${size * 0.0062})`, motifs[name](ramps.paper)),
  );
}

type Sign = readonly [MotifName, Material];

/** The signs of the jobs: scholar, farmer, artisan, merchant, swordsman. */
const jobs: readonly Sign[] = [
  ["book", "sky"],
  ["wheat", "leaf"],
  ["hammer", "clay"],
  ["abacus", "gold"],
  ["sword", "cinnabar"],
];
const job = (n: number) => seal(...(jobs[n - 1] as Sign));

const levels = range(1, 6);
/** The frame of a head. Its numbers begin with 1 for "no quality". */
const headGround = (n: number) => (n === 1 ? "cell" : `cell${n - 1}`);

/** The sign of a value that a present raises: on the present, before the number, and on the gains that rise. */
const worth = (name: "influence" | "charm") =>
  make(
    52,
    52,
    disc(26, 27, 24, "#0d0410", `opacity=".5" ${blur(2)}`) +
      disc(26, 25, 24, lit(ramps.gold[0], ramps.gold[1], ramps.gold[3])) +
      disc(26, 25, 21, lit("#fffdf0", "#f5e4bf", "#d9b98a")) +
      put("translate(9 8) scale(.66)", part(name)?.svg ?? ""),
  );

function medal(place: number): Part {
  const metal: Material = place === 1 ? "gold" : place === 2 ? "silver" : "clay";
  return make(72, 72, put("scale(.66) translate(4 4)", motifs.medal(ramps[metal])));
}

/** A banner with words painted on it. */
const bannerWith = (words: string): Part => {
  const { width, height, svg } = part("banner") ?? make(0, 0, "");
  const { size, colour, stroke, strokeWidth } = texts.title;
  const lettering = `font-size="${size}" font-weight="900" font-family="Noto Serif TC" text-anchor="middle" fill="${colour}" stroke="${stroke}" stroke-width="${2 * strokeWidth}" stroke-linejoin="round" paint-order="stroke"`;
  return make(width, height, `${svg}<text x="${width / 2}" y="83" ${lettering}>${words}</text>`);
};

const glyph = (character: string, width: number) =>
  make(
    width,
    44,
    `<text x="${width / 2}" y="34" font-size="36" font-weight="900" text-anchor="middle" font-family="Noto Serif TC" fill="${quality(5)[0]}" stroke="#6b2208" stroke-width="6" stroke-linejoin="round" paint-order="stroke">${character}</text>`,
  );
const glyphs = Object.fromEntries(
  [..."0123456789+-.,/%xKMBTLv"].map((one) => [
    `LDFont:${one}`,
    glyph(one, ",.".includes(one) ? 14 : "KMB%".includes(one) ? 36 : 26),
  ]),
);

export default {
  ...common,
  ...glyphs,
  ...emojis,
  ...Object.fromEntries(Object.keys(chatBubbles).map((name) => [name, name])),
  defeat: defeatPicture,
  nobody: sign("person", "wood", 64),
  ...numbered("GYZY_ZC_", range(1, 5), job),
  ...numbered("GYZY_BY_job_", range(1, 5), job),
  ...numbered("ZJ_MM_", range(1, 7), crest),
  ...numbered("YX_ZC_", levels, (n) => `cardGround${n}`),
  ...numbered("YX_ZC_ditu", range(2, 6), (n) => `head${n}`),
  ...numbered("MK_qye_", levels, (n) => `grade${n}`),
  ...numbered("HY__diban_pinzhi__00", levels, (n) => `quality${n}`),
  ...numbered("GYZY_DJK2_", levels, (n) => `cell${n}`),
  ...numbered("touxiang_", range(1, 7), headGround),
  ...numbered("XC_kapai_a_", levels, (n) => `cardFrame${n}`),
  ...numbered("XC_kapai_b_", levels, (n) => `quality${n}`),
  ...numbered("XC_kapai_c_", levels, (n) => `cardGround${n}`),
  ...numbered("GYZY_paihangbang_00", range(1, 3), medal),
  GYZY_paihangbang_001b: "rowOn",
  GYZY_paihangbang_002b: "rowOn",
  GYZY_paihangbang_003b: "row",
  GYZY_yingxiangli: worth("influence"),
  GYZY_SB_yingxiangli: "influence",
  GYZY_SB_GDP: "income",
  GYZY_rongyuzhi: worth("charm"),
  GYZY_meiguihua: sign("peony", "cinnabar"),
  GYZY_TS_tubiao: sign("heart", "rose"),
  GYZY_TS_tubiao1: sign("lotus", "plum"),
  GYZY_ZL_tubiao: "power",
  GYZY_XH_xiaotubiao2: "gold",
  GYZY_CH_huafu: sign("robe", "cinnabar"),
  GYZY_CH_suzhuang: sign("robe", "jade"),
  GYZY_DJ_meiguihua: sign("peony", "rose", 96),
  GYZY_DJ_hongjiubei: sign("cup", "cinnabar", 96),
  GYZY_DJ_jingshi: sign("pearls", "sky", 96),
  JY_AN_piaozi: sign("ticket", "gold"),
  YL_PZ_shenji: "banner",
  Y_PZ_guoce: "banner",
  JY_piaozi: bannerWith("喜獲俘虜"),
} satisfies Pictures;
