import { EGuildBuild } from "../../src/game/guild/guildConsts";
import type { Role } from "./Role";

const { LOW_BUILD, MIDDLE_BUILD, HIGH_BUILD, ITEM_BUILD } = EGuildBuild;

/** How a neighbour serves the guild. */
interface Habit {
  /** What he builds in the course of a day. */
  builds: readonly EGuildBuild[];
  works: number;
  /** What he says to the others after having built. */
  built: readonly string[];
  /** What he says to a player who has built, whose name is [0]. */
  thanks: string;
  /** What he says at other times. */
  says: readonly string[];
}

const habits: readonly Habit[] = [
  {
    builds: [LOW_BUILD, LOW_BUILD, LOW_BUILD],
    works: 52,
    built: ["又添了三車磚，腰還硬朗！", "我砌的那面牆，貓都推不倒。"],
    thanks: "好磚！[0]，明早一起上工？",
    says: [
      "天沒亮就開工，打更的還以為遇見賊。",
      "手上的繭比帳本還厚。",
      "副業的活兒誰跟我比？昨天我做到燈油都見底。",
    ],
  },
  {
    builds: [HIGH_BUILD],
    works: 0,
    built: ["銀票壓在門檻下了，拿去買好木頭。", "出錢的事找我，出力的事找別人。"],
    thanks: "[0]出手不俗，像我年輕的時候。",
    says: [
      "大廳的柱子得包金，不然客人記不住。",
      "誰要入會？先看看我家的門環。",
      "我不上工，我一上工大家都得停下來看。",
    ],
  },
  {
    builds: [MIDDLE_BUILD, MIDDLE_BUILD],
    works: 24,
    built: ["算過了，再湊兩筆就能開下一個箱子。", "帳上記清楚：我的那份已交。"],
    thanks: "[0]的這一筆，我已記在帳上，還畫了朵花。",
    says: [
      "議事廳空著一個座位，一天少賺三碗麵錢。",
      "公會幣別亂花，商店的好貨每月限量。",
      "磚價漲了一文，我盯著呢。",
    ],
  },
  {
    builds: [ITEM_BUILD, ITEM_BUILD, ITEM_BUILD],
    works: 9,
    built: ["新圖紙送到了，屋簷翹了半寸，美得很。", "按圖施工！上回那扇窗開到隔壁去了。"],
    thanks: "[0]，你那一份正好補上我畫漏的樓梯。",
    says: ["誰把我的圖紙拿去包燒餅了？", "樓梯忘了畫？那叫留白。", "我夢見一座三層戲樓，醒來趕緊畫下來了。"],
  },
  {
    builds: [LOW_BUILD],
    works: 4,
    built: ["搬了一塊磚，明天再搬一塊。", "我給工地送了茶，也算建設吧？"],
    thanks: "[0]辛苦了，茶給你留著，涼的。",
    says: [
      "誰看見我的茶碗了？擱在腳手架上的那只。",
      "監工也是工，我監著呢。",
      "我派去議事廳的英雄，聽說一直在打盹。",
    ],
  },
];

export const habitOf = (role: Role): Habit => habits[Number(role.id) % habits.length] as Habit;
