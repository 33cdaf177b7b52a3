import { App } from "../../core/App";
import type { NotificationName } from "../../core/notice/AppConst";
import { PathConfig } from "../../core/text/PathConfig";
import { ActivityEntryType } from "../../ui/activity/ActivityEntryType";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { EsystemType } from "../../ui/open/EsystemType";

export interface EntryButton {
  /** The notifications after which the button may show, hide or change its icon. */
  readonly updateMsg?: readonly NotificationName[];
  /** Whether the button shows; by default always. */
  checkIcon?(): boolean;
  icon(): string;
  openView(): void;
}

const gift = () => "ui://Main/Z_HD_xianshilibao";
const soon: EntryButton = { icon: gift, openView: () => App.TipsMgr.ScaleTips("暫未開放") };

/** The siege of a ruin that is announced or runs. */
const worldBoss = () =>
  ActivityUtils.getAllActList(ActivityEntryType.world_boss).find(
    ({ actIsAdvance, actIsOpen }) => actIsAdvance || actIsOpen,
  );

/** In the order in which the buttons stand, from the top. */
export const entryButtons = {
  TaverneBtn: soon,
  RewardMallBtn: soon,
  RechargeBtn: soon,
  LuckLootBtn: {
    updateMsg: ["UPDATE_ROLE_LVL"],
    checkIcon: () => App.SysOpenMgr.checkIsOpen(EsystemType.LuckLoot).val,
    icon: gift,
    openView: () => App.ViewMgr.openPanel("ShopExchangeLuckPanel"),
  },
  WorldBossBtn: {
    updateMsg: ["UPDATE_ACT_LIST"],
    checkIcon: () => !!worldBoss(),
    icon: () => PathConfig.FuncIconUrl(worldBoss()?.actCfg?.icon ?? ""),
    openView: () => App.ViewMgr.openPanel("WorldBossMainView"),
  },
} satisfies Record<string, EntryButton>;
