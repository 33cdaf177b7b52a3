import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import type { Point } from "../../platform/display/geometry";
import type { Component } from "../../platform/kit/Component";
import type { KitObject, KitPart } from "../../platform/kit/KitObject";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { onceLifted } from "./curtain";
import { entries } from "./entries";
import { getHomePageData } from "./homePage";

declare module "../../core/App" {
  interface SharedObjects {
    MainUtils: typeof MainUtils;
  }
}

/** Parts of the main view that lie over the estate and give way to a full screen. */
const pendants = [
  "HIDE_MAIN_RIGHT_ICON",
  "HIDE_MAIN_LEFT_ICON",
  "HIDE_TOPUI",
  "HIDE_MAIN_BUILD_ICON",
  "HIDE_MAIN_LEFT_ICON_INMANOR",
] as const;

/** What other features need of the main screen: `MainUtils.openEnterView(EsystemType.Guild)`. */
export class MainUtils {
  /** True once the main view is built. */
  static mainIsFinish = false;
  /** Silver that came in flies here. */
  static silverImg: KitPart | undefined;
  /** Gains of silver rise from here. */
  static btn_tip: Component | undefined;
  /** The bag's button in the bar of tabs; new items fly there. */
  static bagBtn: KitObject | undefined;

  static readonly getHomePageData = getHomePageData;
  static readonly onceLifted = onceLifted;

  /** Enters a feature, or tells the player why it is closed. */
  static openEnterView(systemId: number): void {
    if (App.ViewMgr.isShow("OrderMainView")) App.ViewMgr.closePanel("OrderMainView");
    if (!App.SysOpenMgr.checkIsOpen(systemId, true).val) return;
    const enter = entries[systemId as EsystemType];
    if (enter) enter();
    else JumpUtils.jumpToView(systemId);
  }

  static openVisitView(roleId: string): void {
    if (roleId === App.roleData.id) Log.log("不能拜访自己!");
    else if (App.SysOpenMgr.checkIsOpen(EsystemType.Visit, true).val) {
      App.ViewMgr.openPanel("MainVisitView", [roleId]);
    }
  }

  static closeMainPendant(): void {
    for (const name of pendants) NotificationMgr.sendNotification(name, false);
  }

  /** Where silver flies to, on the stage. */
  static getSilverPostion(): Point {
    return MainUtils.silverImg?.toStage() ?? { x: 0, y: 0 };
  }

  /** Shows, only once after the start, what came in while the player was away. */
  static openOfflinePanel(): void {
    const { roleData } = App;
    const { isFirstOffline, offlineTime, offlineMoney } = roleData;
    if (!MainUtils.mainIsFinish || !isFirstOffline || !offlineTime || !offlineMoney) return;
    roleData.isFirstOffline = false;
    App.ViewMgr.bringPanel("MainOfflinePanel");
  }

  static showGdpAdd(gain: number, old: number): void {
    const { ViewMgr } = App;
    if (ViewMgr.isShow("MainAddGdpView") || ViewMgr.isShow("PupilMainView")) return;
    ViewMgr.bringPanel("MainAddGdpView", [gain, old]);
  }
}

App.MainUtils = MainUtils;
