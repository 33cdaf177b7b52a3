// Signs of the game's features: on the main screen, in menus and over shortcuts.
// The plate tells the kind, the large sign the group, the small one what is special.
import { at, drawing } from "../draw";
import { ramps } from "../look";
import { estate, gate, mansion, pagoda, rankBoard } from "../motifs/buildings";
import { drum, flag, mask, sunCloud, swords, tradeWar } from "../motifs/contests";
import { bundle, calendar, edict, merit, padlock, post, speech, tasks } from "../motifs/daily";
import { child, clerk, hero, joy, lady, likeness, officialHat, peony, roundFan, tiger } from "../motifs/folk";
import { type Mark, marks, word } from "../motifs/marks";
import { ingot, ingots } from "../motifs/money";
import {
  firecrackers,
  gift,
  lotusCrown,
  luckyBag,
  moneyTree,
  order,
  redPacket,
  target,
} from "../motifs/offers";
import {
  bank,
  cauldron,
  chest,
  knocker,
  map,
  prison,
  scales,
  sedan,
  ship,
  stall,
  travel,
  wine,
} from "../motifs/places";
import { abacus, axe, bow, mallet, mine, thread, waterWheel, wheat } from "../motifs/trades";
import { type PlateKind, plate } from "../parts/plates";
import { inked } from "../volume";
import type { Picture } from "./Picture";
import { rows, text } from "./rows";

type Word = "一" | "二" | "三" | "四" | "五" | "七" | "十" | "首";
type Sign = readonly [kind: PlateKind, large: () => string, small?: Mark | Word];

const goldIngot = () => ingot(ramps.gold);

/** The signs, by the features' names. No two are alike: small signs tell apart those with the same large one. */
export const features: Record<string, Sign> = {
  莊園: ["place", estate],
  錢莊: ["place", bank],
  關卡: ["place", map],
  集市: ["place", scales],
  自動貿易: ["place", scales, "auto"],
  商店: ["place", stall],
  幸運商店: ["place", stall, "luck"],
  港口風雲: ["place", ship],
  港口商店: ["place", ship, "shop"],
  第一訂單: ["place", ship, "一"],
  第二訂單: ["place", ship, "二"],
  第三訂單: ["place", ship, "三"],
  盛宴: ["place", wine],
  盛宴商店: ["place", wine, "shop"],
  群英閣: ["place", pagoda],
  遊歷: ["place", travel],
  遊歷十次: ["place", travel, "十"],
  遊歷奇遇: ["place", travel, "star"],
  元老院: ["place", gate],
  一鍵膜拜: ["place", gate, "atOnce"],
  古跡: ["place", cauldron],
  視察: ["place", sedan],
  幸運奪寶: ["place", chest],
  大牢: ["place", prison],
  一鍵追蹤: ["place", prison, "atOnce"],
  府邸: ["place", mansion],
  府邸巡視: ["place", mansion, "eye"],
  拜訪: ["place", knocker],

  英雄: ["person", hero],
  英雄連升十級: ["person", hero, "up"],
  委任英雄: ["person", hero, "done"],
  第五委任席: ["person", hero, "五"],
  猛獸: ["person", tiger],
  招募夥計: ["person", clerk, "plus"],
  身份提升: ["person", officialHat, "up"],
  貴族: ["person", lady],
  紅顏知己: ["person", roundFan],
  贈禮十次: ["person", roundFan, "十"],
  後裔: ["person", child],
  第二後裔席: ["person", child, "二"],
  第三後裔席: ["person", child, "三"],
  第四後裔席: ["person", child, "四"],
  第五後裔席: ["person", child, "五"],
  一鍵教養: ["person", child, "atOnce"],
  後裔培養: ["person", child, "sprout"],
  聯姻: ["person", joy],
  親家: ["person", joy, "home"],
  世交: ["person", joy, "letter"],
  群英薈萃: ["person", peony],
  更換頭像: ["person", likeness, "swap"],

  織房: ["work", thread],
  織位: ["work", thread, "plus"],
  營造: ["work", mallet],
  一鍵建設: ["work", mallet, "atOnce"],
  快速建造: ["work", mallet, "fast"],
  產業合併: ["work", abacus, "merge"],
  產業升級: ["work", abacus, "up"],
  產業生產: ["work", abacus, "work"],
  自動收益: ["work", ingots, "auto"],
  礦井: ["work", mine],
  礦井商店: ["work", mine, "shop"],
  磨坊: ["work", waterWheel],
  伐木場: ["work", axe],
  遊獵場: ["work", bow],
  農田: ["work", wheat],

  鼓舞: ["contest", drum],
  征戰: ["contest", swords],
  跳過戰鬥: ["contest", swords, "skip"],
  戰鬥加速: ["contest", swords, "fast"],
  排行榜: ["contest", rankBoard],
  衝榜: ["contest", rankBoard, "up"],
  公會: ["contest", flag],
  公會商店: ["contest", flag, "shop"],
  公會副業: ["contest", flag, "coin"],
  公會建設: ["contest", flag, "build"],
  公會衝榜: ["contest", flag, "contest"],
  商戰出戰: ["contest", tradeWar, "pennant"],
  商戰三連戰: ["contest", tradeWar, "三"],
  商戰鼓舞: ["contest", tradeWar, "cheer"],
  天災首領: ["contest", mask],
  風雲際會: ["contest", sunCloud],
  關卡衝榜: ["contest", map, "contest"],
  產業衝榜: ["contest", abacus, "contest"],
  後裔衝榜: ["contest", child, "contest"],
  貴族衝榜: ["contest", lady, "contest"],
  元寶衝榜: ["contest", goldIngot, "contest"],
  盛宴衝榜: ["contest", wine, "contest"],

  貴賓: ["offer", lotusCrown],
  充值: ["offer", ingots],
  限時充值: ["offer", ingots, "timed"],
  限時獎勵: ["offer", redPacket, "timed"],
  活動: ["offer", firecrackers],
  首充禮包: ["offer", gift, "首"],
  限時好禮: ["offer", gift, "timed"],
  帝國密令: ["offer", order],
  女神基金: ["offer", moneyTree],
  千萬目標: ["offer", target],
  限時禮包: ["offer", luckyBag, "timed"],

  行囊: ["daily", bundle],
  道具合成: ["daily", bundle, "merge"],
  郵件: ["daily", post],
  每日任務: ["daily", tasks],
  一鍵處理事件: ["daily", tasks, "atOnce"],
  成就: ["daily", merit],
  世界頻道: ["daily", speech],
  自動交涉: ["daily", speech, "auto"],
  七日登入: ["daily", calendar, "七"],
  每日簽到: ["daily", calendar, "done"],
  國王公告: ["daily", edict],
  未開放: ["daily", padlock],
};

const isMark = (small: Mark | Word): small is Mark => small in marks;

/**
 * A whole sign in a box of 100; its small sign stands at the lower right, since the upper right belongs to the red
 * point. A locked one loses its colour, and a lock takes the place of the small sign.
 */
export function sign([kind, large, small]: Sign, locked = false): string {
  const mark = locked ? "lock" : small;
  const body = inked(mark ? at(9, 4, 0.72, large()) : at(12, 9, 0.76, large()));
  return (
    plate(kind, locked) +
    (locked ? faded(body) : body) +
    (mark ? inked(at(77, 77, 1.08, isMark(mark) ? marks[mark]() : word(mark))) : "")
  );
}

const faded = (body: string) =>
  '<filter id="faded" x="0" y="0" width="100%" height="100%" color-interpolation-filters="sRGB"><feColorMatrix type="saturate" values=".22"/>' +
  '<feComponentTransfer><feFuncR type="linear" slope=".75"/><feFuncG type="linear" slope=".75"/><feFuncB type="linear" slope=".75"/></feComponentTransfer></filter>' +
  `<g filter="url(#faded)">${body}</g>`;

/** The sign of a feature, by its picture's name in a field of the table. Pictures without a feature show a padlock. */
export const featureIcon =
  (field: "icon" | "entrance" | "jump_icon", size: number) =>
  (name: string): Picture => {
    const all = rows("CSystemOpen");
    const row = all.find((one) => text(one, field) === name) ?? all.find(({ id }) => String(id) === name);
    const found = features[text(row, "systemName")] ?? ["daily", padlock];
    return { width: size, height: size, svg: drawing(size, size, sign(found), "-4 -4 108 108") };
  };
