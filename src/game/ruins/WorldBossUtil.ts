import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { beastsOf, defeatedIn } from "./scenes";
import { WorldBossConst } from "./WorldBossConst";

/** What screens ask of the boss and of the hunt: `WorldBossUtil.Model.guestBattleAry`. */
export class WorldBossUtil extends featureFace(CtrlConst.WorldBossCtrl) {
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
