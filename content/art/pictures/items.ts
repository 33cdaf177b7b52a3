// Everything that can lie in the bag. The cell behind it tells the quality, so an item has no plate of its own.
import type { SourceRow } from "../../../tools/tables/source";
import { at, disc, glow, line, put, shape } from "../draw";
import { quality, type Ramp, ramps } from "../look";
import * as beings from "../motifs/beings";
import { gate } from "../motifs/buildings";
import { drum, flag, swords } from "../motifs/contests";
import { post, tasks } from "../motifs/daily";
import { hero } from "../motifs/folk";
import * as honours from "../motifs/honours";
import * as minerals from "../motifs/minerals";
import * as money from "../motifs/money";
import { firecrackers, gift, luckyBag, order } from "../motifs/offers";
import { cauldron, chest, ship, wine } from "../motifs/places";
import * as produce from "../motifs/produce";
import { mallet, wheat } from "../motifs/trades";
import * as treasures from "../motifs/treasures";
import * as wardrobe from "../motifs/wardrobe";
import * as writings from "../motifs/writings";
import { petHead } from "../pets";
import { ball, inked } from "../volume";
import { knownAs, namedIn } from "./cast";
import type { Picture } from "./Picture";
import { likeness } from "./portraits";
import { rows, text } from "./rows";
import { cut } from "./sheet";

const { gold, silver, cinnabar, jade, clay, leaf, sky, plum, rose, wood, night, paper } = ramps;

const coinCrest = () => put("translate(50 50)", money.cashCoin(44, gold));

/** The colour and the thing by which each trade is known. */
const trades = {
  scholar: [sky, tasks],
  farmer: [leaf, wheat],
  artisan: [clay, mallet],
  merchant: [gold, coinCrest],
  fighter: [cinnabar, swords],
} as const satisfies Record<string, readonly [Ramp, () => string]>;

const learned =
  (form: (ramp: Ramp, sign: string) => string, trade: keyof typeof trades): (() => string) =>
  () =>
    form(trades[trade][0], trades[trade][1]());

const snow: Ramp = ["#ffffff", "#eef3f6", "#bccad6", "#6a7c8c"];
const mist: Ramp = ["#eef6f0", "#a9c4b8", "#6c8d84", "#33504c"];
const afterRain: Ramp = ["#f2fffb", "#a2dcd8", "#549fa6", "#1d545e"];

const blossom = (x: number, y: number, size: number) =>
  [0, 72, 144, 216, 288]
    .map(
      (turn) =>
        `<circle cx="${x}" cy="${y - size}" r="${size * 0.72}" fill="${cinnabar[1]}" stroke="${cinnabar[3]}" stroke-width="1" transform="rotate(${turn} ${x} ${y})"/>`,
    )
    .join("") + ball(x, y, size * 0.5, gold);
const butterfly = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    shape(
      "M0 0C-5 -14 -16 -12 -13 -2C-18 6 -6 10 0 2C6 10 18 6 13 -2C16 -12 5 -14 0 0z",
      gold[1],
      `stroke="${gold[3]}" stroke-width="1.4"`,
    ),
  );
const wings = (x: number, y: number) =>
  shape(
    `M${x} ${y + 12}q-4 -8 -24 -14q10 -2 14 1q-4 -8 -10 -10q16 0 20 12q4 -12 20 -12q-6 2 -10 10q4 -3 14 -1q-20 6 -24 14z`,
    gold[1],
    `stroke="${gold[3]}" stroke-width="1.4" stroke-linejoin="round"`,
  );
const cloud = (x: number, y: number) =>
  shape(
    `M${x - 14} ${y + 6}q-6 -10 5 -11q2 -11 12 -8q10 -4 11 7q9 3 3 12z`,
    "#fff",
    `stroke="${afterRain[3]}" stroke-width="1.6"`,
  );

/** By their names. */
const items: Record<string, () => string> = {
  銀兩: () => money.ingot(silver),
  元寶: () => money.ingot(gold),
  見識: () => writings.roll(sky),
  緣分: honours.knot,
  聲望: honours.umbrellaOfHonour,
  活躍度: honours.pinwheel,
  七日積分: () => honours.tallies("七"),
  帝國點數: honours.goldLeaves,
  貴賓經驗: honours.peacockFeather,
  黑石: minerals.blackStone,
  萬貫令: money.coinString,

  士之資歷: learned(writings.plaque, "scholar"),
  農之資歷: learned(writings.plaque, "farmer"),
  工之資歷: learned(writings.plaque, "artisan"),
  商之資歷: learned(writings.plaque, "merchant"),
  俠之資歷: learned(writings.plaque, "fighter"),

  港口幣: () => money.spade(ship(), silver),
  征戰幣: () => money.knife(clay),
  公會幣: () => money.octagon(flag(), jade),
  盛宴幣: () => money.blossom(wine(), rose),
  古跡幣: () => money.brokenDisc(cauldron(), jade),
  稅契: () => writings.roll(jade, "稅"),
  元老幣: () => money.begoniaCoin(gate(), gold),
  帝國幣: () => money.scalloped(order(), gold),
  英雄幣: () => money.disc(hero(), clay),

  士林卷: learned(writings.book, "scholar"),
  農桑卷: learned(writings.book, "farmer"),
  天工卷: learned(writings.book, "artisan"),
  貨殖卷: learned(writings.book, "merchant"),
  俠義卷: learned(writings.book, "fighter"),
  通才卷: () => writings.labelled(plum, "通"),
  仕途之道: learned(writings.slips, "scholar"),
  稼穡之道: learned(writings.slips, "farmer"),
  匠作之道: learned(writings.slips, "artisan"),
  經商之道: learned(writings.slips, "merchant"),
  俠客之道: learned(writings.slips, "fighter"),
  見識卷軸: () => writings.scroll(sky),
  霓裳曲譜: () => writings.labelled(rose, "曲"),
  營造圖紙: () => writings.plan(),
  魯班密卷: writings.secrets,

  戰帖: writings.challenge,
  銀帖: writings.silverCard,
  金帖: writings.goldCard,
  請柬: () => writings.invitation("請"),
  家書: () => writings.roll(cinnabar, "家"),
  改名帖: writings.newName,
  合約書: writings.agreement,
  通緝令: () => writings.wanted(),
  緊急通緝令: () => writings.wanted(true),
  英雄令: () => money.leafToken(hero()),
  鼓舞令: () => honours.commandFlag(drum()),
  奪寶券: () => writings.ticket(cinnabar, chest()),
  遊湖船票: () => writings.ticket(sky, ship()),

  活力丹: () => treasures.gourd("活", leaf),
  懷柔帖: () => writings.labelled(rose, "柔"),
  體力丹: () => treasures.flask("力", cinnabar),
  破境丹: treasures.firePill,
  檀香扇: treasures.foldedFan,
  白玉簪: treasures.hairpin,
  松煙墨: treasures.inkStick,
  名家字畫: writings.painting,
  藍淚: treasures.blueTear,
  翠鑽: () => treasures.emerald(),
  靈獸口糧: produce.feed,
  靈獸骨: treasures.bone,
  獸魂石: treasures.soulStone,
  國策玉璽: honours.stateSeal,

  鮮花: treasures.bouquet,
  爆竹: firecrackers,
  礦錘: treasures.minersHammer,
  火炮: treasures.cannon,
  炸藥: treasures.powderKeg,

  麵粉: () => produce.sack("麵"),
  木料: produce.timber,
  皮毛: produce.hide,
  鐵礦: minerals.ironOre,
  宣紙: writings.sheets,
  茶葉: produce.tea,
  水晶粉筆: minerals.crystalChalk,
  青瓷: produce.celadon,
  綢緞: produce.silk,
  蜀錦: produce.brocade,
  祕銀錠: minerals.mithril,
  麥芽糖: produce.maltSugar,
  捕鳥竹竿: produce.birdCane,
  七彩紋章: minerals.rainbowCrest,
  牧笛: produce.flute,
  紅燭: produce.candles,
  黃酒: wine,
  寶劍: produce.fineSword,
  藤牌: produce.rattanShield,
  藥丸: produce.pillBox,
  珠鏈: produce.necklace,
  小麥: wheat,
  棉花: produce.cotton,
  甘蔗: produce.cane,
  藥草: produce.ginseng,
  金粉: minerals.goldDust,
  奇石: minerals.taiHuRock,

  錢袋: wardrobe.purse,
  錢箱: wardrobe.moneyChest,
  見面禮: () => gift(),
  貴賓禮盒: () => gift(plum),
  福袋: () => luckyBag(),
  紙鳶: treasures.swallowKite,
  孔明燈: treasures.skyLantern,

  巧手新裝: () => wardrobe.robe(clay, sky, at(32, 58, 0.34, mallet())),
  遠洋船長: () => wardrobe.robe(night, gold, at(31, 58, 0.36, ship())),
  踏雪尋梅: () => wardrobe.robe(snow, cinnabar, blossom(38, 76, 7), blossom(62, 68, 5.4)),
  煙雨江南: () =>
    wardrobe.robe(
      mist,
      wood,
      line(
        "M34 62L30 72M46 60L42 70M58 62L54 72M70 60L66 70M40 76L36 86M52 76L48 86M64 76L60 86",
        "#fff",
        2.8,
      ),
    ),
  天青雨過: () => wardrobe.robe(afterRain, paper, cloud(40, 78), cloud(64, 70)),
  月下霓裳: () => wardrobe.robe(plum, gold, ball(50, 73, 11, ["#ffffff", "#fdf0b8", "#e6c25c", "#8a6a1c"])),
  山茶初綻: () => wardrobe.robe(rose, leaf, blossom(38, 78, 6.4), blossom(64, 70, 5)),
  金縷百蝶: () => wardrobe.robe(night, gold, butterfly(37, 70, 1), butterfly(64, 78, 0.8)),
  寒梅映雪: () => wardrobe.robe(snow, cinnabar, ball(36, 76, 4, cinnabar), ball(64, 70, 4, cinnabar)),
  乘風破浪: () =>
    wardrobe.robe(
      sky,
      silver,
      line("M26 76q6 -9 12 0t12 0t12 0t12 0M24 86q7 -9 13 0t13 0t13 0t13 0", "#fff", 3),
    ),
  金鵰王子: () => wardrobe.robe(cinnabar, gold, wings(50, 74)),
  踏月錦盒: () => wardrobe.brocadeBox(night, wardrobe.moon()),
  流金錦盒: () => wardrobe.brocadeBox(cinnabar, wardrobe.stream()),
};

const souls: Record<string, Ramp> = { 麒麟: jade, 九尾狐: plum, 鯤鵬: sky };

type Likeness = (name: string) => string;

/** Items whose names end alike have the same form, each with the face of the person or pet whom it names. */
const forms: readonly [ending: string, draw: (name: string, level: number, face: Likeness) => string][] = [
  ["契約", (name, level) => beings.contract(petHead(name), level > 5 ? jade : level > 2 ? cinnabar : wood)],
  ["殘魂", (name) => beings.soul(petHead(name), souls[name] ?? sky)],
  ["的名帖", (name, level, face) => beings.visitingCard(face(name), quality(level))],
  ["的殘帖", (name, level, face) => beings.tornCard(face(name), quality(level))],
  ["的信物", (name, level, face) => beings.keepsake(face(name), quality(level))],
];

const portrait: Likeness = (name) => {
  const character = namedIn(name);
  return character ? likeness(character) : "";
};

/** Items that shine by themselves and light the cell around them. */
const shining: readonly [words: RegExp, light: string][] = [
  [/藍淚|水晶/, "#c9f4ff"],
  [/孔明燈|破境丹|金粉/, "#fff3b0"],
  [/殘魂|獸魂石|國策/, "#ffe6ff"],
];

const formOf = (name: string) => forms.find(([ending]) => name.endsWith(ending));

const isDrawn = (name: string) => !!(items[name] ?? formOf(name));

/** The item whose drawing an icon shows. Items may share an icon, and only one of them needs a drawing. */
function ownerOf(icon: string): SourceRow | undefined {
  const sharing = rows("CItem").filter((row) => text(row, "Icon") === icon);
  return sharing.find((row) => isDrawn(text(row, "itemName"))) ?? sharing[0];
}

/** Items without a picture: they have no icon, or nothing draws it yet, and an envelope stands in. */
export const undrawnItems = (): string[] =>
  rows("CItem")
    .filter(({ Icon }) => !Icon || !isDrawn(text(ownerOf(String(Icon)), "itemName")))
    .map((row) => text(row, "itemName"));

/** What an item of this name looks like, in a box of 100. */
export function item(name: string, level = 1, face = portrait): string {
  const form = formOf(name);
  const body = form ? form[1](name.slice(0, -form[0].length), level, face) : (items[name] ?? post)();
  const light = shining.find(([words]) => words.test(name))?.[1];
  return (light ? disc(50, 50, 50, glow(`${light}f0`, `${light}00`)) : "") + at(8, 8, 0.84, inked(body));
}

/** Clothes that are named after the person who wears them. */
function ownClothes(wearer: string): string | undefined {
  const person = knownAs(wearer)?.people[0];
  return person && at(8, 8, 0.84, inked(wardrobe.robe(person.robe, person.trim)));
}

export function itemIcon(icon: string): Picture {
  const row = ownerOf(icon) ?? rows("CItem").find(({ id }) => String(id) === icon);
  const body = (!row && ownClothes(icon)) || item(text(row, "itemName"), Number(row?.quality));
  return cut(100, 100, body, 1, 160);
}
