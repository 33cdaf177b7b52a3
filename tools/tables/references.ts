import type * as rowClasses from "../../src/data/tables";
import {
  goods,
  goToList,
  goToText,
  group,
  id,
  ids,
  joinedIds,
  listOf,
  oneOf,
  orEmpty,
  plainList,
  price,
  type Shape,
  sources,
  type TableName,
  taskParameters,
} from "./shapes";

type References = {
  readonly [T in TableName]?: { readonly [Field in keyof InstanceType<(typeof rowClasses)[T]>]?: Shape };
};

const character = oneOf({ 1: "CGuest", 2: "CBeauty", 3: "CAnimal" });
const unlock = listOf({ 3: "CChapterBasic", 13: "CTask", 15: "CActivity" });
const dialogue = group("CStory", "group");
const taskGuide = group("CTaskGuide", "guideGroup");
const topGuide = group("CGuide", "guideGroup");
const task = { condition: id("CTaskCondition"), param: taskParameters("condition") };

const publicValues: Readonly<Record<number, Shape>> = {
  177: joinedIds("CText"),
  184: id("CGuest"),
  910: joinedIds("CBeauty"),
  10001: id("CItem"),
  10301: joinedIds("CItem"),
};

const skillLevel = {
  lvUPCost: goods,
  quality: { empty: "[]", named: (cell) => [["CQuality", (cell as number[])[0]]] },
  rank: id("CRank"),
} satisfies References["CSkillGift"];

const prisonerTalk: Shape = {
  named: (cell) =>
    joinedIds("CStory")
      .named(cell, { id: 0 })
      .map(([table, one]) => [table, one, "group"]),
};

/** Which cells name other rows, and which hold lists. The packer refuses a row that names a missing one. */
export const references: References = {
  CPublic: { value: { named: (cell, row) => publicValues[row.id]?.named(cell, row) ?? [] } },
  CItem: { qualityId: id("CQuality"), params: plainList, goTo: sources },
  CItemMix: { target: id("CItem"), chip: id("CItem") },
  CSystemOpen: {
    condition: unlock,
    condition2: unlock,
    tips: id("CText"),
    help: { empty: "[]", named: (cell) => (cell as number[][]).flat().map((text) => ["CText", text]) },
  },
  CSkin: { cost: price, skinSkill: ids("CSkillGift"), addLv: plainList, intelligence: plainList },

  CMail: { goods },
  CMansion: { condition: plainList },
  CBuildingBasic: {
    param: taskParameters("condition"),
    consume: orEmpty(price),
    consume2: orEmpty(price),
    sys_id: id("CSystemOpen"),
  },
  CBuildingGrade: {
    build_id: id("CBuildingBasic"),
    consume_level: orEmpty(price),
    parameter: taskParameters("up_conditions"),
    goods: orEmpty(goods),
    consume_product: orEmpty(price),
    FastBuild: id("CBuildingGrade"),
  },
  CCrops: { item_id: id("CItem") },
  CMove: { house_id: id("CMansion"), daily_profit: goods, reward: goods, guest_id: ids("CGuest") },
  COrder: { doIt: goToText, guideGroup: topGuide },
  CHomePage: { id: id("CSystemOpen") },

  CGuest: {
    creatItem: price,
    skill: ids("CSkillGift"),
    sideline: ids("CSkillGift"),
    gift: ids("CSkillGift"),
    giftSkill: ids("CSkillGift"),
    confidant: ids("CBeauty"),
    manor: plainList,
    skinGroup: ids("CSkin"),
    achieve: id("CSystemOpen"),
  },
  CGuestLv: { breakCost: goods },
  CProgressLv: { giftSkill: price },
  CSkillGift: skillLevel,
  CSkillBeauty: skillLevel,
  CEmploy: { content: id("CGuest"), show: price, activate: goods },
  CBeauty: {
    skinGroup: ids("CSkin"),
    rank: id("CRank"),
    storeSkill: plainList,
    guestSkill: ids("CSkillGift"),
    securitySkill: plainList,
    rankEffect: ids("CSkillBeauty"),
    guestId: ids("CGuest"),
    creatItem: price,
  },
  CBeautyGet: { id: id("CBeauty"), condition: id("CTaskCondition"), achieve: id("CSystemOpen") },
  CAnimal: { creatItem: id("CItem") },
  CAnimalSurmount: { surmountCost: price, boneCost: price },
  CAnimalUpgrade: { id: id("CAnimal"), upgradeCost: price, dismiss: goods },
  CTeach: { type: plainList },
  CPupilShow: { changePoint: plainList, getVoive: plainList, childVoice: plainList, youthVoice: plainList },
  CTravel: { Get_id: ids("CBeauty") },
  CTravelEvent: {
    spot_id: id("CTravel"),
    confidant: id("CBeauty"),
    story_1: dialogue,
    story_2: dialogue,
    story_3: dialogue,
    story_4: dialogue,
    icon_1: id("CItem"),
    icon_2: id("CItem"),
  },

  CChapterBasic: { city_id: id("CChapterMap"), boss_id: id("CChapterEnemy") },
  CChapterEvent: {
    require: {
      empty: "[]",
      named: (cell) =>
        (cell as number[][]).flatMap((need) => oneOf({ 1: "CGuest", 3: "CBeauty" }).named(need, { id: 0 })),
    },
    reward: goods,
  },
  CChapterCarriage: { attribute: plainList },
  CInspire: { cost_type: id("CItem") },
  CTask: {
    ...task,
    param2: plainList,
    reward: goods,
    jump: id("CSystemOpen"),
    storyId: dialogue,
    guideGroup: taskGuide,
  },
  CTaskCondition: { jump: goToList },
  CAchievement: { ...task, nextId: id("CAchievement"), reward: goods },
  CDailyActive: { reward: goods },
  CDailySign: { reward: price },
  CSevenDayPromo: { reward: goods, price },
  CSevenDayReward: { reward: price },
  CTaskGuide: { step: ids("CTaskGuideStep"), condition: plainList },
  CGuide: { step: ids("CTaskGuideStep") },
  CTaskGuideStep: {
    buildId: id("CBuildingBasic"),
    areaWH: plainList,
    offsetXY: plainList,
    offsetXY2: plainList,
    storyId: dialogue,
  },
  CTopGuide: { doIt: goToText, guideGroup: topGuide },
  CStory: {
    relation: {
      named: (cell, row) => oneOf({ 2: "CGuest", 3: "CBeauty", 4: "CNpc" }).named([row.type, cell], row),
    },
    sound: plainList,
  },

  CIdentityGrade: { reward1: price, reward2: price, train_basic: price },
  CIdentityTask: { ...task, doIt: goToText, guideGroup: topGuide },
  CIdentity: { skin_id: id("CIdentitySkin"), head_id: id("CAdorning") },
  CIdentitySkin: { condition: plainList, cost: price },
  CAdorning: {
    condition: {
      empty: "[]",
      named: (cell, row) => {
        if (row.type !== 1) return [];
        return listOf({ 1: "CGuest", 2: "CBeauty" }).named(
          [[row.sub_type, (cell as number[][])[0]?.[1]]],
          row,
        );
      },
    },
  },
  CTopReward: { activity: id("CActivity"), reward1: goods, reward2: goods },
  CNewspaper: { activity: id("CActivity") },
  CSenate: { id: id("CAdorning"), reward: goods },
  CPolicy: { effect: plainList },
  CSenateAchievement: { reward: goods },
  CRank: { quality: id("CPupilQuality") },

  CRobot: { head: id("CAdorning"), head_frame: id("CAdorning"), identity_lv: id("CIdentityGrade") },
  CPrisonerType: {
    talk1: prisonerTalk,
    talk2: prisonerTalk,
    talk3: prisonerTalk,
    talk4: prisonerTalk,
    talk5: prisonerTalk,
    talk6: prisonerTalk,
    talk7: prisonerTalk,
    talk8: prisonerTalk,
    talk9: prisonerTalk,
    talk10: prisonerTalk,
    talk11: prisonerTalk,
    talk12: prisonerTalk,
  },
  CPersuade: { cost: price },
  CPrisonBuild: {
    cost: price,
    effect: {
      empty: "[]",
      named: (cell) => oneOf({ 2: "CPersuade" }).named(cell, { id: 0 }),
    },
  },
  CPrisonEvent: { desc: dialogue },
  CPrisonAchievement: { ...task, reward: goods },
  CFactory: {
    condition: id("CTaskCondition"),
    parameter: taskParameters("condition"),
    production: id("CItem"),
  },
  CMerchants: { cost: goods, qualifications: id("CItem") },
  CBanquet: { cost: goods },
  CPartypower: { appoint: ids("CPartypower"), kick: ids("CPartypower") },
  CPartyBuild: { cost: price, reward: goods },
  CPartyBuildRate: { reward: goods },
  CPartyJob: { reward: goods },
  CChatNotice: { channel: id("CSystemOpen") },

  CRecharge: { reward: goods, rechargeGood: id("CRechargeGoods") },
  CVip: { reward1: listOf({ 1: "CGuest", 2: "CBeauty" }), reward2: goods },
  CFirstGift: {
    param: plainList,
    reward: goods,
    relation: oneOf({ 1: "CGuest" }, "CBeauty"),
    des_1: price,
  },
  CActivityGift: { param: plainList, reward: goods, rechargeGood: id("CRechargeGoods") },
  CFund: { fund_id: id("CSystemOpen"), reward: goods, high_reward: goods },
  CLuckyLoot: { count: price },
  CShop: { goods, price, price2: plainList },
  CTimeLimitGift: {
    role: character,
    reward: goods,
    cost: plainList,
    commodityId: id("CRechargeGoods"),
  },
  CActivityLimit: { condition: id("CTaskCondition"), reward: goods, jump: id("CSystemOpen") },
  CImperialSecret: {
    reward: goods,
    high_reward: goods,
    show_mode: oneOf({ 1: "CGuest", 2: "CBeauty" }, "CSkin"),
  },
  CImperialTask: { condition: id("CTaskCondition"), integral: price },
  CWorldBoss: { reward: goods },
  CWorldBossReward: { reward: goods },
  CMercyBuilding: {
    story: { empty: "[]", named: (cell) => (cell as number[]).map((one) => ["CStory", one, "group"]) },
    show: ids("CItem"),
  },
};

/** Tables whose ids run from 1 without a gap: their length, or the next id, carries meaning. */
export const ladders: readonly TableName[] = [
  "CBusinessWar",
  "CFund",
  "CGuestLv",
  "CIdentityGrade",
  "CMercyLv",
  "CProgressLv",
  "CRank",
  "CTeach",
  "CVip",
  "CWeave",
];

/**
 * Rows of one group have consecutive ids: id + 1 is the next level, floor or target. Where a missing id + 1 means
 * the top, the groups also stand apart.
 */
export const chains: { readonly [T in TableName]?: { field: string; apart: boolean } } = {
  CSkin: { field: "skinGroup", apart: true },
  CSkillGift: { field: "skillGroup", apart: true },
  CSkillBeauty: { field: "skillGroup", apart: true },
  CMove: { field: "house_id", apart: false },
  CHunting: { field: "sceneType", apart: false },
};
