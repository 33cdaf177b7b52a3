import type { Classes } from "../../../build/types/classes";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { findClass } from "../../core/registry/classes";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { after } from "../../platform/time/Timers";
import { EsystemType } from "../open/EsystemType";
import { MainDownIconEnum, type TabRequest } from "./MainDownIconEnum";
import { moveToBuild } from "./moveToBuild";

type Params = readonly unknown[];
type Jump = (params: Params) => void;

const { FU_NEI, STORE, MEN_KE, GUAN_QIA, FU_WAI, BAG } = MainDownIconEnum;

/** Ids of buildings. */
const MILL = 1;
const LUMBER_CAMP = 2;
const HUNTING_GROUND = 3;
const FARMLAND = 2001;
const BANK = 100;

/** Kinds of exchange shops. */
const HOUSE_SHOP = 3;
const FEAST_SHOP = 6;
const MINE_SHOP = 13;

/** The camera reaches the bank before the mine opens. */
const MINE_DELAY_MS = 600;

const selectTab = (tab: TabRequest) => NotificationMgr.sendNotification("OPEN_MAIN_DOWN_ICON", tab);
const open = (name: PanelName) => App.ViewMgr.openPanel(name);

/** A panel, over the scene of a tab if one is given. */
const panel =
  (name: PanelName, tab?: MainDownIconEnum): Jump =>
  () => {
    if (tab !== undefined) selectTab(tab);
    open(name);
  };

/** The parameters choose a page of the panel. */
const pageOf =
  (name: PanelName): Jump =>
  (params) =>
    App.ViewMgr.openPanel(name, [...params]);

const exchange =
  (shop: number): Jump =>
  () =>
    App.ViewMgr.openPanel("ShopExchagenView", [shop]);

/** The player looks for an item, so the shop opens with the goods, not with the gift bags. */
const itemShop: Jump = ([tab = 0]) => App.ViewMgr.openPanel("ShopMain", [Number(tab)]);

const building =
  (id: number): Jump =>
  () => {
    selectTab(STORE);
    moveToBuild(id);
  };

const heroes: Jump = () => {
  open("ServantMainView");
  selectTab(MEN_KE);
};
const bag: Jump = (params) => selectTab([BAG, [...params]]);
const travel = panel("TravelMainPanel", FU_WAI);
const descendants = panel("PupilMainView", FU_NEI);
const hunt = panel("WorldBossMainView", FU_WAI);
const luckyDraw = panel("LuckyLootMainView");
const recruitment = panel("EmployMainView");
const offers = pageOf("LimitRewardMainView");

const guild: Jump = () => {
  selectTab(FU_WAI);
  open(App.GuildUtils.Model.myGuildId ? "GuildMainView" : "GuildNoGuildView");
};

const guildJob: Jump = () => {
  // Brought instead of opened, so that the second panel doesn't take its place while it loads.
  App.ViewMgr.bringPanel("GuildMainView");
  open("GuildJobView");
};

const mine: Jump = (params) => {
  building(BANK)(params);
  after(MINE_DELAY_MS, () => open("DigMineMainView"));
};

/** With parameters the player is only shown where the pets live. */
const pets: Jump = (params) => {
  if (!params.length) {
    selectTab(FU_NEI);
    open("PetMainView");
    return;
  }
  leaveNote("MainSceneFuNeiUI", { args: EsystemType.Rare_animal });
  const scene = App.ViewMgr.getView("MainSceneFuNeiUI");
  if (scene) scene.doGuide();
  else selectTab(FU_NEI);
};

/** With parameters the player is only shown the way to buying a house. */
const house: Jump = (params) => {
  if (params.length) {
    leaveNote("MainSceneFuWaiUI", { ModuleID: 4 });
    leaveNote("MoveHouseMain", { TaskStateId: 1 });
  }
  selectTab(FU_WAI);
  if (!params.length) open("MoveHouseMain");
};

/** Sets static fields of a screen, which reads them when it shows next. */
function leaveNote<Name extends keyof Classes>(className: Name, fields: Partial<Classes[Name]>): void {
  const Screen = findClass(className);
  if (Screen) Object.assign(Screen, fields);
}

/** The way to each feature. The panels have been closed by then. */
export const jumps: { readonly [Id in EsystemType]?: Jump } = {
  [EsystemType.Servant]: heroes,
  [EsystemType.Servant_Up_Ten]: heroes,
  [EsystemType.Bag]: bag,
  [EsystemType.Bag_HeCheng]: bag,
  [EsystemType.BuildScene]: () => selectTab(STORE),
  [EsystemType.Mine]: building(BANK),
  [EsystemType.Pass_Open]: panel("PassMainView", GUAN_QIA),
  [EsystemType.Rare_animal]: pets,
  [EsystemType.Shop]: itemShop,
  [EsystemType.IdentyUpLv]: panel("RoleMainView", FU_NEI),
  [EsystemType.BosomFriend]: panel("BosomMain", FU_NEI),
  [EsystemType.MoveHouse]: house,
  [EsystemType.Feast]: panel("BanquetMainView"),
  [EsystemType.Employ]: recruitment,
  [EsystemType.TRAVEL]: travel,
  [EsystemType.BusinessWar]: () => App.BusinessWarData.reqEnter(),
  [EsystemType.Rank]: panel("RankMainView", FU_WAI),
  [EsystemType.Guild]: guild,
  [EsystemType.MARKET]: panel("MarketMainView", FU_WAI),
  [EsystemType.Senate]: panel("SenateMainView", FU_WAI),
  [EsystemType.Hunting]: hunt,
  [EsystemType.Inspection]: panel("InspectionMainView", FU_WAI),
  [EsystemType.LuckLoot]: luckyDraw,
  [EsystemType.Vip]: panel("VipMainView"),
  [EsystemType.Rank_activity]: panel("LimitRankMainView"),
  [EsystemType.Limit_Recharge]: offers,
  [EsystemType.Limit_Reward]: offers,
  [EsystemType.PUPIL]: descendants,
  [EsystemType.MARRY_SYS]: panel("MarryMainPanel", FU_NEI),
  [EsystemType.GUILD_SHOP]: guild,
  [EsystemType.WeaveRoom]: panel("WeaveRoomMainView", FU_NEI),
  [EsystemType.Diplomatic_Relations]: panel("FamilyFriendMainView", FU_NEI),
  [EsystemType.WorldBoss]: hunt,
  [EsystemType.ACHIEVEMENT]: panel("AchievementMainView"),
  [EsystemType.Seven_Day_Login]: panel("SevenDayMainView"),
  [EsystemType.Recharge]: panel("RechargeMainView"),
  [EsystemType.First_Recharge_Gift_Bag]: offers,
  [EsystemType.TRAVEL_Event]: travel,
  [EsystemType.Employ_nzhj]: recruitment,
  [EsystemType.Employ_ktxq]: recruitment,
  [EsystemType.Employ_hssb]: recruitment,
  [EsystemType.Fund_Wish]: offers,
  [EsystemType.everyDayTask]: panel("DailyTaskView", FU_NEI),
  [EsystemType.GUILD_JOB]: guildJob,
  [EsystemType.Castle]: panel("RoleUpLvlView", STORE),
  [EsystemType.PUPIL_PEIYANG]: descendants,
  [EsystemType.LuckLoot_shop]: luckyDraw,
  [EsystemType.MoveHouse_shop]: exchange(HOUSE_SHOP),
  [EsystemType.guild_build]: guild,
  [EsystemType.changeHead]: panel("RoleDecorateView"),
  [EsystemType.Order_1]: panel("OrderMainView", STORE),
  [EsystemType.DigMine]: mine,
  [EsystemType.PRISON]: panel("PrisonMainView", STORE),
  [EsystemType.DigMine_shop]: exchange(MINE_SHOP),
  [EsystemType.sy_shop]: exchange(FEAST_SHOP),
  [EsystemType.build_mf]: building(MILL),
  [EsystemType.build_fmc]: building(LUMBER_CAMP),
  [EsystemType.build_ylc]: building(HUNTING_GROUND),
  [EsystemType.build_nt]: building(FARMLAND),
};
