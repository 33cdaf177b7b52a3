import { App } from "../core/App";
import { findClass } from "../core/registry/classes";
import type { SingtonCls } from "../core/SingtonCls";

/** What `App` hands out, and the classes behind the names. */
const accessors: Record<string, string> = {
  ViewMgr: "ViewMgr",
  TimerMgr: "TimerMgr",
  MarqueeMgr: "MarqueeMgr",
  ControllerMgr: "ControllerMgr",
  TipsMgr: "TipsMgr",
  TableMgr: "TableMgr",
  AlertMgr: "AlertMgr",
  SysOpenMgr: "SystemOpenMgr",
  CommonMgr: "CommonMgr",
  LayerMgr: "LayerMgr",
  NetManager: "NetManager",
  LoaderManager: "LoaderManager",
  LangMgr: "LangMgr",
  SoundMgr: "SoundMgr",
  GuideMgr: "GuideMgr",
  GuideCommonMgr: "GuideCommonMgr",
};

export function provideManagers(): void {
  for (const [name, className] of Object.entries(accessors)) {
    const Manager = findClass<new () => SingtonCls>(className);
    if (Manager) App.provide({ [name]: Manager });
  }
}
