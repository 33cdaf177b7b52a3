// Signs of the game's features: on the main screen, in menus, on skills.
import { at, dice, disc, drawing, edge, glow, lit, pick, put, round } from "../draw";
import { type Material, ramps } from "../look";
import { type MotifName, motifs } from "../motifs";
import { medallion } from "./items";
import type { Picture } from "./Picture";
import { rows, text } from "./rows";

const looks: readonly [words: RegExp, motif: MotifName, material: Material][] = [
  [/衝榜|排行/, "trophy", "gold"],
  [/商店/, "shop", "cinnabar"],
  [/首充|限時充值/, "ingots", "gold"],
  [/充值/, "gem", "rose"],
  [/禮包|好禮|獎勵|贈禮/, "gift", "cinnabar"],
  [/基金|目標|升級|自動收益/, "growth", "jade"],
  [/密令|未開放/, "token", "gold"],
  [/登入|簽到/, "calendar", "cinnabar"],
  [/成就/, "medal", "gold"],
  [/任務|事件/, "scroll", "cinnabar"],
  [/活動/, "firecracker", "cinnabar"],
  [/郵件/, "letter", "cinnabar"],
  [/頻道|交涉|拜訪/, "speech", "jade"],
  [/背包/, "pouch", "cinnabar"],
  [/道具|快速|建設|營造|合併/, "hammer", "silver"],
  [/奪寶/, "chest", "clay"],
  [/征戰|商戰|出戰|戰鬥/, "swords", "cinnabar"],
  [/鼓舞/, "drum", "cinnabar"],
  [/公會/, "flag", "cinnabar"],
  [/牢/, "prison", "silver"],
  [/元老|膜拜/, "gate", "cinnabar"],
  [/紅顏|知己/, "lady", "rose"],
  [/聯姻|姻|親家/, "heart", "rose"],
  [/徒弟|教養|子嗣/, "child", "cinnabar"],
  [/遊歷|巡視/, "cart", "jade"],
  [/視察|追蹤/, "compass", "cinnabar"],
  [/織/, "thread", "rose"],
  [/猛獸|獵/, "bone", "paper"],
  [/群英|薈萃|風雲際會/, "peony", "gold"],
  [/英雄|委任|席/, "person", "night"],
  [/夥計/, "people", "cinnabar"],
  [/貴族|貴賓|身份/, "crown", "gold"],
  [/港口|訂單/, "ship", "clay"],
  [/盛宴/, "jar", "clay"],
  [/古跡/, "mountain", "jade"],
  [/集市|貿易/, "scales", "gold"],
  [/錢莊/, "coins", "gold"],
  [/關卡/, "map", "cinnabar"],
  [/莊園/, "pagoda", "jade"],
  [/府邸/, "house", "jade"],
  [/頭像/, "mirror", "gold"],
  [/礦/, "pickaxe", "silver"],
  [/首領/, "fire", "cinnabar"],
  [/公告/, "bell", "gold"],
  [/產業/, "shop", "jade"],
  [/磨坊|農田/, "wheat", "gold"],
  [/伐木/, "timber", "clay"],
];

const spare: readonly [MotifName, Material][] = [
  ["lantern", "cinnabar"],
  ["fan", "rose"],
  ["board", "cinnabar"],
  ["drum", "cinnabar"],
  ["token", "gold"],
  ["seal", "jade"],
  ["painting", "jade"],
  ["abacus", "cinnabar"],
];

/** By the name of the feature that uses this picture. */
function lookOf(name: string, field: string): readonly [MotifName, Material] {
  const row =
    rows("CSystemOpen").find((one) => text(one, field) === name) ??
    rows("CSystemOpen").find(({ id }) => String(id) === name);
  const words = text(row, "systemName") || name;
  const found = looks.find(([pattern]) => pattern.test(words));
  return found ? [found[1], found[2]] : pick(spare, dice(name)());
}

/** An entry of the main screen: the sign itself, large, on a soft light. */
export const entryIcon =
  (field: string, size = 110) =>
  (name: string): Picture => {
    const [motif, material] = lookOf(name, field);
    const light = disc(50, 52, 49, glow("#fff3c4d0", "#ffd98070@60", "#ffd98000"));
    const seat = `<ellipse cx="50" cy="88" rx="36" ry="8" fill="#2a120d" opacity=".35"/>`;
    return {
      width: size,
      height: size,
      svg: drawing(size, size, light + seat + at(9, 5, 0.82, motifs[motif](ramps[material])), "0 0 100 100"),
    };
  };

export const jumpIcon = (name: string): Picture => {
  const [motif, material] = lookOf(name, "jump_icon");
  return medallion(motif, ramps[material], ramps.night, 96);
};

const talents: readonly MotifName[] = [
  "scales",
  "brush",
  "fan",
  "growth",
  "tea",
  "silk",
  "drum",
  "fire",
  "lotus",
  "seal",
  "compass",
  "mountain",
  "token",
];
const grounds: readonly Material[] = ["cinnabar", "jade", "plum", "night", "clay", "rose"];

const skillWords: readonly [RegExp, MotifName][] = [
  [/經世|過目|文教|墨/, "books"],
  [/春耕|五穀|園|田疇/, "wheat"],
  [/巧|精|匠/, "hammer"],
  [/日進|財|經營/, "coins"],
  [/貨通|商路|車馬/, "cart"],
  [/威震|萬夫|千/, "swords"],
  [/護|四境/, "shield"],
  [/珠算/, "abacus"],
  [/岐黃/, "herb"],
  [/紅袖|錦書|琴瑟|賢內/, "heart"],
  [/青梅|把酒|圍爐/, "jar"],
  [/同舟/, "ship"],
  [/名|國士|宗師/, "board"],
  [/錦衣/, "robe"],
];

export function skillIcon(icon: string): Picture {
  const row = ["CSkillGift", "CBeautyEarnSkill", "CSkillBeauty"]
    .flatMap(rows)
    .find((one) => text(one, "icon") === icon);
  const roll = dice(`skill${icon}`);
  const motif =
    skillWords.find(([words]) => words.test(text(row, "skillName")))?.[1] ?? pick(talents, roll());
  return medallion(
    motif,
    pick([ramps.gold, ramps.silver, ramps.paper, ramps.sky], roll()),
    ramps[pick(grounds, roll())],
    100,
  );
}

/** A guild's banner: two colours, a shape and a beast or thing on it. */
export function banner(name: string): Picture {
  const roll = dice(`flag${name}`);
  const [field, trim] = [ramps[pick(grounds, roll())], pick([ramps.gold, ramps.silver], roll())];
  const cut = pick(
    ["M14 10H86V96L50 84L14 96z", "M14 10H86V84L68 96L50 84L32 96L14 84z", "M14 10H86V80Q50 112 14 80z"],
    roll(),
  );
  const sign =
    motifs[
      pick(
        [
          "mountain",
          "lotus",
          "ship",
          "coin",
          "pagoda",
          "fire",
          "peony",
          "scales",
          "swords",
          "wheat",
        ] as const,
        roll(),
      )
    ](trim);
  const body =
    `<path d="${cut}" fill="${lit(field[0], `${field[1]}@30`, field[2])}" ${edge()}/>` +
    put(
      "translate(50 52) scale(.86 .86) translate(-50 -52)",
      `<path d="${cut}" fill="none" stroke="${trim[1]}" stroke-width="3"/>`,
    ) +
    disc(50, 48, 25, round(field[2], field[3]), `stroke="${trim[1]}" stroke-width="2.5"`) +
    at(30, 28, 0.4, sign) +
    `<rect x="6" y="4" width="88" height="9" rx="4" fill="${ramps.wood[1]}" ${edge(2.5)}/>`;
  return { width: 180, height: 200, svg: drawing(180, 200, body, "0 0 100 111") };
}
