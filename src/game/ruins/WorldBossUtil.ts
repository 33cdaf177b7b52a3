import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { beastsOf, defeatedIn } from "./scenes";
import { WorldBossConst } from "./WorldBossConst";
import type { WorldBossCtrl } from "./WorldBossCtrl";
import type { WorldBossModel } from "./WorldBossModel";

/** What screens ask of the boss and of the hunt: `WorldBossUtil.Model.guestBattleAry`. */
export class WorldBossUtil {
  static get Ctrl(): WorldBossCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.WorldBossCtrl);
  }
  static get Model(): WorldBossModel {
    return WorldBossUtil.Ctrl.model;
  }

  /** Whether an activity opens soon, or has opened already. */
  static actIsPrevHeat(openTime: number): boolean {
    return openTime - App.TimerMgr.serverUnixtime <= WorldBossConst.PreheatTime * 1000;
  }

  // --- the scenes of the hunt ---

  static getTotalCount(scene: number): number {
    return beastsOf(scene).length;
  }
  static getDefeatCount(scene: number): number {
    return defeatedIn(scene, WorldBossUtil.Model.worldBossData);
  }
  static sceneAllMonsterDie(scene: number): boolean {
    return WorldBossUtil.getDefeatCount(scene) >= WorldBossUtil.getTotalCount(scene);
  }
}
