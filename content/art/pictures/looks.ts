// What an item looks like, by the words in its name.
import { dice, pick } from "../draw";
import type { Material } from "../look";
import type { MotifName } from "../motifs";

export type Look = readonly [motif: MotifName, material: Material];

/** The first match holds, so the words that tell more come before the common ones. */
const looks: readonly [words: RegExp, ...Look][] = [
  [/銀兩/, "ingot", "silver"],
  [/元寶/, "ingot", "gold"],
  [/見識$/, "rolled", "sky"],
  [/聲望/, "medal", "gold"],
  [/緣分/, "heart", "rose"],
  [/士.*(資歷|卷)|仕途/, "book", "sky"],
  [/農.*(資歷|卷)|稼穡/, "book", "leaf"],
  [/工.*(資歷|卷)|匠作/, "book", "clay"],
  [/商.*資歷|貨殖|經商/, "book", "gold"],
  [/俠.*(資歷|卷)|俠客/, "book", "cinnabar"],
  [/通才|密卷/, "books", "plum"],
  [/幣/, "coin", "gold"],
  [/活躍|積分|點數|經驗/, "medal", "gold"],
  [/圖紙/, "blueprint", "cinnabar"],
  [/卷/, "scroll", "sky"],
  [/炸藥|爆竹/, "firecracker", "cinnabar"],
  [/火炮/, "cannon", "night"],
  [/錢袋|福袋|錦囊/, "pouch", "cinnabar"],
  [/錢箱|箱/, "chest", "clay"],
  [/禮|盒/, "gift", "cinnabar"],
  [/契約|合約|通緝/, "scroll", "cinnabar"],
  [/帖|柬|家書/, "letter", "cinnabar"],
  [/璽|印/, "seal", "gold"],
  [/令/, "token", "gold"],
  [/票|券/, "ticket", "cinnabar"],
  [/曲譜|書/, "book", "plum"],
  [/字畫|畫/, "painting", "jade"],
  [/筆/, "brush", "sky"],
  [/墨|硯/, "inkstone", "gold"],
  [/紙鳶/, "kite", "cinnabar"],
  [/紙/, "rolled", "paper"],
  [/扇/, "fan", "clay"],
  [/簪|釵/, "hairpin", "paper"],
  [/笛/, "flute", "leaf"],
  [/燈/, "lantern", "cinnabar"],
  [/燭/, "candle", "cinnabar"],
  [/劍/, "sword", "silver"],
  [/藤牌/, "buckler", "gold"],
  [/紋章/, "shield", "plum"],
  [/錘/, "hammer", "silver"],
  [/竿/, "rod", "sky"],
  [/丹|丸/, "pills", "cinnabar"],
  [/骨/, "bone", "paper"],
  [/殘魂|魂石/, "gem", "plum"],
  [/鑽/, "gem", "leaf"],
  [/珠鏈/, "pearls", "paper"],
  [/淚|珠/, "pearl", "sky"],
  [/玉|信物/, "pendant", "jade"],
  [/金粉/, "lacquer", "gold"],
  [/口糧/, "rice", "clay"],
  [/麵粉|米/, "rice", "paper"],
  [/糖/, "cake", "gold"],
  [/小麥/, "wheat", "gold"],
  [/棉/, "cotton", "paper"],
  [/甘蔗/, "cane", "leaf"],
  [/藥/, "herb", "leaf"],
  [/茶/, "tea", "jade"],
  [/酒/, "jar", "clay"],
  [/瓷/, "vase", "jade"],
  [/綢|錦|緞|布/, "silk", "cinnabar"],
  [/皮毛/, "hide", "clay"],
  [/木/, "timber", "clay"],
  [/錠/, "bars", "silver"],
  [/鐵|礦|石/, "ore", "jade"],
  [/花/, "peony", "rose"],
];

const spare: readonly Look[] = [
  ["pouch", "jade"],
  ["scroll", "plum"],
  ["charm", "sky"],
  ["lacquer", "cinnabar"],
  ["mirror", "gold"],
  ["incense", "jade"],
];

export function lookOf(name: string, seed: string): Look {
  const found = looks.find(([words]) => words.test(name));
  return found ? [found[1], found[2]] : pick(spare, dice(seed)());
}
