import { down, put } from "../../art/draw";
import { ramps } from "../../art/look";
import { make } from "../../art/parts/Part";

const { gold } = ramps;

/** By the number of the bag: its title, and what the person who brings it says. */
const words: Readonly<Record<number, readonly [title: string, ...lines: string[]]>> = {
  1: ["初來乍到", "魯巧兒久仰大名", "願帶著手藝前來投奔"],
  2: ["群英薈萃", "良將還需名師點撥", "這些都是多年珍藏"],
  3: ["知音難覓", "話說了一整天也累了", "喝口茶，我們接著聊"],
  4: ["萬獸來朝", "虎嘯一聲山林動", "口糧魂石一應俱全"],
  5: ["雪中送炭", "生意總有週轉不靈時", "沈某先墊上，慢慢來"],
  6: ["開山破石", "沒有趁手的傢伙怎麼行", "小炮這兒響得很"],
  7: ["匠心獨運", "公會要添樓，圖紙先行", "老夫畫了一夜"],
  8: ["學海無涯", "技藝不精，多因書少", "文清願以藏書相借"],
  9: ["春耕秋收", "地不欺人，藝不欺心", "老田這本農書傳了三代"],
  10: ["巧奪天工", "差的只是一張好圖", "公輸家的手稿借你"],
  11: ["日進斗金", "生意經，一字值千金", "滿堂今日只收個零頭"],
  12: ["仗劍天涯", "招式到用時方恨少", "這幾頁劍譜拿去"],
  13: ["山高水長", "走累了？上船歇歇腳", "老篙備了乾糧和船票"],
  14: ["捲土重來", "勝敗乃兵家常事", "帶上這些，再會會他"],
  15: ["百年樹人", "孩子讀書最是費神", "佟老參煉了一爐好丹"],
};

const written = (text: string, size: number, y: number, fill: string, rim: number) =>
  `<text x="165" y="${y}" font-size="${size}" font-weight="900" text-anchor="middle" font-family="Noto Serif TC" fill="${fill}" stroke="#5a1418" stroke-width="${rim}" stroke-linejoin="round" paint-order="stroke">${text}</text>`;

export default Object.fromEntries(
  Object.entries(words).flatMap(([id, [title, ...lines]]) => [
    [`title_${id}`, make(330, 84, written(title, 62, 62, down("#ffffff", gold[0], gold[1]), 10))],
    [
      `intro_${id}`,
      make(330, 84, put("", ...lines.map((line, i) => written(line, 27, 32 + 38 * i, "#fff3d8", 6)))),
    ],
  ]),
);
