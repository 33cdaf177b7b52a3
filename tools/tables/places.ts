// Where things are had: by the same names as the ways to them in the tables.
import { numbersIn } from "../../src/data/lists";
import { CBuildingGrade, CEmploy, CShop, CTask, CTaskCondition } from "../../src/data/tables";
import { getHomePageData } from "../../src/game/main/homePage";
import { ShopTypeEnum } from "../../src/game/shops/ShopConsts";
import { TaskEnum } from "../../src/game/tasks/TaskEnum";
import { EsystemType } from "../../src/ui/open/EsystemType";

/** A feature of `CSystemOpen`, or a building as "888888-1". */
export type Place = string;

const BUILDING = 888888;

/** The feature that leads to each shop, by `CShop.type`. */
const shops: Readonly<Record<number, EsystemType>> = {
  [ShopTypeEnum.shop_prop]: EsystemType.Shop,
  [ShopTypeEnum.shop_giftBag]: EsystemType.Shop,
  [ShopTypeEnum.SHOP_MOVEHOUSE]: EsystemType.MoveHouse_shop,
  [ShopTypeEnum.SHOP_GUILDWAR]: EsystemType.BusinessWar,
  [ShopTypeEnum.SHOP_GUILD]: EsystemType.GUILD_SHOP,
  [ShopTypeEnum.SHOP_HOTEL]: EsystemType.Feast,
  [ShopTypeEnum.SHOP_HUNTING]: EsystemType.Hunting,
  [ShopTypeEnum.SHOP_Luck_Servant]: EsystemType.LuckLoot,
  [ShopTypeEnum.SHOP_Luck_Bosom]: EsystemType.LuckLoot,
  [ShopTypeEnum.SHOP_SENATE]: EsystemType.Senate,
  [ShopTypeEnum.SHOP_Empire_Order]: EsystemType.Secret_Volume,
  [ShopTypeEnum.SHOP_DigMine]: EsystemType.DigMine,
  [ShopTypeEnum.SHOP_Order]: EsystemType.Order_1,
};

/** The feature that leads to each gallery, by `CEmploy.type`. */
const galleries: Readonly<Record<number, EsystemType>> = {
  1: EsystemType.Employ_nzhj,
  2: EsystemType.Employ_ktxq,
  3: EsystemType.Employ_hssb,
};

const taskLists: Readonly<Record<number, EsystemType>> = {
  [TaskEnum.Task_daily]: EsystemType.everyDayTask,
  [TaskEnum.Task_sevenDay]: EsystemType.Seven_Day_Login,
  [TaskEnum.Task_ten_million]: EsystemType.Ten_Million,
};

/** Whether a task stands in a list. Main tasks stand alone. */
export const hasList = ({ type }: Readonly<CTask>): boolean => type in taskLists;

/** Where the goods of each table are had. Those of shops and tasks are in several places. */
const places: Readonly<Record<string, EsystemType>> = {
  CAchievement: EsystemType.ACHIEVEMENT,
  CActivityGift: EsystemType.Limit_Recharge,
  CActivityLimit: EsystemType.Limit_Reward,
  CAnimalUpgrade: EsystemType.Rare_animal,
  CChapterEvent: EsystemType.Pass_Open,
  CDailyActive: EsystemType.everyDayTask,
  CDailySign: EsystemType.SignEveryDay,
  CFirstGift: EsystemType.First_Recharge_Gift_Bag,
  CFund: EsystemType.Fund_Wish,
  CIdentityGrade: EsystemType.IdentyUpLv,
  CImperialSecret: EsystemType.Secret_Volume,
  CImperialTask: EsystemType.Secret_Volume,
  CLuckyLoot: EsystemType.LuckLoot,
  CMail: EsystemType.Mail,
  CMove: EsystemType.MoveHouse,
  CNewspaper: EsystemType.King_Bulletin,
  CPartyBuild: EsystemType.Guild,
  CPartyBuildRate: EsystemType.Guild,
  CPartyJob: EsystemType.Guild,
  CPrisonAchievement: EsystemType.PRISON,
  CPrisonEvent: EsystemType.PRISON,
  CRecharge: EsystemType.Recharge,
  CSenate: EsystemType.Senate,
  CSenateAchievement: EsystemType.Senate,
  CSevenDayPromo: EsystemType.Seven_Day_Login,
  CSevenDayReward: EsystemType.Seven_Day_Login,
  CTimeLimitGift: EsystemType.Limit_Time_Gift_Bag,
  CTopReward: EsystemType.Rank_activity,
  CVip: EsystemType.Vip,
  CWorldBoss: EsystemType.Hunting,
  CWorldBossReward: EsystemType.Hunting,
};

/** Features that open the same screen as another one. */
const doors: Readonly<Record<number, EsystemType>> = {
  [EsystemType.GUILD_SHOP]: EsystemType.Guild,
  [EsystemType.guild_build]: EsystemType.Guild,
  [EsystemType.GUILD_JOB]: EsystemType.Guild,
  [EsystemType.WorldBoss]: EsystemType.Hunting,
  [EsystemType.LuckLoot_shop]: EsystemType.LuckLoot,
};

/** `CHomePage.type` of the offers' tabs: "41|1" opens the second of them. */
const OFFERS = 3;

export const placeOf = (way: string | number): Place => {
  const [first = "", second] = String(way).split(/[-|,]/);
  if (first === String(BUILDING)) return `${first}-${second}`;
  const id =
    Number(first) === EsystemType.Limit_Recharge && second ? getHomePageData(OFFERS)[+second]?.id : first;
  return String(doors[Number(id)] ?? id);
};

export const buildingPlace = (id: number): Place => `${BUILDING}-${id}`;

/** Where a condition is fulfilled. */
export const placeOfGoal = (condition: number): Place =>
  placeOf(numbersIn(CTaskCondition.take(condition)?.jump).join("-"));

export function placeOfRow(table: string, row: unknown): Place {
  if (row instanceof CEmploy) return placeOf(galleries[row.type] ?? 0);
  if (row instanceof CShop) return placeOf(shops[row.type] ?? 0);
  if (row instanceof CBuildingGrade) return buildingPlace(row.build_id);
  if (row instanceof CTask) return placeOf(taskLists[row.type] ?? 0);
  return placeOf(places[table] ?? 0);
}
