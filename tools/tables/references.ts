import { numbersOf } from "../../src/data/lists";
import type * as rowClasses from "../../src/data/tables";
import {
  goTo,
  group,
  listOf,
  type Names,
  oneOf,
  rows,
  sources,
  type TableName,
  taskParameters,
} from "./names";

type References = {
  readonly [T in TableName]?: { readonly [Field in keyof InstanceType<(typeof rowClasses)[T]>]?: Names };
};

const character = oneOf({ 1: "CGuest", 2: "CBeauty", 3: "CAnimal" });
const unlock = listOf({ 3: "CChapterBasic", 13: "CTask", 15: "CActivity" });
const dialogue = group("CStory", "group");
const taskGuide = group("CTaskGuide", "guideGroup");
const topGuide = group("CGuide", "guideGroup");
/** Like `goTo`, for a text such as "888888,3". */
const goToText: Names = (cell, row) => goTo(numbersOf(String(cell)), row);
const task = { condition: rows("CTaskCondition"), param: taskParameters("condition") };

const publicValues: Readonly<Record<number, Names>> = {
  177: rows("CText"),
  184: rows("CGuest"),
  910: rows("CBeauty"),
  10001: rows("CItem"),
  10301: rows("CItem"),
};

const skillLevel = {
  quality: (cell) => [["CQuality", (cell as number[])[0]]],
  rank: rows("CRank"),
} satisfies References["CSkillGift"];

/** Cells that name other rows, beside the columns of goods. The packer refuses a row that names a missing one. */
export const references: References = {
  CPublic: { value: (cell, row) => publicValues[row.id]?.(numbersOf(String(cell)), row) ?? [] },
  CItem: { qualityId: rows("CQuality"), goTo: sources },
  CItemMix: { target: rows("CItem"), chip: rows("CItem") },
  CSystemOpen: {
    condition: unlock,
    condition2: unlock,
    tips: rows("CText"),
    help: (cell, row) => rows("CText")((cell as number[][]).flat(), row),
  },
  CSkin: { skinSkill: rows("CSkillGift") },

  CBuildingBasic: {
    param: taskParameters("condition"),
    sys_id: rows("CSystemOpen"),
  },
  CBuildingGrade: {
    build_id: rows("CBuildingBasic"),
    parameter: taskParameters("up_conditions"),
    FastBuild: rows("CBuildingGrade"),
  },
  CCrops: { item_id: rows("CItem") },
  CMove: { house_id: rows("CMansion"), guest_id: rows("CGuest") },
  COrder: { doIt: goToText, guideGroup: topGuide },
  CHomePage: { id: rows("CSystemOpen") },

  CGuest: {
    skill: rows("CSkillGift"),
    sideline: rows("CSkillGift"),
    gift: rows("CSkillGift"),
    giftSkill: rows("CSkillGift"),
    confidant: rows("CBeauty"),
    skinGroup: rows("CSkin"),
    achieve: rows("CSystemOpen"),
  },
  CSkillGift: skillLevel,
  CSkillBeauty: skillLevel,
  CEmploy: { content: rows("CGuest") },
  CBeauty: {
    skinGroup: rows("CSkin"),
    rank: rows("CRank"),
    guestSkill: rows("CSkillGift"),
    rankEffect: rows("CSkillBeauty"),
    guestId: rows("CGuest"),
  },
  CBeautyGet: { id: rows("CBeauty"), condition: rows("CTaskCondition"), achieve: rows("CSystemOpen") },
  CAnimal: { id: rows("CAnimalUpgrade"), creatItem: rows("CItem") },
  CAnimalUpgrade: { id: rows("CAnimal") },
  CTravel: { Get_id: rows("CBeauty") },
  CTravelEvent: {
    spot_id: rows("CTravel"),
    confidant: rows("CBeauty"),
    story_1: dialogue,
    story_2: dialogue,
    story_3: dialogue,
    story_4: dialogue,
    icon_1: rows("CItem"),
    icon_2: rows("CItem"),
  },

  CChapterBasic: { city_id: rows("CChapterMap"), boss_id: rows("CChapterEnemy") },
  CChapterEvent: { require: listOf({ 1: "CGuest", 3: "CBeauty" }) },
  CInspire: { cost_type: rows("CItem") },
  CTask: {
    ...task,
    jump: rows("CSystemOpen"),
    storyId: dialogue,
    guideGroup: taskGuide,
  },
  CTaskCondition: { jump: goTo },
  CAchievement: { ...task, nextId: rows("CAchievement") },
  CTaskGuide: { step: rows("CTaskGuideStep") },
  CGuide: { step: rows("CTaskGuideStep") },
  CTaskGuideStep: {
    buildId: rows("CBuildingBasic"),
    storyId: dialogue,
  },
  CTopGuide: { doIt: goToText, guideGroup: topGuide },
  CStory: { relation: (cell, row) => oneOf({ 2: "CGuest", 3: "CBeauty", 4: "CNpc" })([row.type, cell], row) },

  CIdentityTask: { ...task, doIt: goToText, guideGroup: topGuide },
  CIdentity: { skin_id: rows("CIdentitySkin"), head_id: rows("CAdorning") },
  CAdorning: {
    condition: (cell, row) => {
      const [[, person] = []] = cell as number[][];
      return row.type === 1 ? oneOf({ 1: "CGuest", 2: "CBeauty" })([row.sub_type, person], row) : [];
    },
  },
  CTopReward: { activity: rows("CActivity") },
  CNewspaper: { activity: rows("CActivity") },
  CSenate: { id: rows("CAdorning") },
  CRank: { quality: rows("CPupilQuality") },

  CRobot: { head: rows("CAdorning"), head_frame: rows("CAdorning"), identity_lv: rows("CIdentityGrade") },
  CPrisonerType: {
    talk1: dialogue,
    talk2: dialogue,
    talk3: dialogue,
    talk4: dialogue,
    talk5: dialogue,
    talk6: dialogue,
    talk7: dialogue,
    talk8: dialogue,
    talk9: dialogue,
    talk10: dialogue,
    talk11: dialogue,
    talk12: dialogue,
  },
  CPrisonBuild: { effect: oneOf({ 2: "CPersuade" }) },
  CPrisonEvent: { desc: dialogue },
  CPrisonAchievement: task,
  CFactory: {
    condition: rows("CTaskCondition"),
    parameter: taskParameters("condition"),
    production: rows("CItem"),
  },
  CMerchants: { qualifications: rows("CItem") },
  CPartypower: { appoint: rows("CPartypower"), kick: rows("CPartypower") },
  CChatNotice: { channel: rows("CSystemOpen") },

  CRecharge: { rechargeGood: rows("CRechargeGoods") },
  CVip: { reward1: listOf({ 1: "CGuest", 2: "CBeauty" }) },
  CFirstGift: { relation: oneOf({ 1: "CGuest" }, "CBeauty") },
  CActivityGift: { rechargeGood: rows("CRechargeGoods") },
  CFund: { fund_id: rows("CSystemOpen") },
  CTimeLimitGift: {
    role: character,
    commodityId: rows("CRechargeGoods"),
  },
  CActivityLimit: { condition: rows("CTaskCondition"), jump: rows("CSystemOpen") },
  CImperialSecret: { show_mode: oneOf({ 1: "CGuest", 2: "CBeauty" }, "CSkin") },
  CImperialTask: { condition: rows("CTaskCondition") },
  CMercyBuilding: {
    story: dialogue,
    show: rows("CItem"),
  },
};

/** Tables whose ids run from 1 without a gap: their length, or the next id, carries meaning. */
export const ladders: readonly TableName[] = [
  "CAnimalSurmount",
  "CBeautyEarnSkill",
  "CBusinessWar",
  "CChapterBasic",
  "CDailyActive",
  "CFund",
  "CGuestLv",
  "CIdentityGrade",
  "CMercyLv",
  "CPartyGrade",
  "CPlay",
  "CProgressLv",
  "CPupilQuality",
  "CRank",
  "CTeach",
  "CTravel",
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
