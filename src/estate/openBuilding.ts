import { App } from "../core/App";
import { Log } from "../core/Log";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import type { BuildData } from "../game/buildings/BuildData";
import type { Kind } from "../game/buildings/catalogue";
import { EBuildType } from "../game/buildings/EBuildType";
import { ProductVo } from "../game/buildings/ProductVo";
import type { Point } from "../platform/display/geometry";
import { EsystemType } from "../ui/open/EsystemType";
import type { MainScene } from "./MainScene";

type Open = (data: BuildData, scene: MainScene, kind: Kind, at?: Point) => void;

const entrance: Open = (_data, _scene, kind) => enterFeature(kind);

/** What a tap on a building does, by its type. Other types open a panel that tells what they are and earn. */
const openers: Readonly<Partial<Record<EBuildType, Open>>> = {
  [EBuildType.BANK]: (data, scene, _kind, at) => scene.bankTaps.tap(data, at),
  [EBuildType.CASTLE](_data, scene) {
    NotificationMgr.sendNotification("CHANGE_TASK_VIEW_POS", 0);
    App.ViewMgr.closePanel("BuildInfoView");
    scene.showCastleBar();
  },
  [EBuildType.MANOR]: () => App.ViewMgr.openPanel("BuildStoreView"),
  [EBuildType.FARMLAND]: (data, scene) => scene.farm.tap(data),
  [EBuildType.CHURCH]: entrance,
  [EBuildType.ENTER]: entrance,
};

/** Does what a tap on a building does. `at` is where the finger was, if there was one. */
export function openBuilding(data: BuildData, scene: MainScene, at?: Point): void {
  if (data instanceof ProductVo) {
    scene.products.tap(data);
    return;
  }
  const { cbuildBasic: kind } = data;
  if (!kind?.type) return;
  scene.makeCastleBar();
  const open = openers[kind.type as EBuildType];
  if (open) {
    App.ViewMgr.closePanel("OrderMainView");
    open(data, scene, kind, at);
    return;
  }
  const isForTask = scene.wanted?.data === data;
  scene.wanted = null;
  const panel = App.ViewMgr.getView("BuildInfoView");
  if (panel?.isUp) panel.showBuilding(data, isForTask);
  else App.ViewMgr.openPanel("BuildInfoView", [data, isForTask]);
}

/** Opens the feature to which a building leads. */
export function enterFeature({ type, sys_id }: Kind): void {
  const systemId = type === EBuildType.CHURCH ? EsystemType.PRISON : sys_id;
  if (systemId > 0) App.MainUtils.openEnterView(systemId);
  else Log.log("系统入口配置的系统开放ID错误");
}
