import { App } from "../../core/App";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { listsIn } from "../../data/lists";
import { CSystemOpen } from "../../data/tables";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { KingBulletinUtil } from "../bulletin/KingBulletinUtil";

type Entry = () => void;

const panel =
  (name: PanelName): Entry =>
  () =>
    App.ViewMgr.openPanel(name);

const hunt = panel("WorldBossMainView");

const guild: Entry = () =>
  App.ViewMgr.openPanel(App.GuildUtils.Model.myGuildId ? "GuildMainView" : "GuildNoGuildView");

/** Opens the bulletin of the winners, or an empty page if there are none. */
const bulletin: Entry = () => {
  const { isHavePlayerInRank } = KingBulletinUtil.Model;
  // A bulletin that was announced and still loads would come a second time.
  if (isHavePlayerInRank) App.ViewMgr.closePanel("KingBulletinMainView");
  App.ViewMgr.openPanel(isHavePlayerInRank ? "KingBulletinMainView" : "KingBulletinEmptyPanel");
};

/** Opens the prison, or tells its condition, which the player may meet before the server opens it. */
const prison: Entry = () => {
  if (SystemUtils.checkIsOpenBySysId(EsystemType.PRISON)) {
    App.ViewMgr.openPanel("PrisonMainView");
    return;
  }
  const row = CSystemOpen.take(EsystemType.PRISON);
  const [first] = listsIn(row?.condition);
  App.TipsMgr.ScaleTips(row && first ? App.LangMgr.format(row.tips, [first[1]]) : "暫無");
};

/** What an entry of the main screen or of the estate opens; all others are reached by a jump. */
export const entries: { readonly [Id in EsystemType]?: Entry } = {
  [EsystemType.Act]: panel("ActivityIconView"),
  [EsystemType.LuckLoot]: panel("LuckyLootMainView"),
  [EsystemType.Limit_Recharge]() {},
  [EsystemType.Rank_activity]: panel("LimitRankMainView"),
  [EsystemType.Seven_Day_Login]: panel("SevenDayMainView"),
  [EsystemType.Limit_Reward_Main_ICON]: panel("LimitRewardMainView"),
  [EsystemType.Hunting]: hunt,
  [EsystemType.WorldBoss]: hunt,
  [EsystemType.Vip]: panel("VipMainView"),
  [EsystemType.King_Bulletin]: bulletin,
  [EsystemType.Limit_Time_Gift_Bag]: panel("LimitTimeGBMainView"),
  [EsystemType.Shop]: panel("ShopMain"),
  [EsystemType.Mail]: panel("MailMain"),
  [EsystemType.everyDayTask]: panel("DailyTaskView"),
  [EsystemType.SignEveryDay]: panel("SignMainView"),
  [EsystemType.Rank]: panel("RankMainView"),
  [EsystemType.Feast]: panel("BanquetMainView"),
  [EsystemType.MARKET]: panel("MarketMainView"),
  [EsystemType.MoveHouse]: panel("MoveHouseMain"),
  [EsystemType.Guild]: guild,
  [EsystemType.BusinessWar]: () => App.BusinessWarData.reqEnter(),
  [EsystemType.TRAVEL]: panel("TravelMainPanel"),
  [EsystemType.Senate]: panel("SenateMainView"),
  [EsystemType.Inspection]: panel("InspectionMainView"),
  [EsystemType.Employ]: () => App.TipsMgr.ScaleTips("敬请期待"),
  [EsystemType.WeaveRoom]: panel("WeaveRoomMainView"),
  [EsystemType.PRISON]: prison,
};
