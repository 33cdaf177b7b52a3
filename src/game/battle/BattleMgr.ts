import { App } from "../../core/App";
import type { proto } from "../../net/proto";
import type { BattleTypeEnum } from "./BattleTypeEnum";

/**
 * Shows a fight that the server has decided. `BATTLE_END` tells when the player has seen enough; the panel that shows
 * the result derives from `BattleResultView`, which closes the fight behind it.
 */
export class BattleMgr {
  /** If one side has no heroes, no fight shows, and no `BATTLE_END` follows. */
  static playBattle(roundData: proto.BattleRoundData, type: BattleTypeEnum, isRepeat = false): void {
    if (!roundData.myGuest.length || !roundData.otherGuest.length) return;
    App.ViewMgr.closePanel("BattleMainView");
    App.ViewMgr.bringPanel("BattleMainView", [roundData, type, isRepeat]);
  }
}
