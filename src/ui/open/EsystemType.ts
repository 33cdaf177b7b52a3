/**
 * The features of the game, down to single buttons. The same number is the row in `CSystemOpen`, the module of a
 * badge and the target of a jump.
 */
// biome-ignore format: several features a line
export enum EsystemType {
  Servant = 1, Servant_Up_Ten = 2, Bag = 3, Bag_HeCheng = 4, BuildScene = 5, Mine = 6, Pass_Open = 7,
  Rare_animal = 8, Inspire = 9, Auto_Trace_Pass = 10, BUILD_ZHAOMU = 11, BUILD_WEIREN = 12,
  BUILD_WEIREN_5 = 13, Shop = 18, Mail = 19, IdentyUpLv = 20, BosomFriend = 21, MoveHouse = 24, Feast = 25,
  Employ = 26, TRAVEL = 27, BusinessWar = 28, Rank = 29, Guild = 30, MARKET = 31, Senate = 32, Hunting = 34,
  Inspection = 35, LuckLoot = 38, Vip = 39, Rank_activity = 40, Limit_Recharge = 41, Limit_Reward = 42,
  Act = 43, Bosom_Give_Ten = 44, PUPIL_SECOND = 45, PUPIL_THREE = 46, PUPIL_FOUR = 47, PUPIL_FIVE = 48,
  TRAVEL_TEN = 49, PUPIL = 50, PUPIL_ONEKEY = 51, BUSINESSWAR_FIGHT = 52, BUSINESSWAR_FIGHT3 = 53,
  BUSINESSWAR_GUWU = 54, Rank_OneKey_Worship = 55, MARRY_SYS = 56, FAMILYFRIEND_SYS = 57, GUILD_SHOP = 59,
  WeaveRoom = 60, Pass_OneKey_Trace = 61, Pass_OneKey_Event = 62, GUILD_ONEKEY_BUILD = 64,
  Diplomatic_Relations = 65, WorldBoss = 67, WeaveRoom_Buy_Seat = 68, ACHIEVEMENT = 69,
  Pass_Auto_Battle = 70, BUILD_ONEKEY_UP = 71, BUILD_BUILDING = 73, Seven_Day_Login = 74, Recharge = 76,
  First_Recharge_Gift_Bag = 77, Limit_Reward_Main_ICON = 78, TRAVEL_Event = 79, Employ_nzhj = 80,
  Employ_ktxq = 81, Employ_hssb = 82, Secret_Volume = 83, Fund_Wish = 84, BUILD_UPLVL = 85,
  Ten_Million = 86, everyDayTask = 87, SignEveryDay = 88, AUTO_PROFIT = 89, GUILD_JOB = 90, Castle = 91,
  PUPIL_PEIYANG = 92, LuckLoot_shop = 93, battle_jump = 94, battle_speed = 95, Visit = 96, Castle_97 = 97,
  MoveHouse_shop = 98, guild_build = 99, cb_Pass = 100, cb_GDP = 101, cb_Pupil = 102, cb_Bosom_Favor = 103,
  cb_Diamond_Cost = 104, cb_Feast = 105, cb_Union = 106, changeHead = 107, Order_1 = 110, Order_2 = 111,
  Order_3 = 112, CHAT_WORLD = 114, DigMine = 117, BUILD_PRODUCT = 118, PRISON = 119, King_Bulletin = 121,
  DigMine_shop = 122, Limit_Time_Gift_Bag = 123, sy_shop = 127, TEMP_BAK = 128, build_mf = 129,
  build_fmc = 130, build_ylc = 131, build_nt = 132, build_quick = 133,
}
