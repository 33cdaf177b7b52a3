import { App } from "../core/App";
import { Log } from "../core/Log";
import { AppConst } from "../core/notice/AppConst";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import type { BuildData } from "../game/build/BuildData";
import { checkBuildIsOpen } from "../game/build/businesses";
import type { Kind } from "../game/build/catalogue";
import { EBuildType } from "../game/build/EBuildType";
import { EsystemType } from "../ui/open/EsystemType";
import type { MainScene } from "./MainScene";

type Open = (data: BuildData, scene: MainScene, kind: Kind) => void;

const entrance: Open = (_data, _scene, kind) => enterFeature(kind);

/** What a tap on a building does, by its type; the others show what they are and earn. */
const openers: Readonly<Partial<Record<EBuildType, Open>>> = {
  [EBuildType.BANK]: (data, scene) => scene.bankTaps.tap(data),
  [EBuildType.CASTLE](_data, scene) {
    NotificationMgr.sendNotification(AppConst.CHANGE_TASK_VIEW_POS, 0);
    App.ViewMgr.closePanel("BuildInfoView");
    scene.showCastleBar();
  },
  [EBuildType.MANOR]: () => App.ViewMgr.openPanel("BuildStoreView"),
  [EBuildType.FARMLAND]({ buildId }, _, kind) {
    if (!checkBuildIsOpen(buildId)) App.TipsMgr.ScaleTips(kind.des);
  },
  [EBuildType.CHURCH]: entrance,
  [EBuildType.ENTER]: entrance,
};

export function openBuilding(data: BuildData, scene: MainScene): void {
  const { cbuildBasic: kind } = data;
  if (!kind?.type) return;
  const open = openers[kind.type as EBuildType];
  if (open) {
    App.ViewMgr.closePanel("OrderMainView");
    open(data, scene, kind);
    return;
  }
  NotificationMgr.sendNotification(AppConst.CHANGE_TASK_VIEW_POS, 1);
  App.ViewMgr.openPanel("BuildInfoView", [data, false]);
}

/** The feature that a building leads to. */
export function enterFeature({ type, sys_id }: Kind): void {
  const systemId = type === EBuildType.CHURCH ? EsystemType.PRISON : sys_id;
  if (systemId > 0) App.MainUtils.openEnterView(systemId);
  else Log.log("系统入口配置的系统开放ID错误");
}
