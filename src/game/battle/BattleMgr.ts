import { App } from "../../core/App";
import type { proto } from "../../net/proto";
import type { BattleTypeEnum } from "./BattleTypeEnum";

/**
 * Shows a fight that the server has decided. `BATTLE_END` tells when the player has seen enough; the panel that shows
 * the result derives from `BattleResultView`, which closes the fight behind it.
 */
export class BattleMgr {
  /**
   * If one side has no heroes, no fight shows, and no `BATTLE_END` follows. The same holds for a replay that comes while
   * another fight is on.
   */
  static playBattle(roundData: proto.BattleRoundData, type: BattleTypeEnum, isRepeat = false): void {
    const { ViewMgr } = App;
    if (!roundData.myGuest.length || !roundData.otherGuest.length) return;
    if (isRepeat && (ViewMgr.isShow("BattleMainView") || ViewMgr.isComing("BattleMainView"))) return;
    ViewMgr.closePanel("BattleMainView");
    ViewMgr.bringPanel("BattleMainView", [roundData, type, isRepeat]);
  }
}
